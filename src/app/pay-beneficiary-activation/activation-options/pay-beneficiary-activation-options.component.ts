import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { RouteService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { ACTIVATION_CALLS } from '../activation-calls';

/** The bank calls the customer, or the customer calls the bank. */
@Component({
  selector: 'pay-beneficiary-activation-options',
  standalone: false,
  templateUrl: './pay-beneficiary-activation-options.component.html',
  styles: 'h2 { padding: var(--space-4); font: var(--type-strong); }',
})
export class PayBeneficiaryActivationOptionsComponent {
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);

  protected readonly calls = ACTIVATION_CALLS;

  protected goToActivationPage(type: string): void {
    const page = address(PAGES.BENEFICIARY_ACTIVATION, PAGES.ACTIVATION_PAGE);
    void this.router.navigate([page], { queryParams: { type } });
  }

  protected goHome(): void {
    this.route.returnTo(address(PAGES.HOME, PAGES.HOME));
  }
}
