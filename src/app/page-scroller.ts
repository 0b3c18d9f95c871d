import { ViewportScroller } from '@angular/common';

/** Pages scroll in their body, not in the window. A page that is returned to stands where it was left. */
export class PageScroller extends ViewportScroller {
  override getScrollPosition(): [number, number] {
    return [0, this.body?.scrollTop ?? 0];
  }

  override scrollToPosition([, top]: [number, number]): void {
    // Every new page starts at its top by itself, and the page under a code screen stays put.
    if (top && this.body) this.body.scrollTop = top;
  }

  override scrollToAnchor(): void {}

  override setOffset(): void {}

  override setHistoryScrollRestoration(mode: ScrollRestoration): void {
    history.scrollRestoration = mode;
  }

  private get body(): Element | null {
    return document.querySelector('.screen-body');
  }
}
