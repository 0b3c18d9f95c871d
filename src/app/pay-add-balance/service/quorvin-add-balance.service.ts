import { inject, Service } from '@angular/core';
import { CustomerSession, endpoint, PayXhrService, Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import {
  ActivationWalletService,
  QuorvinLogin,
} from '../../pay-authenticate/services/activation-wallet.service';
import { PayAuthenticateService } from '../../pay-authenticate/services/pay-authenticate.service';
import { OtpFlow } from '../../pay-otp/otp-flow';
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

  /** As typed, in memory only: the code goes to the bank together with both, and so does the wish for another. */
  readonly userName = this.session.state(() => '');
  readonly password = this.session.state(() => '');
  readonly addBalQuorvinAccDetails = this.session.state<QuorvinAccountDetails | undefined>(
    () => undefined,
  );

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
