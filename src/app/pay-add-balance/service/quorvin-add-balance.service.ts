import { inject, Service } from '@angular/core';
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
import { map, Observable } from 'rxjs';
import { Charges, chargesOf } from '../../pay-shared/components/rows/charges';
import {
  ActivationWalletService,
  QuorvinLogin,
} from '../../pay-authenticate/services/activation-wallet.service';
import { PayAuthenticateService } from '../../pay-authenticate/services/pay-authenticate.service';
import { OtpFlow } from '../../pay-otp/otp-flow';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** One of the customer's accounts at the bank. */
export type QuorvinBankAccount = {
  accountNumebr: string;
  availableBalance: number;
  currencyDesc: string;
  accountIndex: string;
};

export type QuorvinAccountDetails = { accounts: QuorvinBankAccount[] };

/** How much shall come from which account. */
export type QuorvinTopUp = { amount: number; account: QuorvinBankAccount };

type QuorvinTopUpResult = {
  transactionId: string;
  totalTransactionAmount: string | number;
  referenceNumber: string;
};

/** The last top-up that the bank has confirmed. */
export type QuorvinTopUpReceipt = Partial<QuorvinTopUpResult> &
  QuorvinTopUp & { feesVAT: number; time: string };

/** The digits of a code by SMS; a bank token has more. */
const SMS_CODE = 4;

/** The top-up from an account at the bank, which begins with a login to internet banking. */
@Service()
export class QuorvinAddBalanceService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly authentication = inject(PayAuthenticateService);
  private readonly activation = inject(ActivationWalletService);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly route = inject(RouteService);
  private readonly once = oneAtATime();

  /** As typed, in memory only: both go to the bank again with the code, and with the request for another one. */
  readonly userName = this.session.state(() => '');
  readonly password = this.session.state(() => '');
  readonly addBalQuorvinAccDetails = this.session.state<QuorvinAccountDetails | undefined>(
    () => undefined,
  );
  /** What waits for the customer's confirmation. */
  readonly topUp = this.session.state<QuorvinTopUp | undefined>(() => undefined);
  readonly receipt = this.session.state<QuorvinTopUpReceipt | undefined>(() => undefined);

  readonly addBalanceQuorvinAccountMethod: OtpFlow<QuorvinAccountDetails, QuorvinLogin> = {
    sendCode: () =>
      this.authentication.sendEncrypted(this.login(), (login) =>
        this.activation.quorvinLoginPrepare(login),
      ),
    confirm: (code, { authentication }) =>
      this.getAccountDetails(code, authentication?.transactionId),
    confirmed: ({ response }) => {
      this.addBalQuorvinAccDetails.set(response);
      return address(PAGES.ADDBALANCE, PAGES.ADD_AMOUNT_ACCOUNT);
    },
  };

  /** All that the bank wants for it, in one sum. Fails when it gives no quote. */
  getFess(amount: number): Observable<number> {
    const request = this.xhr.call<Charges>({
      method: 'GET',
      endPoint: this.shared.cardsPath() + endpoint`fees/quorvin-topup?amount=${amount}`,
      ...IN_BACKGROUND,
    });
    return request.pipe(
      payload(succeeded),
      map((quote) => chargesOf(quote ?? {}).toNumber()),
    );
  }

  /** Needs no code but that of the bank login. It takes effect also when its screen has been left meanwhile. */
  confirmAddBalance(topUp: QuorvinTopUp, feesVAT: number): void {
    // Paid already: the button stands until the next screen does.
    if (this.topUp() !== topUp) return;
    this.once(() => this.quorvinTopupConfirm(topUp)).subscribe(
      whenDone(
        (reply) => {
          this.receipt.set({
            ...topUp,
            feesVAT,
            ...reply.response,
            time: this.helper.getFullDate(),
          });
          this.forgetOrder();
          void this.route.openReceipt(address(PAGES.ADDBALANCE, PAGES.ADD_BAL_RESULT_QUORVIN));
        },
        () => this.forgetOrder(),
      ),
    );
  }

  /** The next one begins with a login. */
  private forgetOrder(): void {
    this.topUp.set(undefined);
    this.addBalQuorvinAccDetails.set(undefined);
  }

  private quorvinTopupConfirm({
    amount,
    account,
  }: QuorvinTopUp): Observable<Reply<QuorvinTopUpResult>> {
    const { accountIndex } = account;
    return this.xhr.call({
      endPoint: this.shared.cardsPath() + 'quorvin-topup',
      body: { amount, accountIndex, deviceInfo: this.shared.deviceInfo() },
      movesMoney: true,
    });
  }

  private getAccountDetails(
    code: string,
    transactionId?: string,
  ): Observable<Reply<QuorvinAccountDetails>> {
    const { walletNumber } = this.shared.walletInfo();
    const type = code.length === SMS_CODE ? 'smsToken' : 'token';
    return this.authentication.sendEncrypted(this.login(), (login) =>
      this.xhr.call({
        endPoint: endpoint`core-management/v1/user/${walletNumber}/quorvin-login/confirm`,
        body: {
          authentication: { info: code, type, transactionId },
          ...login,
          deviceInfo: this.shared.deviceInfo(),
        },
        movesMoney: false,
      }),
    );
  }

  private login(): { username: string; password: string } {
    return { username: this.userName(), password: this.password() };
  }
}
