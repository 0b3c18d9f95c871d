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

let count = 0;

/** One modal dialog: classic, or with a coloured main button ("pay-popup"). */
@Component({
  selector: 'qo-alert',
  templateUrl: './qo-alert.component.html',
  styleUrl: './qo-alert.component.scss',
})
export class QoAlertComponent {
  readonly message = input.required<string>();
  readonly title = input<string | null>();
  readonly button = input('OK');
  readonly cancel = input<string | null>();
  readonly primaryBtnColor = input<string | null>();
  readonly note = input<string | null>();
  readonly showStar = input(false);
  readonly closeOnEscape = input(true);
  /** In milliseconds. */
  readonly animationDuration = input(300);
  readonly closed = output<boolean>();

  protected readonly id = `qo-alert-${++count}`;
  protected readonly direction = inject(LocaleService).direction();
  private readonly host = viewChild.required<ElementRef<HTMLDialogElement>>('host');
  private result = false;

  constructor() {
    afterNextRender(() => this.host().nativeElement.showModal());
  }

  protected confirm(): void {
    this.result = true;
    this.close();
  }

  protected close(): void {
    this.host().nativeElement.close();
  }

  protected end(): void {
    this.closed.emit(this.result);
  }

  protected escape(event: Event): void {
    event.preventDefault();
    if (this.closeOnEscape()) this.close();
  }
}
