import { inject, Service } from '@angular/core';
import { CustomerSession, patch } from '@quorvin-mobile/utility';
import { Bill, PayableBill } from './sdad-records';

export const MOST_BILLS = 3;

/** A ticked bill with the amount that is paid for it. */
export type SelectedBill = { bill: Bill; amount: PayableBill['amount'] };

/** Which of the saved bills are paid together, and how much. */
@Service()
export class BillSelectionService {
  private readonly session = inject(CustomerSession);

  /** The ids of the ticked bills, in the order of ticking. */
  readonly selectedBills = this.session.state<string[]>(() => []);
  /** By the bill's id. A bill keeps it while it is not ticked; nothing stands for an entry that is no amount. */
  private readonly typedAmounts = this.session.state<Record<string, number | ''>>(() => ({}));

  isTicked({ billId }: Bill): boolean {
    return this.selectedBills().includes(billId);
  }

  /** Answers false, and changes nothing, when there are enough bills. */
  toggle({ billId }: Bill): boolean {
    const ticked = this.selectedBills();
    if (ticked.includes(billId)) this.selectedBills.set(ticked.filter((id) => id !== billId));
    else if (ticked.length < MOST_BILLS) this.selectedBills.set([...ticked, billId]);
    else return false;
    return true;
  }

  enterAmount({ billId }: Bill, amount: number | ''): void {
    patch(this.typedAmounts, { [billId]: amount });
  }

  amountOf({ billId, amount }: Bill): PayableBill['amount'] {
    return this.typedAmounts()[billId] ?? amount;
  }

  /** The ticked ones among the loaded bills. */
  of(bills: Bill[]): SelectedBill[] {
    return this.selectedBills()
      .flatMap((id) => bills.find(({ billId }) => billId === id) ?? [])
      .map((bill) => ({ bill, amount: this.amountOf(bill) }));
  }

  /** Each visit begins anew, and so does everything after a payment. */
  clear(): void {
    this.selectedBills.set([]);
    this.typedAmounts.set({});
  }
}
