import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { AlertService } from '@quorvin-mobile/ui';
import { patch } from '@quorvin-mobile/utility';
import { PAGES } from '../../constants/pages';
import { AuthenticationInfo, handOver } from '../services/authentication-info';
import { ForgotPasswordNewPassService } from './forgot-password-new-pass.service';

/** The new password, typed twice. */
@Component({
  selector: 'forgot-password-new-pass',
  standalone: false,
  templateUrl: './forgot-password-new-pass.component.html',
})
export class ForgotPasswordNewPassComponent {
  private readonly service = inject(ForgotPasswordNewPassService);
  private readonly router = inject(Router);
  private readonly dialogs = inject(AlertService);
  private readonly translate = inject(TranslateService);
  private readonly destroyed = inject(DestroyRef);
  private readonly PARAMS = inject(ActivatedRoute).snapshot.queryParams as AuthenticationInfo;

  protected readonly form = signal({ password: '', confirmPassword: '' });
  protected readonly showPasswordStatus = signal(false);
  protected readonly showConfirmPasswordStatus = signal(false);

  protected change(value: string, name: 'password' | 'confirmPassword'): void {
    patch(this.form, { [name]: value });
  }

  protected onSubmit(): void {
    const { functionId, transactionId } = this.PARAMS;
    this.service
      .forgotNewPass({ functionId, transactionId, formData: this.form() })
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({
        next: ({ authentication }) => {
          const queryParams = handOver(authentication);
          void this.router.navigate(['/', PAGES.AUTHENTICATE], { queryParams, replaceUrl: true });
          this.dialogs.showAlert(this.translate.instant('Auth.ForgotPass.updated') as string);
        },
        error: () => undefined,
      });
  }
}
