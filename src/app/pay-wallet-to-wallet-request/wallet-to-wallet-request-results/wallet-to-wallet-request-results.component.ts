import { Component, inject } from '@angular/core';
import { STATUSCODE, sum } from '@quorvin-mobile/utility';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import {
  DetailBlock,
  DetailRow,
  statusOf,
  timeRow,
} from '../../pay-shared/components/rows/detail-row';
import {
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { SelectedBeneficiariesService } from '../selected-beneficiaries.service';

/** Who has been asked. */
@Component({
  selector: 'orva-wallet-to-wallet-request-results',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="Wlt-to-Wlt.request.results.new"
      [blocks]="blocks"
      [shared]="shared"
      (next)="doNewTransfer()"
    />
  `,
})
export class WalletToWalletRequestResultsComponent {
  private readonly persons = inject(PayContactsListService);
  private readonly sender = inject(PaySharedDataService).userInfo().firstName;
  /** The route opens only with one. */
  private readonly receipt = inject(SelectedBeneficiariesService).receipt()!;

  protected readonly blocks = this.receipt.results.map((result): DetailBlock => ({
    status: statusOf(result.status, 'Wlt-to-Wlt.request.results.success'),
    rows: [
      {
        label: 'Wlt-to-Wlt.request.list.request-from',
        value: [result.name || result.nickName, result.mobileNumber],
        look: 'long',
      },
      {
        label: 'Home.latest-trx.amount',
        value: result.amount,
        look: 'amount',
        isMain: true,
      },
      { label: 'Home.latest-trx.fees', value: result.fees || 0, look: 'amount' },
      {
        label: 'International_transfers.WU_money_transfer.VAT',
        value: result.vat || 0,
        look: 'amount',
      },
      { label: 'Wlt-to-Wlt.transfer.details.notes', value: result.note },
      timeRow(this.receipt.time),
    ],
  }));
  protected readonly shared = this.createShareData();

  protected doNewTransfer(): void {
    this.persons.goToContactsList(PERSONS_FOR.request);
  }

  /** Tells of those alone who have been asked. */
  private createShareData(): SharedText {
    const { requests, results, time } = this.receipt;
    const asked = requests.filter(({ mobileNumber }) =>
      results.some(
        (result) => result.mobileNumber === mobileNumber && result.status === STATUSCODE.SUCCESS,
      ),
    );
    const head = [
      asked.length ? 'Wlt-to-Wlt.share-text.request-done' : 'TRX_TYPE_PAYMENT_REQUEST',
      { label: 'Wlt-to-Wlt.Requests.details-page.from', value: this.sender },
    ];
    const date = timeRow(time);
    if (!asked.length) return { blocks: [[...head, date]] };
    const total = sum(asked.map(({ amount }) => amount));
    return {
      blocks: [
        [
          ...head,
          { label: 'Wlt-to-Wlt.share-text.total-requested', value: total, look: 'amount' },
          date,
          'Wlt-to-Wlt.share-text.list',
        ],
        ...asked.map((person): DetailRow[] => [
          { label: 'Wlt-to-Wlt.share-text.name', value: person.name },
          { label: 'Signup.Form.mobile', value: person.mobileNumber },
          { label: 'Home.latest-trx.amount', value: person.amount, look: 'amount' },
          { label: 'Wlt-to-Wlt.transfer.details.notes', value: person.note },
        ]),
      ],
    };
  }
}
