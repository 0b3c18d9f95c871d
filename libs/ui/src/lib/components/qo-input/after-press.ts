/**
 * Waits for the end of a press that is under way. What comes and goes when a field is left
 * would otherwise push the pressed button away, and its click would be lost.
 */
export function afterPress(action: () => void): void {
  if (!document.querySelector(':active')) action();
  else document.addEventListener('mouseup', action, { once: true, capture: true });
}
