import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, ViewTransitionInfo } from '@angular/router';
import { BroadcastService } from '@quorvin-mobile/utility';

/**
 * Slides the next page in over the last one. Only a picture of the last page is left behind, so the
 * next one can be used while it still moves. The styles know the movement by the keys of the bus.
 */
@Service()
export class PageSlides {
  private key = '';

  constructor() {
    inject(BroadcastService)
      .get()
      .subscribe((message) => (this.key = message?.key ?? this.key));
  }

  play({ transition, from, to }: ViewTransitionInfo): void {
    const { key } = this;
    const depth = changedOutlet(from, to);
    const last = pageIn(depth);
    if (!key || !last) return;
    last.classList.add('page-leaves');
    const { top } = last.getBoundingClientRect();
    transition.updateCallbackDone
      .then(() => {
        const next = pageIn(depth);
        next?.classList.add(key);
        // A sheet is at once as low as its next page: what the picture of the last one shows above it is cut off.
        const overhang = Math.max(0, (next?.getBoundingClientRect().top ?? top) - top);
        document.documentElement.style.setProperty('--page-overhang', `${overhang}px`);
        return transition.finished.then(() => next?.classList.remove(key));
      })
      .catch(() => undefined);
  }
}

function pageIn(outlet: number): Element | null {
  return document.querySelectorAll('router-outlet')[outlet]?.nextElementSibling ?? null;
}

/** Which of the nested outlets gets another page; none when a code screen opens or closes inside its page. */
function changedOutlet(from: ActivatedRouteSnapshot, to: ActivatedRouteSnapshot): number {
  const [before, after] = [pages(from), pages(to)];
  return before.findIndex((page, depth) => after[depth] && page !== after[depth]);
}

function pages(route: ActivatedRouteSnapshot | null): ActivatedRouteSnapshot['routeConfig'][] {
  if (!route) return [];
  return [
    ...(route.component && route.parent ? [route.routeConfig] : []),
    ...pages(route.firstChild),
  ];
}
