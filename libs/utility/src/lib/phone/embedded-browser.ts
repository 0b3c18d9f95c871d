import { Service } from '@angular/core';
import { Observable } from 'rxjs';
import { onPhone } from './host';
import { showLayer } from './layer';

export type BrowserLook = {
  closeCaption: string;
  /** Shows the address and the buttons for back and forward, for trying out. */
  withAddress: boolean;
  /** For a service that would recognise whoever was there last. On Android the whole application loses its cookies. */
  withoutCookies?: boolean;
};

/** Shows a page of another service over the application. In a browser a frame takes its place. */
@Service()
export class EmbeddedBrowser {
  /**
   * Tells the address of every page that has been loaded, but in a frame none of another origin, and
   * ends with an empty one when the customer closes the browser: only the other service knows how far
   * they came. Whoever stops listening closes it.
   */
  open(url: string, look: BrowserLook): Observable<string> {
    return onPhone() ? openOnPhone(url, look) : openInFrame(url, look);
  }
}

function openOnPhone(url: string, look: BrowserLook): Observable<string> {
  const { closeCaption, withAddress, withoutCookies } = look;
  return new Observable((pages) => {
    const closing: (() => Promise<unknown>)[] = [];
    async function start(): Promise<void> {
      const { CloseButtonPosition, InAppBrowser, ToolBarType } =
        await import('@capgo/capacitor-inappbrowser');
      let address = url;
      const listeners = await Promise.all([
        InAppBrowser.addListener('urlChangeEvent', (page) => (address = page.url)),
        InAppBrowser.addListener('browserPageLoaded', () => pages.next(address)),
        InAppBrowser.addListener('closeEvent', () => {
          pages.next('');
          pages.complete();
        }),
      ]);
      closing.push(...listeners.map((listener) => () => listener.remove()));
      const { id } = await InAppBrowser.openWebView({
        url,
        // The close button is a cross; its caption stands beside it.
        title: withAddress ? '' : closeCaption,
        toolbarType: withAddress ? ToolBarType.NAVIGATION : ToolBarType.COMPACT,
        closeButtonPosition: CloseButtonPosition.START,
        // Otherwise the end of the page lies beneath the phone's own buttons.
        enabledSafeBottomMargin: true,
        clearCookiesOnOpen: withoutCookies,
      });
      closing.push(() => InAppBrowser.close({ id }));
    }
    const opened = start().catch((error: unknown) => pages.error(error));
    return () => opened.then(() => Promise.allSettled(closing.map((close) => close())));
  });
}

function openInFrame(url: string, { closeCaption }: BrowserLook): Observable<string> {
  return new Observable((pages) => {
    const frame = document.createElement('iframe');
    frame.src = url;
    frame.addEventListener('load', () => {
      // Another origin's page, or without a connection the browser's own.
      if (!frame.contentDocument) return;
      layer.ariaLabel = frame.title = frame.contentDocument.title || location.host;
      pages.next(frame.contentDocument.URL);
    });
    const { layer, remove } = showLayer('embedded-browser', closeCaption, [frame], () => {
      pages.next('');
      pages.complete();
    });
    layer.ariaLabel = frame.title = new URL(url, document.baseURI).host;
    return remove;
  });
}
