import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { AlertService, PayAlertService } from '@quorvin-mobile/ui';
import { CustomerSession, oneAtATime, ReplyAlerts, whenAnswered } from '@quorvin-mobile/utility';
import { filter, tap } from 'rxjs';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { Activation, ActivationWalletService } from '../services/activation-wallet.service';
import { PayLoginService } from '../services/pay-login.service';

/** Holds back a customer whose identity has not been verified yet. */
@Component({
  selector: 'orva-activation-wallet',
  standalone: false,
  templateUrl: './activation-wallet.component.html',
  styleUrl: './activation-wallet.component.scss',
})
export class ActivationWalletComponent {
  private readonly activation = inject(ActivationWalletService);
  private readonly session = inject(CustomerSession);
  private readonly dialogs = inject(AlertService);
  private readonly toasts = inject(PayAlertService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);
  private readonly once = oneAtATime();

  protected readonly login = inject(PayLoginService);

  constructor() {
    // After a refused upgrade the dashboard leads straight back here, and the toast with the reason goes on the way.
    const refusal = this.activation.refusal();
    this.activation.refusal.set(undefined);
    if (refusal) inject(ReplyAlerts).handleErrors(refusal);
  }

  protected openIamMethod(): void {
    this.once(() => this.activation.activate())
      .pipe(
        tap({
          error: () => {
            // A session that has ended has been told already, and leads to the login.
            if (this.session.isOpen)
              this.toasts.error(this.text('UserProfile.EDIT_BIOMETRIC_FAIL'));
          },
        }),
        takeUntilDestroyed(this.destroyed),
      )
      .subscribe(whenAnswered((outcome) => this.show(outcome)));
  }

  private show(outcome: Activation): void {
    const failed = this.text('ActivationWallet.time_out');
    if (outcome === 'unknown') this.toasts.error(failed, { autoClose: true });
    else if (outcome !== 'refused') this.navToSuccessPage();
    // The dashboard may lead straight back here, and a toast would be gone by then.
    else
      this.dialogs
        .showAlert(failed)
        .pipe(filter((answer) => answer !== null))
        .subscribe(() => this.navToSuccessPage());
  }

  private navToSuccessPage(): void {
    void this.router.navigateByUrl(address(PAGES.HOME));
  }

  private text(key: string): string {
    return this.translate.instant(key) as string;
  }
}
