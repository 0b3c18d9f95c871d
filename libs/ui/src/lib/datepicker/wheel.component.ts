import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { twoDigits } from '@quorvin-mobile/utility';

/** Steps that a key turns the wheel by. Up means more, as with every number that is stepped. */
const KEYS: Record<string, number> = {
  ArrowUp: 1,
  ArrowDown: -1,
  PageUp: 10,
  PageDown: -10,
  Home: -Infinity,
  End: Infinity,
};

/** A wheel of numbers. The one in the middle is chosen. */
@Component({
  selector: 'qo-wheel',
  template: `
    @for (number of numbers(); track number) {
      <span>{{ twoDigits(number) }}</span>
    }
  `,
  styleUrl: './wheel.component.scss',
  host: {
    role: 'spinbutton',
    tabindex: '0',
    '[attr.aria-valuemin]': 'from()',
    '[attr.aria-valuemax]': 'to()',
    '[attr.aria-valuenow]': 'chosen()',
    '(scroll)': 'stop()',
    '(click)': 'pick($event)',
    '(keydown)': 'press($event)',
  },
})
export class WheelComponent {
  private readonly wheel = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** Where the wheel was last put. The browser reports that as well, but late, and it is no turn. */
  private rest = 0;

  readonly from = input.required<number>();
  readonly to = input.required<number>();
  /** Where the wheel stands. */
  readonly value = input.required<number>();
  readonly turned = output<number>();

  protected readonly twoDigits = twoDigits;
  protected readonly chosen = linkedSignal(this.value);
  protected readonly numbers = computed(() =>
    Array.from({ length: this.to() - this.from() + 1 }, (_, index) => this.from() + index),
  );

  constructor() {
    afterRenderEffect(() => {
      this.numbers();
      this.rest = this.chosen() - this.from();
      if (this.rest !== this.place()) this.wheel.scrollTop = this.rest * this.step();
    });
  }

  protected stop(): void {
    const place = this.place();
    if (place !== this.rest) this.turn(this.from() + place);
  }

  protected pick({ clientY }: MouseEvent): void {
    const { top, height } = this.wheel.getBoundingClientRect();
    this.turn(this.chosen() + Math.round((clientY - top - height / 2) / this.step()));
  }

  protected press(event: KeyboardEvent): void {
    const steps = KEYS[event.key];
    if (!steps) return;
    event.preventDefault();
    this.turn(this.chosen() + steps);
  }

  private turn(number: number): void {
    const value = Math.min(Math.max(number, this.from()), this.to());
    if (value === this.chosen()) return;
    this.chosen.set(value);
    this.turned.emit(value);
  }

  private place(): number {
    return Math.round(this.wheel.scrollTop / this.step());
  }

  private step(): number {
    return this.wheel.firstElementChild?.getBoundingClientRect().height || 1;
  }
}
