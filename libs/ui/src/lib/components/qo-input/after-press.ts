let isPressed = false;
document.addEventListener('mousedown', () => (isPressed = true), { capture: true });
document.addEventListener('mouseup', () => (isPressed = false), { capture: true });

/**
 * Waits for the end of a press that is under way. What comes and goes when a field is left
 * would otherwise push the pressed button away, and its click would be lost.
 * Not by `:active`: Firefox takes the focus away first.
 */
export function afterPress(action: () => void): void {
  if (!isPressed) action();
  else document.addEventListener('mouseup', action, { once: true, capture: true });
}
