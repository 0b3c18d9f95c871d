import { Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { DetailRow } from '../../../pay-shared/components/rows/detail-row';
import { QuorvinAddBalanceService } from '../../service/quorvin-add-balance.service';

/** What leaves the account at the bank. */
@Component({
  selector: 'orva-add-balance-confirm',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Add_Balance_Quorvin.confirm-add-balance-title" />
      <div class="screen-body screen-inset" tabindex="0">
        @if (feesVAT.hasValue()) {
          <pay-rows [blocks]="[{ rows: rows() }]" />
        } @else {
          <qo-list-face failed="Wlt-to-Wlt.transfer.confirm.fees-failed" [list]="feesVAT" />
        }
      </div>
      <div class="foot">
        <qo-button
          theme="pay-primary"
          shape="solid"
          fullWidth
          label="Home.balance.add"
          [disabled]="!feesVAT.hasValue()"
          (click)="confirmAddBalance()"
        />
      </div>
    </div>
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
    { label: 'Home.latest-trx.fees', value: this.feesVAT.value(), look: 'amount' },
  ]);

  protected confirmAddBalance(): void {
    this.service.confirmAddBalance(this.topUp, this.feesVAT.value()!);
  }
}
