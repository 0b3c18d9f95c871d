import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';
import { TransactionRecord } from '../../pay-home/services/transaction-record';
import { RequestsService } from '../../pay-requests/services/requests.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import {
  Beneficiary,
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** The last bill that was split, and who has been asked for a share of it. */
export type SplitBillReceipt = {
  trxDetails: TransactionRecord;
  contacts: Beneficiary[];
  time: string;
};

/** Asks others for their share of a past payment. */
@Service()
export class SplitBillService {
  private readonly session = inject(CustomerSession);
  private readonly requests = inject(RequestsService);
  private readonly helper = inject(PayHelperService);
  private readonly picker = inject(PayContactsListService);

  /** The payment that is split. */
  readonly trxDetails = this.session.state<TransactionRecord | undefined>(() => undefined);
  /** Who is asked, each with the share as `amount`: a number from an even split, a text as typed. */
  readonly submitContacts = this.session.state<Beneficiary[]>(() => []);
  readonly note = this.session.state(() => '');
  readonly receipt = this.session.state<SplitBillReceipt | undefined>(() => undefined);

  begin(transaction: TransactionRecord): void {
    this.trxDetails.set(transaction);
    this.submitContacts.set([]);
    void this.picker.choosePersons(PERSONS_FOR.splitBill);
  }

  /** Asks the persons that the customer sees, whatever becomes of the bill meanwhile. */
  splitBill(trxDetails: TransactionRecord, contacts: Beneficiary[]): void {
    const requests = contacts.map(({ mobileNumber, walletNumber, amount = '' }) => ({
      mobileNumber,
      walletNumber,
      amount,
      note: '' as const,
      inContactList: !!walletNumber,
    }));
    this.requests.splitBill(requests, {
      confirmed: () => {
        this.receipt.set({ trxDetails, contacts, time: this.helper.getFullDate() });
        return address(PAGES.SPLIT_BILL, PAGES.SPLIT_BILL_RESULT);
      },
      forget: () => {
        this.submitContacts.set([]);
        this.picker.beneficiaries.set([]);
      },
    });
  }
}
