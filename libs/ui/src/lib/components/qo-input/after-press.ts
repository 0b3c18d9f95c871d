/** What waits for the end of the press that is under way. */
let waiting: (() => void)[] | undefined;

// Not by `:active`: Firefox takes the focus away first.
document.addEventListener('mousedown', () => (waiting = []), { capture: true });
// Over a greyed button only the pointer is released, and a drag cancels it. The menu of a right click keeps both.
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
