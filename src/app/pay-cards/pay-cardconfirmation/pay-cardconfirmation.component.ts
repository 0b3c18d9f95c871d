import { Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { payload, succeeded } from '@quorvin-mobile/utility';
import { DetailRow, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayCardListService } from '../services/pay-card-list.service';

/** What is about to be issued. The card itself follows with its PIN. */
@Component({
  selector: 'pay-cardconfirmation',
  standalone: false,
  template: `
    <pay-confirmation
      title="Cards.Confirmation.ConfiramtionHeader"
      [blocks]="[{ rows: rows() }]"
      (confirmed)="navigateToCardPin()"
    />
  `,
})
export class PayCardConfirmationComponent {
  private readonly router = inject(Router);
  private readonly service = inject(PayCardListService);
  private readonly time = inject(PayHelperService).getDateTime();
  /** Nobody waits for it: the card gets the name that the bank knows. */
  private readonly wallet = rxResource({
    stream: () => this.service.getWalletDetails().pipe(payload(succeeded)),
  });

  protected readonly rows = computed((): DetailRow[] => [
    { label: 'Home.latest-trx.trx-type', value: 'Cards.IssueCard.IssueCard', look: 'key' },
    { label: 'Home.latest-trx.fees', value: 0, look: 'amount' },
    {
      label: 'Cards.Confirmation.NameOnCard',
      value: this.wallet.hasValue() ? this.wallet.value()?.fullName : undefined,
    },
    timeRow(this.time),
  ]);

  protected navigateToCardPin(): void {
    void this.router.navigateByUrl(address(PAGES.CARDS, PAGES.CARDPIN));
  }
}
