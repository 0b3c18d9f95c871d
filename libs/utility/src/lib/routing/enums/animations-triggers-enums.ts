/** The two page slides, as they travel on the broadcast bus and as the styles know them. */
export const Animations_Triggers = {
  FORWARD_ROUTING: 'forwardRoutingAnimation',
  BACKWARD_ROUTING: 'backwardRoutingAnimation',
} as const;
