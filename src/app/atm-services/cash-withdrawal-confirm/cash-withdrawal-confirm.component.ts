import { Component, DestroyRef, inject } from '@angular/core';
import { sum } from '@quorvin-mobile/utility';
import { CashWithdrawalService } from '../services/cash-withdrawal.service';
import { withdrawalRows } from '../withdrawal-rows';

/** What leaves the wallet while the customer stands before the ATM. Whoever comes back needs a new scan. */
@Component({
  selector: 'orva-cash-withdrawal-confirm',
  standalone: false,
  templateUrl: './cash-withdrawal-confirm.component.html',
})
export class CashWithdrawalConfirmComponent {
  private readonly service = inject(CashWithdrawalService);
  /** The route opens only with one. */
  private readonly shown = this.service.quote()!;

  /** Gone once there is nothing left to send. */
  protected readonly quote = this.service.quote;
  protected readonly blocks = [{ rows: withdrawalRows(this.shown) }];
  protected readonly total = sum([this.shown.amount, this.shown.feeAmount, this.shown.vatAmount]);

  constructor() {
    inject(DestroyRef).onDestroy(() => this.quote.set(undefined));
  }

  protected confirmWithdraw(): void {
    this.service.withdraw(this.shown);
  }
}
