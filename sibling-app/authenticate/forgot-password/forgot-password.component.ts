import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { PAGES } from '../../constants/pages';
import { handOver } from '../services/authentication-info';
import { ForgotPasswordService } from './forgot-password.service';

/** Whose password is forgotten? */
@Component({
  selector: 'forgot-password',
  standalone: false,
  template: `
    <qo-page-header title="Auth.ForgotPass.forgotPass" />
    <form class="screen-inset" (submit)="$event.preventDefault(); onSubmit()">
      <p>{{ 'Auth.ForgotPass.enterUserName' | translate }}</p>
      <qo-input
        name="username"
        theme="input-login-theme"
        label="Auth.Login.Username"
        [showOptional]="false"
        [inputModel]="username()"
        (inputModelChange)="username.set($event)"
      />
      <qo-button theme="primary" fullWidth label="Auth.ForgotPass.proceed" />
    </form>
  `,
})
export class ForgotPasswordComponent {
  private readonly service = inject(ForgotPasswordService);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);

  protected readonly username = signal('');

  protected onSubmit(): void {
    this.service
      .prepareForgotPass({ formData: { username: this.username() } })
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({
        next: ({ authentication }) =>
          void this.router.navigate(['/', PAGES.AUTHENTICATE, PAGES.FORGOT_PASSWORD_VERIFICATION], {
            queryParams: handOver(authentication),
          }),
        error: () => undefined,
      });
  }
}
