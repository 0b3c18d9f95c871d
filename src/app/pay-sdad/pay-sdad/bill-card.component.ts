import { Component, computed, inject, input, output } from '@angular/core';
import { BillSelectionService } from '../service/bill-selection.service';
import { Bill } from '../service/sdad-records';

/** A bill that the wallet keeps. An active one can be ticked, and then has a field for its amount. */
@Component({
  selector: 'pay-bill-card',
  standalone: false,
  templateUrl: './bill-card.component.html',
  styleUrl: './bill-card.component.scss',
})
export class BillCardComponent {
  private readonly selection = inject(BillSelectionService);

  readonly bill = input.required<Bill>();
  readonly isActive = input.required<boolean>();
  /** A tap on the box. */
  readonly ticked = output();
  readonly manage = output();

  protected readonly isTicked = computed(() => this.selection.isTicked(this.bill()));
  protected readonly amount = computed(() => this.selection.amountOf(this.bill()));

  protected enterAmount(amount: string | number): void {
    this.selection.enterAmount(this.bill(), amount === '' ? '' : Number(amount));
  }
}
