import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { today } from '@quorvin-mobile/utility';
import { isWhole, NO_PERIOD, Period } from '../../pay-shared/components/period/period';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { WuFilters } from '../services/past-transfer';

const MTCN = /^\d{10}$/;
/** In milliseconds. */
const HALF_A_YEAR = 182.5 * 86_400_000;

/** Narrows the transfers through Western Union to one number, to a period, or to both. */
@Component({
  selector: 'pay-filter-operations',
  standalone: false,
  templateUrl: './pay-filter-operations.component.html',
})
export class PayFilterOperationsComponent {
  private readonly router = inject(Router);

  protected readonly maxYear = today().year;
  protected readonly mtcn = signal('');
  protected readonly period = signal(NO_PERIOD);
  // What was wrong when the customer last applied the filter: one thing at a time
  protected readonly mtcnFault = signal(false);
  protected readonly periodFault = signal('');
  protected readonly isWhole = isWhole;

  protected goToOperations(): void {
    const { from: fromDate, to: toDate } = this.period();
    const queryParams: WuFilters = { fromDate, toDate, mtcn: this.mtcn() };
    this.mtcnFault.set(!!this.mtcn() && !MTCN.test(this.mtcn()));
    this.periodFault.set(this.mtcnFault() ? '' : faultOf(this.period()));
    if (this.mtcnFault() || this.periodFault()) return;
    const list = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.WU_TRANSACTIONS);
    void this.router.navigate([list], { queryParams });
  }

  protected resetFilters(): void {
    this.mtcn.set('');
    this.period.set(NO_PERIOD);
    this.mtcnFault.set(false);
    this.periodFault.set('');
  }
}

/** What is wrong with the period, as the key of its text. */
function faultOf({ from, to }: Period): string {
  if (!from !== !to) return 'Enter_all_dates';
  // Counted from midnight to midnight in UTC, wherever the phone is. No period has no length.
  const length = Date.parse(to) - Date.parse(from);
  if (length < 0) return 'error_entry';
  return length >= HALF_A_YEAR ? 'error_period' : '';
}
