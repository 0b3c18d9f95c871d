/*
 * Describes, as data for OtpService, what is sent, confirmed and done next for sign-in, passcode
 * reset and the two renewals. In each flow `sendCode` requests a code, `confirm` joins the typed
 * code with the `otpRef` of that request, and `confirmed` updates state and returns the next
 * address. Screens fill `userInfo` and the passcode before they start a flow, since the steps read
 * them from shared services when they run.
 */
import { inject, Service } from '@angular/core';
import { isAccepted, patch, RouteService, succeeded } from '@quorvin-mobile/utility';
import { switchMap, tap } from 'rxjs';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { beginWithLogin, loginAddress } from '../../pay-shared/services/login-address';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { SignInReply } from './login-reply';
import { PassCodeService } from './pass-code.service';
import { PayAuthenticateService } from './pay-authenticate.service';
import { PayLoginService } from './pay-login.service';
import { PhoneOwner } from './phone-owner';

const LOGIN = address(PAGES.AUTHENTICATE, PAGES.LOGIN);
const NEW_PASSCODE = address(PAGES.AUTHENTICATE, PAGES.NEW_PASSCODE);

/** The steps around the account that a code confirms. */
@Service()
export class AccountOtpFlows {
  private readonly authentication = inject(PayAuthenticateService);
  private readonly login = inject(PayLoginService);
  private readonly owner = inject(PhoneOwner);
  private readonly passCodes = inject(PassCodeService);
  private readonly shared = inject(PaySharedDataService);
  private readonly route = inject(RouteService);
  private readonly messages = inject(CustomerMessages);

  /** Binds this phone to the wallet of the two numbers that the customer has typed. */
  readonly newsignin: OtpFlow<SignInReply, CodeSent> = {
    codeIsSent: succeeded,
    success: isAccepted,
    closesWhenRefused: true,
    sendCode: () =>
      this.authentication.quorvinPayPrepareLogin().pipe(
        switchMap(() => {
          // Read after the preparation has answered, not when the flow is built, so the numbers
          // are those just typed. A missing one goes out as an empty text.
          const { mobileNumber = '', poiNumber = '' } = this.shared.userInfo();
          return this.authentication.quorvinPaylogin({ username: mobileNumber, poi: poiNumber });
        }),
      ),
    confirm: (otp, { response }) =>
      this.authentication.confirmQPLogin({ otp, otpRef: response?.otpRef }),
    confirmed: ({ response }) => {
      // Stored before the branches below, so the data is kept whichever page comes next.
      if (response) this.login.setSignInData(response);
      // A new member has no passcode yet; this mode makes PayPassCodeComponent open the wallet
      // with the one chosen.
      if (response?.newMember) return this.setPasscode('newsignin');
      // Only an explicit `false` counts: without `basicTier`, `passwordMigrated: false` asks for a
      // new passcode, while an absent field goes on to the login.
      if (!response?.basicTier && response?.passwordMigrated === false)
        return this.setPasscode('passwordNotMigrated');
      return this.logIn();
    },
  };

  /** Replaces a passcode that was forgotten, or one of the old kind. */
  readonly forgetPassword: OtpFlow<unknown, CodeSent & { walletNumber: string }> = {
    codeIsSent: isAccepted,
    sendCode: () => {
      const { mobileNumber, poiNumber } = this.shared.userInfo();
      return this.authentication.prepareResetPassword({ poiNumber, mobileNumber }).pipe(
        tap(({ response }) => {
          // Kept from this reply because `confirmed` needs the wallet number to bind the phone.
          if (response) patch(this.shared.walletInfo, { walletNumber: response.walletNumber });
        }),
      );
    },
    confirm: (otp, { response }) => {
      const { mobileNumber, poiNumber } = this.shared.userInfo();
      // PayPassCodeComponent sets the passcode just before it starts this flow; it is sent only
      // now, along with the code.
      const secrets = { mobileNumber, poiNumber, passCode: this.passCodes.passCode() };
      return this.authentication.confirmResetPassword(secrets, { otp, otpRef: response?.otpRef });
    },
    // Only now: an unfinished reset must not change who logs in on this phone.
    confirmed: () => {
      const { mobileNumber = '' } = this.shared.userInfo();
      this.owner.bind(mobileNumber, this.shared.walletInfo().walletNumber ?? '');
      this.passCodes.expectNone();
      this.messages.tell('success', 'UserProfile.EDIT_BIOMETRIC_SUCCESS');
      return this.logIn();
    },
    // The login finds out which passcode holds.
    unconfirmed: () => this.route.returnTo(loginAddress()),
  };

  /** By what the wallet needs: see `renewActivate` of `PayAuthenticateService`. */
  readonly renewDormant: Record<'activateWallet' | 'renewId', OtpFlow<unknown, CodeSent>> = {
    activateWallet: {
      codeIsSent: isAccepted,
      sendCode: () => this.authentication.prepareActivateWallet(),
      confirm: (otp, { response }) =>
        this.authentication.confirmaActivateWallet({ otp, otpRef: response?.otpRef }),
      confirmed: () => this.backHome('General_Text.glob-reactivate-success'),
    },
    renewId: {
      codeIsSent: isAccepted,
      sendCode: () => this.authentication.prepareRenewId(),
      confirm: (otp, { response }) => {
        // Unlike the reactivation, this confirmation also carries the mobile number.
        const { mobileNumber } = this.shared.userInfo();
        return this.authentication.ConfirmRenewId({ mobileNumber, otp, otpRef: response?.otpRef });
      },
      confirmed: () => this.backHome('General_Text.glob-renew-id-success'),
    },
  };

  private logIn(): string {
    beginWithLogin();
    return LOGIN;
  }

  /**
   * The mode must be set before the passcode screen submits, as it decides there between opening a
   * wallet and a reset. 'passwordNotMigrated' takes the reset way and so ends in `forgetPassword`.
   */
  private setPasscode(mode: 'newsignin' | 'passwordNotMigrated'): string {
    this.passCodes.previousPage.set(mode);
    return NEW_PASSCODE;
  }

  /**
   * Shared end of both renewals: `text` is a translation key, and the result is the address to
   * open.
   */
  private backHome(text: string): string {
    this.messages.tell('success', text);
    return address(PAGES.HOME);
  }
}
