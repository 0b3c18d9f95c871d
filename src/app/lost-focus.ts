/** Calls back after the element that had the focus has left the page: the browser tells nobody. */
export function watchLostFocus(lost: () => void): void {
  let last: Element | null = null;
  document.addEventListener('focusin', ({ target }) => (last = target as Element));
  new MutationObserver(() => {
    if (!last || last.isConnected) return;
    last = null;
    setTimeout(lost);
  }).observe(document.body, { childList: true, subtree: true });
}
