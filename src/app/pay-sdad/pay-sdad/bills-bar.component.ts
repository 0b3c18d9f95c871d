import { Component, computed, inject, input, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { sum } from '@quorvin-mobile/utility';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { BillPaymentsService } from '../service/bill-payments.service';
import { BillSelectionService, SelectedBill } from '../service/bill-selection.service';

/** The foot of the bills: pays the ticked ones. It tells their number and total, and on a tap which ones they are. */
@Component({
  selector: 'pay-bills-bar',
  standalone: false,
  templateUrl: './bills-bar.component.html',
  styleUrl: './bills-bar.component.scss',
})
export class BillsBarComponent {
  private readonly selection = inject(BillSelectionService);
  private readonly payments = inject(BillPaymentsService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);

  readonly selected = input.required<SelectedBill[]>();

  protected readonly total = computed(() => sum(this.selected().map(({ amount }) => amount)));
  protected readonly arrowUp = signal(false);

  protected deleteSelected({ bill }: SelectedBill): void {
    this.selection.toggle(bill);
  }

  protected confirmToOtp(): void {
    const selected = this.selected();
    this.payments.whenPayable(selected).subscribe(() => {
      this.arrowUp.set(false);
      void this.otp.start(this.payments.payBills(selected), this.route);
    });
  }
}
