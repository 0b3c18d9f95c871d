import {
  booleanAttribute,
  Component,
  computed,
  effect,
  inject,
  input,
  OnInit,
  output,
  signal,
  untracked,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Countdown } from '../countdown/countdown';
import { OTP_COUNTER } from './otp-counter';

/** How long a code stays valid: a ring that empties around the remaining time. */
@Component({
  selector: 'countdown-circle',
  imports: [TranslatePipe],
  templateUrl: './countdown-circle.component.html',
  styleUrl: './countdown-circle.component.scss',
})
export class CountdownCircleComponent implements OnInit {
  private readonly standard = inject(OTP_COUNTER);
  private seconds = 0;
  private last = 0;

  /** In minutes; without it as long as `OTP_COUNTER` says. */
  readonly duration = input<number>();
  /** The colour of the time that is left. */
  readonly backgroundColor = input('#F4F2F0');
  /** Remaining seconds at which `notify` is raised. */
  readonly notifyAt = input<number[]>([]);
  /** No line at the end that offers to send the code again. */
  readonly beneficiaryActivation = input(false, { transform: booleanAttribute });
  readonly durationEnded = output<true>();
  readonly notify = output<true>();
  readonly resendOtp = output<true>();

  protected readonly countdown = new Countdown();
  protected readonly turnsFor = signal('');
  protected readonly offersResend = computed(
    () => !this.countdown.left() && !this.beneficiaryActivation(),
  );

  constructor() {
    effect(() => {
      const left = this.countdown.left();
      untracked(() => this.tell(left));
    });
  }

  ngOnInit(): void {
    this.seconds = (this.duration() ?? 0) * 60 || this.standard;
    this.turnsFor.set(`${this.seconds + 2}s`);
    this.start();
  }

  protected resend(): void {
    this.start();
    this.resendOtp.emit(true);
  }

  private start(): void {
    this.last = this.seconds;
    this.countdown.start(this.seconds);
  }

  /** The phone may sleep over a mark: it counts as reached then. */
  private tell(left: number): void {
    if (this.notifyAt().some((mark) => left <= mark && mark < this.last)) this.notify.emit(true);
    if (!left && this.last) this.durationEnded.emit(true);
    this.last = left;
  }
}
