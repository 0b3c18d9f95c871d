import { Service } from '@angular/core';
import { groundMoved } from './double-taps';

/** Toasts, dialogs and the sign that the wallet waits speak over a layer; its dim ground takes the taps beside it. */
const STAYS = 'pay-alert, pay-busy, qo-alert, dialog, [role=status], [aria-hidden=true]';

/** The open layers, the last one on top. Nothing behind it can be read, reached or pressed. */
@Service()
export class Layers {
  private readonly open: HTMLElement[] = [];
  private covered: Element[] = [];
  /** The bottom navigation, for one, comes and goes with the phone's keyboard. */
  private readonly arrivals = new MutationObserver(() => this.cover());

  add(layer: HTMLElement): void {
    this.open.push(layer);
    this.change();
  }

  remove(layer: HTMLElement): void {
    this.open.splice(this.open.indexOf(layer), 1);
    this.change();
  }

  isOnTop(layer: HTMLElement): boolean {
    return this.open.at(-1) === layer;
  }

  private change(): void {
    groundMoved();
    this.cover();
  }

  private cover(): void {
    this.arrivals.disconnect();
    for (const element of this.covered) element.removeAttribute('inert');
    this.covered = [];
    let part = this.open.at(-1);
    while (part?.parentElement && part !== document.body) {
      const around = part.parentElement;
      this.covered.push(
        ...[...around.children].filter((one) => one !== part && !one.matches(STAYS)),
      );
      this.arrivals.observe(around, { childList: true });
      part = around;
    }
    for (const element of this.covered) element.setAttribute('inert', '');
  }
}
