const SECOND_WITHIN = 500;
const SAME_PLACE = 30;

let last = { clientX: 0, clientY: 0, timeStamp: -Infinity };
let layerMovedAt = -Infinity;
let isDropped = false;

/**
 * Many people tap twice where once is enough. If a layer has come or gone in between, the second tap
 * would choose or press what nobody aimed at: it is dropped. Of a mouse every click counts.
 */
export function layerMoved(): void {
  layerMovedAt = performance.now();
}

function isSecond({ clientX, clientY, timeStamp }: MouseEvent): boolean {
  return (
    last.timeStamp < layerMovedAt &&
    timeStamp - last.timeStamp < SECOND_WITHIN &&
    Math.hypot(clientX - last.clientX, clientY - last.clientY) < SAME_PLACE
  );
}

function judge(event: MouseEvent): void {
  // A keyboard or a screen reader sends a click alone, which carries no count of presses.
  if (event.type === 'click' && !event.detail) return;
  if (event.type === 'pointerdown')
    isDropped = (event as PointerEvent).pointerType !== 'mouse' && isSecond(event);
  if (isDropped) {
    event.preventDefault();
    event.stopImmediatePropagation();
  } else if (event.type === 'click') last = event;
}

// From the start: a layer may be made only by the first tap.
for (const part of ['pointerdown', 'mousedown', 'click'] as const)
  document.addEventListener(part, judge, { capture: true });
