import { Component, DestroyRef, inject } from '@angular/core';
import { sum } from '@quorvin-mobile/utility';
import { CashWithdrawalService } from '../services/cash-withdrawal.service';
import { withdrawalRows } from '../withdrawal-rows';

/** A withdrawal with its fees, while the customer stands before the ATM. To come back here takes a new scan. */
@Component({
  selector: 'orva-cash-withdrawal-confirm',
  standalone: false,
  templateUrl: './cash-withdrawal-confirm.component.html',
})
export class CashWithdrawalConfirmComponent {
  private readonly service = inject(CashWithdrawalService);
  /** The route opens only with one. */
  private readonly shown = this.service.quote()!;

  /** Unset once it has been sent: the button is off then. */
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
