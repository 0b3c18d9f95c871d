import { effect, inject, Injector, Service, untracked } from '@angular/core';
import {
  CustomerSession,
  IN_BACKGROUND,
  patch,
  PayXhrService,
  Reply,
  succeeded,
  whenAnswered,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { SavedTopUpCard } from '../../pay-add-balance/service/hyper-pay-add-balance.service';
import { PayLoginService } from '../../pay-authenticate/services/pay-login.service';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { WalletDetails } from './wallet-details';

/** The wallet as the bank knows it, and what features hand to each other around the dashboard. */
@Service()
export class HomeService {
  private readonly injector = inject(Injector);
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly balance = inject(BalanceService);
  private readonly shared = inject(PaySharedDataService);
  private readonly profile = inject(UserProfileData);
  private readonly disclaimer = inject(UserInformationDisclaimerService);
  private readonly login = inject(PayLoginService);

  /** Unset while the bank has named no list. */
  readonly savedCardsList = this.session.state<SavedTopUpCard[] | undefined>(() => undefined);
  /** The code of the virtual card that the customer has just confirmed. */
  private readonly cvvCode = this.session.state<string | undefined>(() => undefined);
  /** Which feature waits for the national address; its form leads back there. */
  readonly fromHomeToNat = this.session.state(() => false);
  readonly fromLocal = this.session.state(() => false);

  setCvvCode(code?: string): void {
    this.cvvCode.set(code);
  }

  /** Only once: whoever takes the phone later needs a new confirmation. */
  getCvvCode(): string | undefined {
    const code = this.cvvCode();
    this.cvvCode.set(undefined);
    return code;
  }

  /** Refreshes all that is known about the wallet. With the business rules it may lead to another screen. */
  getWalletDetailsData(checkBusinessRules: boolean): void {
    this.balance.getWalletDetails().subscribe(
      whenAnswered((reply) => {
        if (!succeeded(reply) || !reply.response) return;
        this.take(reply.response);
        if (checkBusinessRules) this.login.checkBusinessRules(reply.response);
      }),
    );
  }

  /**
   * For the first screen after a reload in a browser: nobody has asked for the wallet then.
   * A typed address gets past no step that the login asks for.
   */
  requireWalletDetails(): void {
    this.getWalletDetailsData(true);
    this.closeGate();
  }

  /** Decided once a visit, from what is known then. After a reload that is nothing until the wallet is there. */
  closeGate(): void {
    const decision = effect(
      () => {
        if (!this.shared.walletInfo().walletTier) return;
        this.disclaimer.showKYCDisclaimer.set(!untracked(this.profile.isComplete));
        decision.destroy();
      },
      { injector: this.injector },
    );
  }

  checkActiveTheme(): Observable<Reply<{ isActive: boolean }>> {
    return this.xhr.call({
      method: 'GET',
      endPoint: 'core-management/v1/founding/is-active',
      ...IN_BACKGROUND,
    });
  }

  private take(wallet: WalletDetails): void {
    const { walletNumber, walletTier } = wallet;
    patch(this.shared.walletInfo, { walletNumber, walletTier });
    const fullName = this.shared.userInfo().fullName || wallet.fullName;
    patch(this.shared.userInfo, { fullName });
    this.profile.take(wallet);
    this.disclaimer.wallet.set(wallet);
    this.disclaimer.showUserUnderReview.set(wallet.userUnderReview);
  }
}
