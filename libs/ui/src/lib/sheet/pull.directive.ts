import { Directive, ElementRef, inject, input, output } from '@angular/core';
import { atRest } from './at-rest';

/** From here on a movement is a pull, no longer a tap. */
const SLIP = 5;
const FAR_ENOUGH = 0.25;
/** Pixels in a millisecond: a flick closes, however short it is. */
const FAST_ENOUGH = 0.5;

/** The handle by which the finger pulls a sheet down. A short pull lets it spring back. */
@Directive({
  selector: '[qoPull]',
  host: {
    style: 'touch-action: none',
    '(pointerdown)': 'grab($event)',
    '(pointermove)': 'follow($event)',
    '(pointerup)': 'release($event)',
    '(pointercancel)': 'springBack()',
    '(click)': 'tap()',
  },
})
export class PullDirective {
  private readonly handle = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private start?: PointerEvent;
  private distance = 0;

  /** The sheet that follows the finger. */
  readonly qoPull = input.required<HTMLElement>();
  readonly pulled = output();
  readonly tapped = output();

  protected grab(event: PointerEvent): void {
    if (!event.isPrimary || event.button) return;
    this.start = event;
    this.distance = 0;
    this.handle.setPointerCapture(event.pointerId);
  }

  protected follow(event: PointerEvent): void {
    if (!this.start) return;
    this.distance = Math.max(this.distance, Math.abs(event.clientY - this.start.clientY));
    this.place(`0 ${this.depth(event)}px`, 'none');
  }

  protected release(event: PointerEvent): void {
    if (!this.start) return;
    const depth = this.depth(event);
    const speed = depth / (event.timeStamp - this.start.timeStamp);
    const isFar = depth > FAR_ENOUGH * this.qoPull().offsetHeight;
    if (depth > SLIP && (isFar || speed > FAST_ENOUGH)) void this.letGo();
    else this.springBack();
  }

  protected springBack(): void {
    this.start = undefined;
    this.place('', '');
  }

  /** The browser reports a click after every pull as well. */
  protected tap(): void {
    if (this.distance <= SLIP) this.tapped.emit();
    this.distance = 0;
  }

  private async letGo(): Promise<void> {
    this.start = undefined;
    this.place('0 100%', '');
    await atRest(this.qoPull());
    this.pulled.emit();
    this.place('', '');
  }

  private depth(event: PointerEvent): number {
    return this.start ? Math.max(0, event.clientY - this.start.clientY) : 0;
  }

  private place(translate: string, transition: string): void {
    Object.assign(this.qoPull().style, { translate, transition });
  }
}
