import { computed, inject, Service } from '@angular/core';
import { CustomerSession, exceeds } from '@quorvin-mobile/utility';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import {
  Beneficiary,
  PayContactsListService,
} from '../../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import {
  WalletTransferRequest,
  WalletTransferResult,
  WalletTransferResults,
  WalletTransferService,
} from '../../pay-wallet-to-wallet-transfer/services/wallet-transfer.service';
import { GiftTemplate } from './gift-cards.service';

/** Everybody gets the same amount, in the same envelope with the same words. */
export type Gift = {
  persons: Beneficiary[];
  /** A quick amount is a text, a typed one a number. */
  amount: number | string;
  message: string;
  template: GiftTemplate;
};

/** The last gift: each person with the outcome, if the bank has told it. */
export type GiftReceipt = Omit<Gift, 'persons'> & {
  persons: (Beneficiary & { result?: WalletTransferResult })[];
  time: string;
};

/** A gift of money, from the choice of its envelope to its receipt. It travels as a wallet transfer. */
@Service()
export class GiftSelectedBeneficiariesService {
  private readonly session = inject(CustomerSession);
  private readonly transfers = inject(WalletTransferService);
  private readonly helper = inject(PayHelperService);
  private readonly persons = inject(PayContactsListService).beneficiaries;

  readonly tampleatData = this.session.state<GiftTemplate | undefined>(() => undefined);
  readonly allText = this.session.state(() => '');
  /** For each person; the empty text while what is typed is no amount. */
  readonly amount = this.session.state<number | string>(() => '');
  readonly receipt = this.session.state<GiftReceipt | undefined>(() => undefined);

  /** What a confirmation needs, as soon as all of it is there. */
  readonly gift = computed((): Gift | undefined => {
    const [persons, amount] = [this.persons(), this.amount()];
    const [message, template] = [this.allText(), this.tampleatData()];
    if (!persons.length || !exceeds(amount, 0) || !message || !template) return undefined;
    return { persons, amount, message, template };
  });

  /** Sends the gift that the customer sees, whatever becomes of the entries meanwhile. */
  confirmation(gift: Gift): OtpFlow<WalletTransferResults, CodeSent> {
    return {
      ...this.transfers.requests(gift.persons.map((person) => requestOf(person, gift))),
      confirmed: ({ response }) => {
        const results = new Map(
          response?.transferRequestsResult?.map((result) => [result.mobileNumber, result]),
        );
        const persons = gift.persons.map((person) => ({
          ...person,
          result: results.get(person.mobileNumber),
        }));
        this.receipt.set({ ...gift, persons, time: this.helper.getFullDate() });
        this.clear();
        return address(PAGES.GIFT, PAGES.GIFT_RESULTS);
      },
      unconfirmed: () => this.clear(),
    };
  }

  private clear(): void {
    this.persons.set([]);
    this.tampleatData.set(undefined);
    this.allText.set('');
    this.amount.set('');
  }
}

/** Who has no wallet gets an invitation. */
function requestOf(
  { mobileNumber, walletNumber }: Beneficiary,
  { amount, message, template }: Gift,
): WalletTransferRequest {
  return {
    mobileNumber,
    amount,
    note: message,
    giftCategory: template.id,
    walletNumber,
    inContactList: walletNumber ? undefined : false,
  };
}
