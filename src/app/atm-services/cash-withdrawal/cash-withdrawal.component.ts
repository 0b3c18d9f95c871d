import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { readAmount } from '@quorvin-mobile/utility';
import { QUICK_AMOUNTS } from '../../pay-shared/components/chips/chips.component';
import { CashWithdrawalService } from '../services/cash-withdrawal.service';

/** How much cash, and from which ATM. */
@Component({
  selector: 'cash-withdrawal',
  standalone: false,
  templateUrl: './cash-withdrawal.component.html',
  styles: 'form { display: contents; }',
})
export class CashWithdrawalComponent {
  private readonly service = inject(CashWithdrawalService);
  private readonly screen = inject(DestroyRef);

  protected readonly amounts = QUICK_AMOUNTS;
  /** What stands in the field: typed, or taken from the amounts above it. */
  protected readonly amountWithdrawal = signal<string | undefined>(undefined);
  protected readonly enableBtn = computed(() => {
    const amount = readAmount(this.amountWithdrawal());
    return !!amount?.gt(0) && amount.mod(100).eq(0);
  });

  protected startScanning(): void {
    const amount = this.amountWithdrawal();
    if (amount && this.enableBtn()) this.service.startScanning(amount, this.screen);
  }
}
