/*
 * Shows the balance twice, each with a sheet of its own. One signal names the open sheet, so
 * opening one closes the other and both can never show together.
 */
import { Component, inject, signal } from '@angular/core';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';
import { BalanceService } from '../../../src/app/pay-shared/services/balance.service';

/** The balance with its sheet of top-ups, as on the dashboard and over a payment. */
@Component({
  imports: [PaySharedModule],
  template: `
    <orva-balance (add)="sheet.set('dashboard')" />
    <orva-balance (add)="sheet.set('payment')" />
    <orva-add-balance-sheet [show]="sheet() === 'dashboard'" (closed)="sheet.set('')" />
    <orva-add-balance-sheet duringPayment [show]="sheet() === 'payment'" (closed)="sheet.set('')" />
  `,
})
export class BalancePage {
  protected readonly sheet = signal('');

  /**
   * Runs before the template creates its children, so they find the figures at their first render.
   */
  constructor() {
    const balance = inject(BalanceService);
    balance.availableBalance.set(8250.75);
    balance.viban.set('SA4420000001234567891234');
  }
}
