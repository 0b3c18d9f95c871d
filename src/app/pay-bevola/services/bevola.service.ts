import { inject, Service } from '@angular/core';
import {
  CallOptions,
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  isAccepted,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { CodeSent } from '../../pay-otp/otp-flow';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

/** What the customer wants to turn into balance: points, and the amount in riyals for them. */
export type RedeemPointsSelection = { points: number; coins: number };
export type RedeemPointsResult = { redeemAmount: number; redeemPoints: number };
export type PointsBalance = {
  /** "USER_DOES_NOT_HAVE_BEVOLA_ACCOUNT" for whoever takes no part in the programme. */
  bevolaStatus: string;
  bevolaPoints?: number;
  amount?: number;
  exchangeRate?: number;
};
export type Redemption = { otp: string; otpRef: string } & RedeemPointsResult;

/** The top-up with loyalty points. */
@Service()
export class BevolaService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);

  /** Whether this wallet can be topped up with points. */
  readonly isActive = this.session.state(() => false);
  readonly points = this.session.state<RedeemPointsSelection | undefined>(() => undefined);
  /** The last redemption that the bank has confirmed. */
  readonly data = this.session.state<RedeemPointsResult | undefined>(() => undefined);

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

  prepare(): Observable<Reply<CodeSent & { phoneNumber: string }>> {
    const body = { deviceInfo: this.shared.deviceInfo() };
    return this.call('redeem-points/prepare', { body, movesMoney: false });
  }

  confirm(redemption: Redemption): Observable<Reply<RedeemPointsResult>> {
    const body = { ...redemption, deviceInfo: this.shared.deviceInfo() };
    return this.call('redeem-points/confirm', { body, movesMoney: true });
  }

  private call<T>(step: string, options: CallOptions): Observable<Reply<T>> {
    const { walletNumber } = this.shared.walletInfo();
    const endPoint = endpoint`cards-management/v1/${walletNumber}/bevola-topup/` + step;
    return this.xhr.call<T>({ ...options, endPoint });
  }
}
