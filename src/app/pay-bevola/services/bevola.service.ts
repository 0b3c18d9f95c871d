import { inject, Service } from '@angular/core';
import {
  CallOptions,
  CustomerSession,
  IN_BACKGROUND,
  isAccepted,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** What the customer wants to turn into balance: points, and the amount in riyals for them. */
export type RedeemPointsSelection = { points: number; coins: number };
export type RedeemPointsResult = { redeemAmount: number; redeemPoints: number };
export type RedeemPointsReceipt = RedeemPointsResult & { time: string };
export type PointsBalance = {
  /** "USER_DOES_NOT_HAVE_BEVOLA_ACCOUNT" for whoever takes no part in the programme. */
  bevolaStatus: string;
  bevolaPoints?: number;
  amount?: number;
  exchangeRate?: number;
};
type Redemption = { otp: string; otpRef?: string } & RedeemPointsResult;
type PointsCodeSent = CodeSent & { phoneNumber: string };

/** The top-up with loyalty points. */
@Service()
export class BevolaService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);

  /** Whether this wallet can be topped up with points. */
  readonly isActive = this.session.state(() => false);
  readonly points = this.session.state<RedeemPointsSelection | undefined>(() => undefined);
  /** The last redemption that the bank has confirmed. */
  readonly data = this.session.state<RedeemPointsReceipt | undefined>(() => undefined);

  checkBevola(): void {
    this.call<{ bevolaStatus: string }>('is-active', { method: 'GET', ...IN_BACKGROUND }).subscribe(
      {
        next: (reply) =>
          this.isActive.set(isAccepted(reply) && reply.response?.bevolaStatus === 'ACTIVE'),
        error: () => this.isActive.set(false),
      },
    );
  }

  getPoints(): Observable<Reply<PointsBalance>> {
    return this.call('get-points', { method: 'GET' });
  }

  /** Redeems what the customer sees on the confirmation, whatever is chosen meanwhile. */
  redeem({ points, coins }: RedeemPointsSelection): OtpFlow<RedeemPointsResult, PointsCodeSent> {
    const chosen = { redeemPoints: points, redeemAmount: coins };
    return {
      sendCode: () => this.prepare(),
      success: isAccepted,
      sentTo: (sent) => sent.response?.phoneNumber,
      confirm: (otp, sent) => this.confirm({ otp, otpRef: sent.response?.otpRef, ...chosen }),
      confirmed: ({ response }) => {
        this.data.set({ ...chosen, ...response, time: this.helper.getFullDate() });
        this.points.set(undefined);
        return address(PAGES.BEVOLA, PAGES.BEVOLA_SUMMARY);
      },
      unconfirmed: () => this.points.set(undefined),
    };
  }

  private prepare(): Observable<Reply<PointsCodeSent>> {
    const body = { deviceInfo: this.shared.deviceInfo() };
    return this.call('redeem-points/prepare', { body, success: isAccepted, movesMoney: false });
  }

  private confirm(redemption: Redemption): Observable<Reply<RedeemPointsResult>> {
    const body = { ...redemption, deviceInfo: this.shared.deviceInfo() };
    return this.call('redeem-points/confirm', { body, success: isAccepted, movesMoney: true });
  }

  private call<T>(step: string, options: CallOptions): Observable<Reply<T>> {
    return this.xhr.call<T>({
      ...options,
      endPoint: `${this.shared.cardsPath()}bevola-topup/${step}`,
    });
  }
}
