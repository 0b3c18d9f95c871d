/**
 * Safari draws the focus ring also around what a tap has led the focus to, such as the first button of
 * a dialog. The styles leave it to those who use a keyboard.
 */
for (const [event, isTap] of [
  ['pointerdown', true],
  ['keydown', false],
] as const)
  document.addEventListener(
    event,
    () => document.documentElement.toggleAttribute('data-tapped', isTap),
    { capture: true },
  );
