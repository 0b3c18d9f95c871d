import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  AuthenticateTokenService,
  CustomerSession,
  FraudDetection,
  patch,
  Reply,
  succeeded,
} from '@quorvin-mobile/utility';
import { Observable, tap } from 'rxjs';
import { StoreService } from '../../pay-marketplace-store/services/store.service';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { beginWithLogin } from '../../pay-shared/services/login-address';
import { loginAddress } from '../../pay-shared/services/login-address';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { storedText } from '../../pay-shared/services/stored-text';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { BusinessRules, LoginReply, SignInReply } from './login-reply';
import { PayAuthenticateService } from './pay-authenticate.service';
import { PhoneOwner } from './phone-owner';
import { SavedLoginService } from './saved-login.service';

export type Credentials = { mobileNumber: string; password: string };

/** Logs in and out, and decides where a customer goes after a login. */
@Service()
export class PayLoginService {
  private readonly authentication = inject(PayAuthenticateService);
  private readonly session = inject(CustomerSession);
  private readonly token = inject(AuthenticateTokenService);
  private readonly savedLogin = inject(SavedLoginService);
  private readonly owner = inject(PhoneOwner);
  private readonly fraud = inject(FraudDetection);
  private readonly shared = inject(PaySharedDataService);
  private readonly profile = inject(UserProfileData);
  private readonly market = inject(StoreService);
  private readonly balance = inject(BalanceService);
  private readonly router = inject(Router);

  /** Needs a prepare-login just before. */
  login(credentials: Credentials): Observable<Reply<LoginReply>> {
    const { mobileNumber: username, password } = credentials;
    return this.authentication.quorvinPaylogin({ username, password }).pipe(
      tap((reply) => {
        if (succeeded(reply) && reply.response) this.enter(reply.response, credentials);
      }),
    );
  }

  /**
   * Leads to the renewal or the activation that the wallet needs. Answers false when it needs none.
   */
  checkBusinessRules(wallet: BusinessRules): boolean {
    this.profile.accountBasicInfoCompleted_KYC.set(wallet.accountBasicInfoCompleted);
    this.profile.nationalAddressComplete.set(wallet.nationalAddressComplete);
    this.profile.walletRisk.set(wallet.walletRisk);
    patch(this.shared.walletInfo, { walletTier: wallet.walletTier });
    if (wallet.profileImage && !storedText(LOCALSTORAGEENUM.PROFILE_PHOTO))
      localStorage.setItem(LOCALSTORAGEENUM.PROFILE_PHOTO, wallet.profileImage);
    return this.leadToNeeded(wallet);
  }

  /** As `checkBusinessRules`, for a record that has been taken over before. */
  leadToNeeded(wallet: Pick<BusinessRules, 'idExpired' | 'dormant' | 'basicTier'>): boolean {
    if (wallet.idExpired || wallet.dormant) {
      this.authentication.renewActivate.set(wallet.idExpired ? 'renewId' : 'activateWallet');
      void this.router.navigateByUrl(address(PAGES.AUTHENTICATE, PAGES.RENEWDORMANT));
      return true;
    }
    if (wallet.basicTier)
      void this.router.navigateByUrl(address(PAGES.AUTHENTICATE, PAGES.ACTIVATEWALLET));
    return wallet.basicTier;
  }

  /** Binds this phone to the wallet of a confirmed sign-in code. */
  setSignInData({ walletNumber }: SignInReply): void {
    const { mobileNumber = '' } = this.shared.userInfo();
    patch(this.shared.walletInfo, { walletNumber });
    this.owner.bind(mobileNumber, walletNumber);
  }

  /** Who logs out is out, whatever the bank answers. */
  logOut(): void {
    this.authentication.disableBioAfterLogOut = true;
    this.authentication.quorvinPaylogout().subscribe();
    this.fraud.leave();
    this.session.end();
    void this.router.navigateByUrl(loginAddress());
  }

  private enter(wallet: LoginReply, { mobileNumber, password }: Credentials): void {
    this.session.open();
    this.fraud.authorise(mobileNumber, wallet.walletNumber, this.token.TOKEN$.value);
    this.setLoginData(wallet, mobileNumber);
    this.savedLogin.refused = false;
    void this.savedLogin.keep({ mobileNumber, passCode: password });
    this.market.checkMarketPlace();
    if (this.checkBusinessRules(wallet)) return;
    this.balance.refresh();
    void this.router.navigateByUrl(address(PAGES.HOME));
  }

  private setLoginData(wallet: LoginReply, mobileNumber: string): void {
    const { walletNumber, poiNumber } = wallet;
    const firstName = wallet.firstName ?? '';
    const fatherName = wallet.fatherName ?? '';
    const fullName = wallet.fullName || `${firstName} ${wallet.familyName ?? ''}`.trim();
    this.shared.keepUser({ mobileNumber, poiNumber, firstName, fatherName, fullName });
    patch(this.shared.walletInfo, { walletNumber });
    this.owner.bind(mobileNumber, walletNumber);
    this.savedLogin.allow(wallet.bioRecognition);
    localStorage.setItem(LOCALSTORAGEENUM.USER_FIRST_EN_NAME, firstName);
    beginWithLogin();
  }
}
