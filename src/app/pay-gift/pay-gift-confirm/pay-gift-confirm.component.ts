import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { product } from '@quorvin-mobile/utility';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { giftRows, personRow } from '../gift-rows';
import { GiftSelectedBeneficiariesService } from '../services/gift-selected-beneficiaries.service';

/** The whole gift. What is shown here is sent, and nothing else. */
@Component({
  selector: 'orva-gift-confirm',
  standalone: false,
  template: `
    <pay-confirmation
      title="Hyper-Pay.ok"
      [blocks]="blocks"
      [total]="total"
      (confirmed)="doTransfer()"
    >
      @if (someoneWaits) {
        <pay-warning above warningText="Wlt-to-Wlt.transfer.confirm.warning" />
      }
    </pay-confirmation>
    <pay-otp-sheet />
  `,
})
export class PayGiftConfirmComponent {
  private readonly service = inject(GiftSelectedBeneficiariesService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  /** The route opens only with one. */
  private readonly gift = this.service.gift()!;

  protected readonly total = product(this.gift.amount, this.gift.persons.length);
  protected readonly someoneWaits = this.gift.persons.some(({ eligible }) => !eligible);
  protected readonly blocks: DetailBlock[] = [
    {
      rows: this.gift.persons.map((person) =>
        personRow(person, person.walletNumber ? '' : 'Wlt-to-Wlt.transfer.confirm.invite'),
      ),
    },
    {
      rows: [
        ...giftRows(this.gift, this.gift.persons.length),
        timeRow(inject(PayHelperService).getFullDate()),
      ],
    },
  ];

  protected doTransfer(): void {
    void this.otp.start(this.service.confirmation(this.gift), this.route);
  }
}
