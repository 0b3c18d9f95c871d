import { Component, inject, signal } from '@angular/core';
import { patch } from '@quorvin-mobile/utility';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { faultFinder } from '../first-fault';
import { Amendment, receiverOf } from '../services/past-transfer';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { WuHistoryService } from '../services/wu-history.service';

const TEXTS = 'International_transfers.WU_transaction_details.';
const LETTERS = /^[a-zA-Z ]+$/;
const DIGITS = /^[0-9]+$/;

/** Asks Western Union to change the receiver's data of one transfer. The saved beneficiary stays as it is. */
@Component({
  selector: 'pay-wu-transaction-amend',
  standalone: false,
  templateUrl: './pay-wu-transaction-amend.component.html',
})
export class PayWuTransactionAmend {
  private readonly service = inject(WuHistoryService);
  private readonly showFirstFault = faultFinder();
  /** The route opens only with them. */
  private readonly details = inject(PayInternationalTransfersService).selectedTransacionDetails()!;

  protected readonly blocks = [{ rows: this.rows() }];
  protected readonly names = [
    { name: 'firstName', label: TEXTS + 'First_name' },
    { name: 'secondName', label: TEXTS + 'Second_name' },
    { name: 'thirdName', label: TEXTS + 'Third_name' },
    { name: 'lastName', label: TEXTS + 'Last_name' },
  ] as const;
  protected readonly amendBeneficiary = signal<Amendment>({
    firstName: '',
    secondName: '',
    thirdName: '',
    lastName: '',
    phoneNumber: '',
  });
  /** False once the customer has confirmed too early: the fields then say what is missing. */
  protected readonly amendFormValidity = signal(true);

  protected formChange(text: string, name: keyof Amendment): void {
    patch(this.amendBeneficiary, { [name]: text });
  }

  protected amendTransaction(): void {
    const amendment = this.amendBeneficiary();
    const isValid =
      this.names.every(({ name }) => LETTERS.test(amendment[name])) &&
      DIGITS.test(amendment.phoneNumber);
    this.amendFormValidity.set(isValid);
    if (isValid) this.service.amend(this.details, amendment);
    else this.showFirstFault();
  }

  private rows(): DetailRow[] {
    return [
      { label: 'TRX_BENEF_NAME', value: receiverOf(this.details), look: 'long' },
      {
        label: TEXTS + 'Beneficiary_phone_number',
        value: this.details.receiverPhoneNumber || '----',
        look: 'number',
      },
      { label: TEXTS + 'Transfer_number', value: this.details.mtcn, look: 'number' },
    ];
  }
}
