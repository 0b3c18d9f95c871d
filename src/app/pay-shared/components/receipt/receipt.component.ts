import { Component, computed, inject, input, OnInit, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { QoButtonComponent } from '@quorvin-mobile/ui';
import { RefusalTexts, RouteService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { HeaderComponent } from '../header/header.component';
import { PaySummaryCardComponent } from '../pay-summary-card/pay-summary-card.component';
import { DetailBlock, Status, textOf } from '../rows/detail-row';
import { RowsComponent } from '../rows/rows.component';
import { SharedText, sharedText } from './shared-text';

const UNKNOWN: Status = { outcome: 'unconfirmed', text: 'API_ERRORS.UNCONFIRMED' };

/** The status that all blocks share. Where they differ, none may speak for all: somebody could pay twice because of it. */
function statusOfAll(blocks: DetailBlock[]): Status | undefined {
  const [first, ...others] = blocks.map(({ status }) => status);
  const isAlike = ({ outcome, code }: Partial<Status> = {}): boolean =>
    outcome === first?.outcome && code === first?.code;
  if (others.every(isAlike)) return first;
  const isRefused = blocks.every(({ status }) => status?.outcome === 'failure');
  return { outcome: isRefused ? 'failure' : 'unconfirmed', text: 'General_Text.check-each' };
}

/** The whole screen after something has been done: its outcome, its rows, and the ways on. */
@Component({
  selector: 'pay-receipt',
  imports: [
    HeaderComponent,
    PaySummaryCardComponent,
    QoButtonComponent,
    RowsComponent,
    TranslatePipe,
  ],
  templateUrl: './receipt.component.html',
  styles: ':host { display: contents; }',
})
export class ReceiptComponent implements OnInit {
  private readonly translate = inject(TranslateService);
  private readonly refusals = inject(RefusalTexts);
  private readonly route = inject(RouteService);

  /** One block is a receipt. Several have a card each, with their own status, below what is true of them all. */
  readonly blocks = input.required<DetailBlock[]>();
  /** Stands above several blocks, in place of the status that they share. */
  readonly summary = input<DetailBlock>();
  /** The bank has not told the outcome yet: it is read out once it has come. */
  readonly isAwaited = input(false);
  /** Without it there is nothing to share. */
  readonly shared = input<SharedText>();
  /** The words on the button that leads on, such as "New transfer". */
  readonly nextLabel = input('');
  readonly next = output();
  /** Comes before the way home. */
  readonly home = output();

  protected comesLater = false;
  protected readonly paper = computed((): DetailBlock => {
    const blocks = this.blocks();
    const together = blocks.length === 1 ? blocks[0] : { status: statusOfAll(blocks), rows: [] };
    return this.summary() ?? together;
  });
  protected readonly cards = computed(() =>
    this.blocks().filter((block) => block !== this.paper()),
  );
  protected readonly status = computed((): Status => {
    const { status = UNKNOWN } = this.paper();
    return status.outcome === 'unconfirmed' ? { ...UNKNOWN, ...status } : status;
  });
  protected readonly told = computed(() => textOf(this.status(), this.refusals));
  protected readonly text = computed(() => {
    const shared = this.shared();
    return shared ? sharedText(shared, this.translate) : '';
  });

  ngOnInit(): void {
    this.comesLater = this.isAwaited();
  }

  protected goHome(): void {
    this.home.emit();
    this.route.returnTo(address(PAGES.HOME, PAGES.HOME));
  }
}
