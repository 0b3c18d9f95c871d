import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { CodeDescItem } from '@quorvin-mobile/ui';
import {
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  oneAtATime,
  payload,
  PayXhrService,
  Reply,
  RouteService,
  succeeded,
  whenDone,
} from '@quorvin-mobile/utility';
import { forkJoin, map, Observable } from 'rxjs';
import type {
  TransactionPage,
  TransactionRecord,
} from '../../pay-home/services/transaction-record';
import { Charges } from '../../pay-shared/components/rows/charges';
import { PayInternationalTransfersService } from '../../pay-international-transfers/services/pay-international-transfers.service';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import type { SavedBeneficiary } from '../../pay-shared/components/beneficiaries/saved-beneficiary';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** One purpose of a transfer. */
type LovInfoRecord = { recTypeCode: string; recDesc: string };

export type LocalTransferFeeQuote = Charges & {
  /** "IPS" arrives at once. */
  transferNetwork: string;
};

/** An account at a Saudi bank that the customer has saved. */
export type LocalBeneficiary = SavedBeneficiary & {
  /** The IBAN. */
  beneficiaryAccountNumber: string;
  beneficiaryBankDetail: { bankCode: string; bankName: string };
  /** The bank's name in the wallet's language. */
  bankDesc: string;
};

/** What the customer does with such an account: while it is added, and with what is sent to it. */
export type LocalOrder = Partial<LocalBeneficiary> & {
  amount?: number;
  transferPurpose?: LovInfoRecord;
  notes?: string;
  feesData?: LocalTransferFeeQuote;
};

type LocalOrderKind = 'adding' | 'sending';

/** The last addition or transfer. */
type LocalReceipt = {
  kind: LocalOrderKind;
  benef: LocalOrder;
  refNumber?: string;
  time: string;
};

/** Of past transfers: to an account at the bank itself, at once, and by the next day. */
export const TRANSFER_TYPES = ['COUT_QUORVIN', 'COUT_IPS', 'COUT_SARIE'];

const BENEFICIARIES = 'transfer-management/v1/quorvin-pay/beneficiaries/';
const LIST = address(PAGES.LOCAL_TRANSFER);
const CONFIRMATION = address(PAGES.LOCAL_TRANSFER, PAGES.LOCAL_TRANSFER_CONFIRM);
const UNCONFIRMED = 'International_transfers.Beneficiaries_transactions.unconfirmed';
const PURPOSES = { lovType: '184', lovCode2: 'W' };

/** Money for accounts at Saudi banks. */
@Service()
export class LocalTransferService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly transfers = inject(PayInternationalTransfersService);
  private readonly once = oneAtATime();

  /** Replaced whole, with what has been checked or quoted. */
  readonly currentBenef = this.session.state<LocalOrder>(() => ({}));
  /** Empty while there is nothing to confirm. */
  readonly confirmationPageType = this.session.state<LocalOrderKind | ''>(() => '');
  readonly receipt = this.session.state<LocalReceipt | undefined>(() => undefined);
  /** Of the saved beneficiaries, as far as the list has shown them. */
  readonly currentIBANS = this.session.state<string[]>(() => []);

  /** Of the past transfers: "state", "from-date" and "to-date". */
  readonly currentFilters = this.session.state<ActiveFilters>(() => ({}));
  /** The list of beneficiaries opens with the past transfers. */
  readonly isTrxTab = this.session.state(() => false);
  /** The past transfer that the customer has opened. */
  readonly localTrxObj = this.session.state<TransactionRecord | undefined>(() => undefined);

  /** All that are saved. A bank that the bank's list lacks goes by its stored name. */
  loadBeneficiaries(): Observable<LocalBeneficiary[]> {
    return forkJoin([
      this.getLocalBanks().pipe(payload(succeeded)),
      this.getLocalBeneficiaries().pipe(payload(succeeded)),
    ]).pipe(
      map(([banks, saved]) =>
        (saved?.beneficiaries ?? []).map((benef) => {
          const { bankCode, bankName } = benef.beneficiaryBankDetail ?? {};
          const bank = banks?.localBanks?.find(({ code }) => code === bankCode);
          return { ...benef, bankDesc: bank?.desc ?? bankName ?? '' };
        }),
      ),
    );
  }

  getLocalBeneficiaries(): Observable<Reply<{ beneficiaries?: LocalBeneficiary[] }>> {
    return this.read(`${BENEFICIARIES}local`);
  }

  getLocalBanks(): Observable<Reply<{ localBanks?: CodeDescItem[] }>> {
    return this.read(`${BENEFICIARIES}local/metadata`);
  }

  deleteLocalBeneficiary(beneficiaryCode: string): Observable<Reply> {
    return this.transfers.deleteBeneficiary(beneficiaryCode);
  }

  /** Whether the bank that the customer has chosen knows the account. */
  validateIBAN(iban: string, bankCode: string): Observable<Reply> {
    return this.once(() =>
      this.xhr.call({
        method: 'GET',
        endPoint: endpoint`transfer-management/v1/quorvin-pay/beneficiaries/iban-validty/${iban}?bank-code=${bankCode}`,
      }),
    );
  }

  /**
   * Saves the account that the customer sees. Whoever has left the confirmation learns of it all the same.
   * When the answer is lost, the list shows whether the account is saved.
   */
  addLocalBeneficiary(benef: LocalOrder): void {
    const request = this.once(() =>
      this.xhr.call<{ beneficiaryCode?: string }>({
        endPoint: `${BENEFICIARIES}local`,
        body: benef,
        movesMoney: false,
        whenLost: UNCONFIRMED,
      }),
    );
    request.subscribe(
      whenDone(
        (reply) => {
          this.transfers.localBenefObj.set(reply.response);
          void this.router.navigateByUrl(this.finish({ kind: 'adding', benef }));
        },
        () => {
          this.forgetOrder();
          if (this.router.url === CONFIRMATION) this.route.returnTo(LIST);
        },
      ),
    );
  }

  editLocalBeneficiaryNickname(beneficiaryCode: string, nickname: string): Observable<Reply> {
    return this.once(() =>
      this.xhr.call({
        method: 'PUT',
        endPoint: BENEFICIARIES + endpoint`${beneficiaryCode}`,
        body: { nickname },
        movesMoney: false,
      }),
    );
  }

  getPurposeOfTransfer(): Observable<Reply<{ lovInfo?: LovInfoRecord[] }>> {
    return this.xhr.call({
      endPoint: 'core-management/common/lov/inquiry',
      body: { ...PURPOSES, deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
      ...IN_BACKGROUND,
    });
  }

  getLocalTransferFees(
    bankCode: string | undefined,
    amount: number,
  ): Observable<Reply<LocalTransferFeeQuote>> {
    return this.once(() =>
      this.xhr.call({
        method: 'GET',
        endPoint:
          this.shared.cardsPath() + endpoint`fees/sarie?bank-code=${bankCode}&amount=${amount}`,
      }),
    );
  }

  /** Sends the transfer that the customer sees, whatever becomes of the form meanwhile. */
  confirmSendingToBenef(benef: LocalOrder): OtpFlow<{ referenceNumber?: string }, CodeSent> {
    return {
      sendCode: () => this.prepareLocalTransfer(benef),
      confirm: (otp, sent) => this.confirmLocalTransfer(otp, sent),
      confirmed: ({ response }) =>
        this.finish({ kind: 'sending', benef, refNumber: response?.referenceNumber }),
      unconfirmed: () => this.forgetOrder(),
    };
  }

  /** At most 300 of one type, or of all; a period has two ends. */
  getLocalTransactionsList(
    from?: string,
    to?: string,
    type?: string,
  ): Observable<Reply<TransactionPage>> {
    const { walletNumber } = this.shared.walletInfo();
    const period = from && to ? endpoint`&from-date=${from}&to-date=${to}` : '';
    return this.read(
      endpoint`core-management/v1/${walletNumber}/transaction?max-records=300` +
        period +
        (type ? endpoint`&trx-req-type=${type}` : ''),
    );
  }

  /** Hands over what has been checked or quoted, and nothing else. */
  goToConfirm(kind: LocalOrderKind, benef: LocalOrder): void {
    this.currentBenef.set(benef);
    this.confirmationPageType.set(kind);
    void this.router.navigateByUrl(CONFIRMATION);
  }

  /** Nothing is to be confirmed any more. */
  forgetOrder(): void {
    this.currentBenef.set({});
    this.confirmationPageType.set('');
  }

  private finish(receipt: Omit<LocalReceipt, 'time'>): string {
    this.receipt.set({ ...receipt, time: this.helper.getFullDate() });
    this.forgetOrder();
    return address(PAGES.LOCAL_TRANSFER, PAGES.LOCAL_TRANSFER_RESULTS);
  }

  private prepareLocalTransfer(benef: LocalOrder): Observable<Reply<CodeSent>> {
    const { amount, beneficiaryBankDetail, beneficiaryCode, feesData, transferPurpose } = benef;
    return this.transfer('prepare', false, {
      amount,
      bankCode: beneficiaryBankDetail?.bankCode,
      bankFeesAmount: feesData?.bankFeeAmount,
      bankVatAmount: feesData?.bankVatAmount,
      beneficiaryCode,
      feesAmount: feesData?.feeAmount,
      note: '',
      transferNetwork: feesData?.transferNetwork,
      transferPurpose: transferPurpose?.recTypeCode,
      vatAmount: feesData?.vatAmount,
    });
  }

  private confirmLocalTransfer(
    otp: string,
    { authentication, response }: Reply<CodeSent>,
  ): Observable<Reply<{ referenceNumber?: string }>> {
    return this.transfer('confirm', true, { authentication, otpRef: response?.otpRef, otp });
  }

  private transfer<T>(step: string, movesMoney: boolean, members: object): Observable<Reply<T>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      endPoint: endpoint`transfer-management/v1/quorvin-pay/${walletNumber}/sarie/transfer/` + step,
      body: { ...members, deviceInfo: this.shared.deviceInfo() },
      movesMoney,
    });
  }

  private read<T>(endPoint: string): Observable<Reply<T>> {
    return this.xhr.call({ method: 'GET', endPoint, ...IN_BACKGROUND });
  }
}
