export const STATUSTYPE = { SUCCESS: 'SUCCESS', ERROR: 'ERROR', WARNING: 'WARNING' } as const;

export const STATUSCODE = {
  SUCCESS: 'I000000',
  NO_WALLET: 'ECW40004',
  AML_MATCH: 'E060000',
} as const;

export type ReplyStatus = { type: string; code?: string; desc?: string };

/** The envelope of every reply of the bank. */
export type Reply<T = unknown> = {
  status: ReplyStatus;
  response?: T;
  authentication?: { transactionId?: string; preferredAuthenticationMethod?: string };
};

/** Did the request succeed? The one answer for every flow. */
export function succeeded(reply: Reply): boolean {
  return reply.status.type === STATUSTYPE.SUCCESS && reply.status.code === STATUSCODE.SUCCESS;
}

/** For the few replies where the type alone decides. */
export function isAccepted(reply: Reply): boolean {
  return reply.status.type === STATUSTYPE.SUCCESS;
}
