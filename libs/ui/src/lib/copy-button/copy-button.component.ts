import { Component, inject, input, OnDestroy, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { copyText, DEBUG_LOG } from '@quorvin-mobile/utility';
import { IconButtonComponent } from '../icon/icon-button.component';
import { QoButtonComponent } from '../qo-button/qo-button.component';

const SHOWN_FOR = 5000;

/** Copies a text, and says so once it has been copied. */
@Component({
  selector: 'qo-copy-button',
  imports: [IconButtonComponent, QoButtonComponent, TranslatePipe],
  templateUrl: './copy-button.component.html',
  styleUrl: './copy-button.component.scss',
  host: { '[class.wide]': '!!label()' },
})
export class CopyButtonComponent implements OnDestroy {
  private readonly log = inject(DEBUG_LOG);
  private timer?: ReturnType<typeof setTimeout>;

  /** What is copied. Without it the button is off. */
  readonly text = input<string | null>();
  /** What the text is, for screen readers: "Copy", then this. */
  readonly name = input('');
  /** Makes it a button with words, over the full width. */
  readonly label = input('');
  protected readonly isCopied = signal(false);

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }

  /** Around the button a tap may close a sheet or open a row. */
  protected async copy(tap: Event): Promise<void> {
    tap.stopPropagation();
    const text = this.text();
    if (!text) return;
    try {
      await copyText(text);
    } catch (error) {
      this.log(error);
      return;
    }
    this.isCopied.set(true);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.isCopied.set(false), SHOWN_FOR);
  }
}
