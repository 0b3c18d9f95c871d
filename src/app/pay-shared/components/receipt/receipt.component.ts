import { Component, computed, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { QoButtonComponent } from '@quorvin-mobile/ui';
import { RefusalTexts } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { HeaderComponent } from '../header/header.component';
import { PaySummaryCardComponent } from '../pay-summary-card/pay-summary-card.component';
import { DetailBlock, Outcome, Status, textOf } from '../rows/detail-row';
import { RowsComponent } from '../rows/rows.component';
import { SharedText, sharedText } from './shared-text';

const UNKNOWN: Status = { outcome: 'unconfirmed', text: 'API_ERRORS.UNCONFIRMED' };

/** The whole screen after something has been done: its outcome, its rows, and the ways on. */
@Component({
  selector: 'pay-receipt',
  imports: [HeaderComponent, PaySummaryCardComponent, QoButtonComponent, RowsComponent],
  templateUrl: './receipt.component.html',
  styles: ':host { display: contents; }',
})
export class ReceiptComponent {
  private readonly translate = inject(TranslateService);
  private readonly refusals = inject(RefusalTexts);
  private readonly router = inject(Router);

  /** One paper for one block; of several persons or bills each has a card with its own status. */
  readonly blocks = input.required<(DetailBlock & { status: Status })[]>();
  /** Without it there is nothing to share. */
  readonly shared = input<SharedText>();
  /** The words on the button that leads on, such as "New transfer". */
  readonly nextLabel = input('');
  readonly next = output();
  /** Comes before the way home. */
  readonly home = output();

  /** Never says that all is well while something is not. */
  protected readonly status = computed((): Status => {
    const all = this.blocks().map(({ status }) => status);
    const first = (outcome: Outcome): Status | undefined =>
      all.find((status) => status.outcome === outcome);
    return first('failure') ?? first('unconfirmed') ?? first('success') ?? UNKNOWN;
  });
  protected readonly told = computed(() => {
    const status = this.status();
    return textOf(
      status.outcome === 'unconfirmed' ? { ...UNKNOWN, ...status } : status,
      this.refusals,
    );
  });
  protected readonly text = computed(() => {
    const shared = this.shared();
    return shared ? sharedText(shared, this.translate) : '';
  });

  protected goHome(): void {
    this.home.emit();
    void this.router.navigate([address(PAGES.HOME)], { replaceUrl: true });
  }
}
