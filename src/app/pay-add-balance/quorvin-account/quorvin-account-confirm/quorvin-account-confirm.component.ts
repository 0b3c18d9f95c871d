import { Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { DetailRow } from '../../../pay-shared/components/rows/detail-row';
import { QuorvinAddBalanceService } from '../../service/quorvin-add-balance.service';

/** What leaves the account at the bank. */
@Component({
  selector: 'orva-add-balance-confirm',
  standalone: false,
  template: `
    <pay-confirmation
      title="Add_Balance_Quorvin.confirm-add-balance-title"
      button="Home.balance.add"
      [quote]="feesVAT"
      [blocks]="[{ rows: rows() }]"
      (confirmed)="confirmAddBalance()"
    />
  `,
})
export class QuorvinAccountConfirmComponent {
  private readonly service = inject(QuorvinAddBalanceService);
  /** The route opens only with one. */
  private readonly topUp = this.service.topUp()!;

  protected readonly feesVAT = rxResource({
    stream: () => this.service.getFess(this.topUp.amount),
  });
  protected readonly rows = computed((): DetailRow[] => [
    { label: 'Home.latest-trx.trx-type', value: 'Add_Balance_Quorvin.title', look: 'key' },
    { label: 'Sdad.accNo', value: this.topUp.account.accountNumebr, look: 'number' },
    {
      label: 'Home.latest-trx.amount',
      value: this.topUp.amount,
      look: 'amount',
      isMain: true,
    },
    {
      label: 'Home.latest-trx.fees',
      value: this.feesVAT.hasValue() ? this.feesVAT.value() : undefined,
      look: 'amount',
    },
  ]);

  protected confirmAddBalance(): void {
    this.service.confirmAddBalance(this.topUp, this.feesVAT.value()!);
  }
}
