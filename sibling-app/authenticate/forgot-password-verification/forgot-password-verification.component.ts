import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { PAGES } from '../../constants/pages';
import { AuthenticationInfo } from '../services/authentication-info';
import { ForgotPasswordVerificationService } from './forgot-password-verification.service';

/** The code that proves whose password it is. */
@Component({
  selector: 'forgot-password-verification',
  standalone: false,
  template: `
    <qo-page-header title="Auth.ForgotPass.forgotPass" />
    <qo-code-entry [maskedMobileNumber]="PARAMS.maskedMobileNumber" (verify)="verifyCode($event)" />
  `,
})
export class ForgotPasswordVerificationComponent {
  private readonly service = inject(ForgotPasswordVerificationService);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);

  protected readonly PARAMS = inject(ActivatedRoute).snapshot.queryParams as AuthenticationInfo;

  protected verifyCode(info: string): void {
    const { transactionId, functionId, preferredAuthenticationMethod: type } = this.PARAMS;
    this.service
      .verify({ transactionId, type, info, functionId })
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({
        next: () =>
          void this.router.navigate(['/', PAGES.AUTHENTICATE, PAGES.FORGOT_PASSWORD_NEW_PASS], {
            queryParams: { functionId, transactionId },
            replaceUrl: true,
          }),
        error: () => undefined,
      });
  }
}
