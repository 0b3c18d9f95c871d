import { Component, inject } from '@angular/core';
import { transfersText } from '../../pay-shared/components/receipt/transfers-text';
import { DetailBlock, statusOf, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import {
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { giftRows, personRow } from '../gift-rows';
import { GiftSelectedBeneficiariesService } from '../services/gift-selected-beneficiaries.service';

/** Whether the gift has reached each person. */
@Component({
  selector: 'orva-gift-results',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="Gifts.Results.Send_new_gift"
      [blocks]="blocks"
      [shared]="shared"
      (next)="doNewTransfer()"
      (home)="noteSuccess()"
    />
  `,
})
export class GiftResultsComponent {
  private readonly picker = inject(PayContactsListService);
  private readonly helper = inject(PayHelperService);
  /** The route opens only with one. */
  private readonly receipt = inject(GiftSelectedBeneficiariesService).receipt()!;
  private readonly persons = this.receipt.persons.map((person) => ({
    ...person,
    amount: this.receipt.amount,
    status: statusOf(person.result?.status, 'Gifts.Results.Gift_sent_successfully'),
  }));

  protected readonly blocks = this.persons.map((person): DetailBlock => ({
    status: person.status,
    rows: [
      personRow(person),
      ...giftRows(this.receipt),
      {
        label: 'Home.latest-trx.ref-number',
        value: person.result?.transactionId,
        look: 'number',
        isMain: true,
      },
      timeRow(this.receipt.time),
    ],
  }));
  protected readonly shared = transfersText(
    'Gifts.Results.share-title',
    inject(PaySharedDataService).userInfo().firstName,
    this.receipt.time,
    this.persons,
  );

  protected doNewTransfer(): void {
    this.noteSuccess();
    this.picker.goToContactsList(PERSONS_FOR.gift);
  }

  protected noteSuccess(): void {
    if (this.persons.some(({ status }) => status.outcome === 'success')) this.helper.noteSuccess();
  }
}
