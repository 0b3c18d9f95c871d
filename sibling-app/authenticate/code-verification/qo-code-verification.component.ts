import { Component, computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { Countdown } from '@quorvin-mobile/ui';
import { XhrService } from '@quorvin-mobile/utility';
import { switchMap } from 'rxjs';
import { RegisterationService } from '../../registeration/registeration.service';
import { AuthenticationInfo } from '../services/authentication-info';
import { LoginReply, QoLoginService } from '../services/qo-login.service';

/** In seconds. */
const RESEND_AFTER = 60;

/** The second step of a login, and of a new password during the registration. */
@Component({
  selector: 'qo-code-verification',
  standalone: false,
  templateUrl: './qo-code-verification.component.html',
  styles: `
    .link {
      color: inherit;
    }
    button {
      text-decoration: underline;
    }
  `,
})
export class QoCodeVerificationComponent {
  private readonly login = inject(QoLoginService);
  private readonly registeration = inject(RegisterationService);
  private readonly xhr = inject(XhrService);
  private readonly destroyed = inject(DestroyRef);

  protected readonly PARAMS = inject(ActivatedRoute).snapshot.queryParams as AuthenticationInfo;
  protected readonly countdown = new Countdown();
  protected readonly showResendOtp = computed(() => !this.countdown.left());

  constructor() {
    this.countdown.start(RESEND_AFTER);
    this.destroyed.onDestroy(() => this.registeration.registerationPassVerification.set(false));
  }

  protected verifyCode(info: string): void {
    const { transactionId, functionId } = this.PARAMS;
    const area = this.registeration.registerationPassVerification()
      ? 'registration/create-password'
      : 'login';
    const endPoint = `${area}/second-level-authentication`;
    const body = { transactionId, type: 'smsToken', info, functionId };
    this.login
      .once(() =>
        this.xhr
          .call<LoginReply>({ endPoint, body })
          .pipe(switchMap((reply) => this.login.enter(reply, true))),
      )
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({ error: () => undefined });
  }

  protected resendOtp(): void {
    const { transactionId, functionId } = this.PARAMS;
    const body = { transactionId, functionId };
    const startOver = (): void => this.countdown.start(RESEND_AFTER);
    this.login
      .once(() => this.login.login({ method: 'PUT', endPoint: 'resend-otp', body }))
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({ next: startOver, error: startOver });
  }
}
