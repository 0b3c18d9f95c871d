/** What waits for the end of the press that is under way. */
let waiting: (() => void)[] | undefined;

// `:active` comes too late: in Firefox the field has lost the focus by then.
document.addEventListener('mousedown', () => (waiting = []), { capture: true });
// A disabled button gives no `mouseup`, a drag ends with `pointercancel`, and the menu of a right click swallows both.
for (const end of ['pointerup', 'pointercancel', 'mouseup', 'contextmenu'])
  document.addEventListener(
    end,
    () => {
      const actions = waiting ?? [];
      waiting = undefined;
      for (const action of actions) action();
    },
    { capture: true },
  );

/**
 * Waits for the end of a press that is under way. What comes and goes when a field is left
 * would otherwise push the pressed button away, and its click would be lost.
 */
export function afterPress(action: () => void): void {
  if (waiting) waiting.push(action);
  else action();
}
