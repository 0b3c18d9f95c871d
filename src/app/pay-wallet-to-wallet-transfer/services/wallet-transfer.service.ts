import { inject, Service } from '@angular/core';
import {
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  payload,
  PayXhrService,
  Reply,
  succeeded,
} from '@quorvin-mobile/utility';
import { map, Observable } from 'rxjs';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import {
  Beneficiary,
  PayContactsListService,
} from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** One person's transfer as the bank takes it. What the person does not have is left out. */
export type WalletTransferRequest = {
  mobileNumber: string;
  amount?: number | string;
  note?: string;
  walletNumber?: string | null;
  /** For the preparation alone. */
  inContactList?: boolean;
  /** Makes a gift of it: the id of its envelope. */
  giftCategory?: string;
};

/** The same transfer with the bank's charges. */
export type WalletTransferFeeQuote = {
  mobileNumber: string;
  amount?: number | string;
  note?: string;
  feesAmount?: string;
  vatAmount?: string;
};

/** What has become of it: "I000000" when the money has left. */
export type WalletTransferResult = {
  /** Whose result it is. Only those of gifts say so. */
  mobileNumber?: string;
  status: string;
  transactionId?: string;
};

/** One person's transfer as the customer sees it. */
export type QuotedTransfer = Beneficiary & WalletTransferFeeQuote;

/** The last transfer: each person with the outcome, if the bank has told it. */
export type TransferReceipt = {
  transfers: (QuotedTransfer & { result?: WalletTransferResult })[];
  time: string;
};

export type WalletTransferResults = { transferRequestsResult?: WalletTransferResult[] };

/** Money for up to five persons at once, whether they have a wallet or not. */
@Service()
export class WalletTransferService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly persons = inject(PayContactsListService).beneficiaries;

  readonly receipt = this.session.state<TransferReceipt | undefined>(() => undefined);

  /** Fails when the bank gives no quote. */
  getWalletToWalletTransferFees(persons: Beneficiary[]): Observable<QuotedTransfer[]> {
    const request = this.xhr.call<{ requests?: WalletTransferFeeQuote[] }>({
      endPoint: this.shared.cardsPath() + 'fees/wallet-to-wallet',
      body: { requests: persons.map(requestOf), deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
      ...IN_BACKGROUND,
    });
    return request.pipe(
      payload(succeeded),
      map((reply) => persons.map((person) => withQuote(person, reply?.requests))),
    );
  }

  /** Sends the transfers that the customer sees, whatever becomes of the form meanwhile. */
  walletToWalletTransferConfirm(
    transfers: QuotedTransfer[],
  ): OtpFlow<WalletTransferResults, CodeSent> {
    const requests = transfers.map((transfer) => ({
      ...requestOf(transfer),
      inContactList: transfer.eligible,
    }));
    return {
      ...this.requests(requests),
      confirmed: ({ response }) => {
        this.receipt.set({
          transfers: withResults(transfers, response?.transferRequestsResult),
          time: this.helper.getFullDate(),
        });
        this.persons.set([]);
        return address(PAGES.W_TO_W_TRANSFER, PAGES.W_TO_W_TRANSFER_RESULTS);
      },
      unconfirmed: () => this.persons.set([]),
    };
  }

  /** How transfers and gifts reach the bank. */
  requests(
    requests: WalletTransferRequest[],
  ): Pick<OtpFlow<WalletTransferResults, CodeSent>, 'sendCode' | 'codeIsSent' | 'confirm'> {
    return {
      sendCode: () => this.call('prepare', { requests }, false),
      codeIsSent: (reply) =>
        succeeded(reply) && !!reply.authentication?.transactionId && !!reply.response?.otpRef,
      confirm: (otp, sent) => {
        const { transactionId } = sent.authentication ?? {};
        const { otpRef } = sent.response ?? {};
        return this.call('confirm', { authentication: { transactionId }, otp, otpRef }, true);
      },
    };
  }

  private call<T>(step: string, members: object, movesMoney: boolean): Observable<Reply<T>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      endPoint: endpoint`transfer-management/v1/w2w/${walletNumber}/transfer/` + step,
      body: { ...members, deviceInfo: this.shared.deviceInfo() },
      movesMoney,
    });
  }
}

function requestOf(person: Beneficiary): WalletTransferRequest {
  const { mobileNumber, amount, notes: note, walletNumber } = person;
  return { mobileNumber, amount, note, walletNumber };
}

/** The bank's amount counts, if it names one. */
function withQuote(person: Beneficiary, quotes?: WalletTransferFeeQuote[]): QuotedTransfer {
  const quote = quotes?.find(({ mobileNumber }) => mobileNumber === person.mobileNumber);
  const { amount, note, feesAmount, vatAmount } = quote ?? {};
  return { ...person, amount: amount || person.amount, note, feesAmount, vatAmount };
}

/** The results name nobody and follow the order sent: if one is missing, each could be somebody else's. */
function withResults(
  transfers: QuotedTransfer[],
  results?: WalletTransferResult[],
): TransferReceipt['transfers'] {
  if (results?.length !== transfers.length) return transfers;
  return transfers.map((transfer, index) => ({ ...transfer, result: results[index] }));
}
