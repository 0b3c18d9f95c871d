import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { PayAlertService } from '@quorvin-mobile/ui';
import { succeeded, whenAnswered } from '@quorvin-mobile/utility';
import { finalize } from 'rxjs';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { ACTIVATION_CALLS } from '../activation-calls';
import { PayBeneficiaryActivationService } from '../services/pay-beneficiary-activation.service';

/** What to do during the call that activates a beneficiary. The bank has to be asked for its own call. */
@Component({
  selector: 'pay-beneficiary-activation-page',
  standalone: false,
  templateUrl: './pay-beneficiary-activation-page.component.html',
  styleUrl: './pay-beneficiary-activation-page.component.scss',
})
export class PayBeneficiaryActivationPageComponent {
  private readonly activation = inject(PayBeneficiaryActivationService);
  private readonly toasts = inject(PayAlertService);
  private readonly router = inject(Router);
  private readonly type = inject(ActivatedRoute).snapshot.queryParamMap.get('type');

  protected readonly call = ACTIVATION_CALLS.find(({ type }) => type === this.type);
  protected readonly showBankCallBeneficiary = this.type === 'bank_call_beneficiary';
  /** The five minutes run, or have run out. */
  protected readonly isRequested = signal(this.type === 'beneficiary_call_bank');
  /** The bank can be asked for another call. */
  protected readonly timePass = signal(false);

  constructor() {
    if (this.showBankCallBeneficiary) this.processTheCall();
  }

  protected processTheCall(): void {
    this.timePass.set(false);
    this.isRequested.set(false);
    this.activation
      .processTheCall()
      .pipe(finalize(() => this.timePass.set(!this.isRequested())))
      .subscribe(
        whenAnswered((reply) => {
          this.isRequested.set(succeeded(reply));
          // The refusal of an earlier request would lie over the yes.
          if (this.isRequested()) this.toasts.clear();
        }),
      );
  }

  /** Takes the place of this page: a step back to it would ask the bank for another call. */
  protected makeTransfer(): void {
    const list =
      this.activation.activationBenType() === 'localBenActivation'
        ? address(PAGES.LOCAL_TRANSFER)
        : address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.BENEFICIARIES_ABROAD);
    void this.router.navigateByUrl(list, { replaceUrl: true });
  }
}
