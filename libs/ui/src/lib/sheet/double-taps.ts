const SECOND_WITHIN = 500;
const SAME_PLACE = 30;

let last = { clientX: 0, clientY: 0, timeStamp: -Infinity };
let movedAt = -Infinity;
let isMouse = false;
let isDropped = false;

/**
 * Many people tap twice where once is enough. If another page, a layer or another row has come under
 * the finger in between, the second tap would press what nobody aimed at: it is dropped.
 */
export function groundMoved(): void {
  movedAt = performance.now();
}

function isSecond({ clientX, clientY, timeStamp }: MouseEvent): boolean {
  return (
    // Safari counts whole milliseconds: a tap and what it moves often have the same one
    last.timeStamp <= movedAt &&
    timeStamp - last.timeStamp < SECOND_WITHIN &&
    Math.hypot(clientX - last.clientX, clientY - last.clientY) < SAME_PLACE
  );
}

function judge(event: MouseEvent): void {
  // A keyboard or a screen reader sends a click alone, which carries no count of presses.
  if (event.type === 'click' && !event.detail) return;
  if (event.type === 'pointerdown') {
    isMouse = (event as PointerEvent).pointerType === 'mouse';
    isDropped = !isMouse && isSecond(event);
  } else if (event.type === 'mousedown' && isMouse) {
    // Of a mouse the system says which clicks belong together.
    isDropped = event.detail > 1 && isSecond(event);
  }
  if (isDropped) {
    event.preventDefault();
    event.stopImmediatePropagation();
  } else if (event.type === 'click') last = event;
}

// From the start: a layer may be made only by the first tap.
for (const part of ['pointerdown', 'mousedown', 'click'] as const)
  document.addEventListener(part, judge, { capture: true });
