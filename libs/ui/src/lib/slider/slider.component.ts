import {
  Component,
  computed,
  ElementRef,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';

/** From here on a movement is a swipe, no longer a tap. */
const SLIP = 5;
const FAR_ENOUGH = 0.2;
/** Pixels in a millisecond: a flick moves on, however short it is. */
const FAST_ENOUGH = 0.3;
/** At either end the row gives way a little, to show that nothing follows. */
const STIFFNESS = 4;

/** Shows one of its children at a time and follows the finger from one to the next. */
@Component({
  selector: 'pay-slider',
  template: `<div #row [class.held]="held()" [style.translate]="place()"><ng-content /></div>`,
  styleUrl: './slider.component.scss',
  host: {
    tabindex: '0',
    role: 'group',
    'aria-live': 'polite',
    '[dir]': 'order()',
    '(pointerdown)': 'grab($event)',
    '(pointermove)': 'follow($event)',
    '(pointerup)': 'release($event)',
    '(pointerleave)': 'letGo()',
    // A picture stays in its slide
    '(dragstart)': '$event.preventDefault()',
    '(keydown.arrowleft)': 'moveBy(-forward())',
    '(keydown.arrowright)': 'moveBy(forward())',
  },
})
export class SliderComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');
  private readonly pull = signal(0);
  private start?: PointerEvent;

  /** In right-to-left order the next slide lies to the left. */
  readonly order = input.required<'rtl' | 'ltr'>();
  /** The slide on show. Dots, buttons and timers stand around the slider and move it by this number. */
  readonly current = model(0);

  protected readonly held = signal(false);
  protected readonly forward = computed(() => (this.order() === 'ltr' ? 1 : -1));
  protected readonly place = computed(
    () => `calc(${-100 * this.forward() * this.current()}% + ${this.pull()}px)`,
  );

  protected moveBy(step: number): void {
    if (this.leadsTo(step)) this.current.update((slide) => slide + step);
  }

  protected grab(event: PointerEvent): void {
    if (!event.isPrimary || event.button) return;
    this.start = event;
  }

  protected follow(event: PointerEvent): void {
    if (!this.start) return;
    const way = event.clientX - this.start.clientX;
    if (!this.held()) {
      if (Math.abs(way) < SLIP) return;
      // Not before: a tap belongs to what lies under the finger.
      this.element.setPointerCapture(event.pointerId);
      this.held.set(true);
    }
    this.pull.set(this.leadsTo(this.stepOf(way)) ? way : way / STIFFNESS);
  }

  protected release(event: PointerEvent): void {
    if (!this.start) return;
    const way = event.clientX - this.start.clientX;
    const speed = Math.abs(way) / (event.timeStamp - this.start.timeStamp);
    const isFar = Math.abs(way) > FAR_ENOUGH * this.element.offsetWidth;
    if (this.held() && (isFar || speed > FAST_ENOUGH)) this.moveBy(this.stepOf(way));
    this.letGo();
  }

  protected letGo(): void {
    this.start = undefined;
    this.held.set(false);
    this.pull.set(0);
  }

  /** The finger draws the slides along, so they move against the reading order to go on. */
  private stepOf(way: number): number {
    return -Math.sign(way) * this.forward();
  }

  private leadsTo(step: number): boolean {
    const slide = this.current() + step;
    return slide >= 0 && slide < this.row().nativeElement.childElementCount;
  }
}
