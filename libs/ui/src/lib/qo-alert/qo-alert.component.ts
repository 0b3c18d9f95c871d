import {
  afterNextRender,
  Component,
  ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { groundMoved } from '../sheet/double-taps';

let count = 0;

/** One modal dialog: classic, or with a coloured main button ("pay-popup"). */
@Component({
  selector: 'qo-alert',
  templateUrl: './qo-alert.component.html',
  styleUrl: './qo-alert.component.scss',
})
export class QoAlertComponent {
  /** What the customer reads. All words of a dialog come translated: the bank writes some of them. */
  readonly message = input.required<string>();
  /** The line over the message. */
  readonly title = input<string | null>();
  /** The main button's words. */
  readonly button = input('OK');
  /** The other button's words; without them there is none. */
  readonly cancel = input<string | null>();
  /** The ground of the main button; it makes the dialog a "pay-popup". */
  readonly primaryBtnColor = input<string | null>();
  /** A line under the buttons of a "pay-popup". */
  readonly note = input<string | null>();
  /** The star over a "pay-popup" that asks for a rating. */
  readonly showStar = input(false);
  /** Escape and the phone's Back key answer with no. */
  readonly closeOnEscape = input(true);
  /** In milliseconds. */
  readonly animationDuration = input(300);
  readonly closed = output<boolean>();

  protected readonly id = `qo-alert-${++count}`;
  protected readonly direction = inject(LocaleService).direction();
  private readonly host = viewChild.required<ElementRef<HTMLDialogElement>>('host');
  private result = false;

  constructor() {
    afterNextRender(() => {
      this.host().nativeElement.showModal();
      groundMoved();
    });
  }

  protected confirm(): void {
    this.result = true;
    this.close();
  }

  protected close(): void {
    this.host().nativeElement.close();
    groundMoved();
  }

  protected end(): void {
    this.closed.emit(this.result);
  }

  /** The Enter key that has asked the question, and is still held, does not answer it. */
  protected holdBack(event: Event): void {
    if ((event as KeyboardEvent).repeat) event.preventDefault();
  }

  protected escape(event: Event): void {
    event.preventDefault();
    if (this.closeOnEscape()) this.close();
  }
}
