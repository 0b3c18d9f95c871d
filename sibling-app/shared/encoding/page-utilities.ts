const DARK_CARDS = ['VCPP', 'MCPP', 'VCPS', 'MCPS', 'UPCP'];

export function Utils_getElementById<T extends HTMLElement>(target: T | string): T | null {
  return typeof target === 'string' ? (document.getElementById(target) as T | null) : target;
}

/** Such as "String", "Array" or "Null". */
export function Utils_getType(value: unknown): string {
  return Object.prototype.toString.call(value).slice(8, -1);
}

export function Utils_log(value: unknown): void {
  console.debug(`${Utils_getType(value)} :`, value);
}

/** A panel's classes follow its body, which has the panel's id and "_body" behind it. */
export function Utils_onToggleClick(panel: HTMLElement): void {
  const body = Utils_getElementById(`${panel.id}_body`);
  const isClosed = !!body && Utils_getElementStyle(body).display === 'none';
  panel.classList.toggle('rich-stglpanel-closed', isClosed);
  panel.classList.toggle('rich-stglpanel-opened', !isClosed);
}

export function Utils_addStyleClass(element: Element, name: string): void {
  element.classList.add(name);
}

export function Utils_removeStyleClass(element: Element, name: string): void {
  element.classList.remove(name);
}

/** An element's width without its paddings, borders and margins at the sides. */
export function Utils_getInnerWidth(element: HTMLElement): number {
  const style = Utils_getElementStyle(element);
  const edges = ['padding', 'border', 'margin'].flatMap((edge) =>
    ['left', 'right'].map((side) => `${edge}-${side}${edge === 'border' ? '-width' : ''}`),
  );
  return edges.reduce(
    (width, edge) => width - (Number.parseFloat(style.getPropertyValue(edge)) || 0),
    element.offsetWidth,
  );
}

export function Utils_getElementStyle(element: Element): CSSStyleDeclaration {
  return getComputedStyle(element);
}

/** The colour of the words on payment cards. */
export function updateCardStyle(cardClass: string): void {
  const color = DARK_CARDS.includes(cardClass) ? '#000' : '#FFF';
  for (const tag of document.querySelectorAll<HTMLElement>('.card-class-tag'))
    tag.style.color = color;
}
