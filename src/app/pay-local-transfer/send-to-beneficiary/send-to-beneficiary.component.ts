import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { exceeds, PATTERN, payload, succeeded, whenAnswered } from '@quorvin-mobile/utility';
import { map, switchMap } from 'rxjs';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { accountRows } from '../local-rows';
import { LocalTransferService } from '../services/local-transfer.service';

/** What is sent to a saved beneficiary. The entries count once the bank has named its fees for them. */
@Component({
  selector: 'local-transfer-send-to-beneficiary',
  standalone: false,
  templateUrl: './send-to-beneficiary.component.html',
})
export class SendToLocalBeneficiaryferComponent {
  private readonly service = inject(LocalTransferService);
  private readonly balance = inject(BalanceService);
  private readonly destroyed = inject(DestroyRef);
  private readonly benef = this.service.currentBenef();

  protected readonly list = PAGES.LOCAL_TRANSFER;
  protected readonly blocks = [{ rows: this.rowsOfBenef() }];
  protected readonly amount = signal<number | string>(this.benef.amount ?? '');
  protected readonly selectedPurpose = signal(this.benef.transferPurpose);
  protected readonly notes = signal(this.benef.notes ?? '');
  protected readonly showPurposeList = signal(false);
  protected readonly purposeList = rxResource({
    stream: () =>
      this.service.getPurposeOfTransfer().pipe(
        payload(succeeded),
        // One without a code can't be sent.
        map((reply) => (reply?.lovInfo ?? []).filter(({ recTypeCode }) => recTypeCode).reverse()),
      ),
    defaultValue: [],
  });
  protected readonly formPurpose = computed(() => {
    const purpose = this.selectedPurpose();
    return purpose && { code: purpose.recTypeCode, desc: purpose.recDesc };
  });
  protected readonly isReady = computed(
    () => exceeds(this.amount(), 0) && !!this.selectedPurpose() && PATTERN.PLAIN.test(this.notes()),
  );

  constructor() {
    this.balance.refresh();
  }

  protected validateBenefData(): void {
    const order = {
      ...this.benef,
      amount: Number(this.amount()),
      transferPurpose: this.selectedPurpose(),
      notes: this.notes(),
    };
    const fees = () =>
      this.service.getLocalTransferFees(order.beneficiaryBankDetail?.bankCode, order.amount);
    this.balance
      .whenCovered(order.amount)
      .pipe(switchMap(fees), takeUntilDestroyed(this.destroyed))
      .subscribe(
        whenAnswered((reply) => {
          if (succeeded(reply) && reply.response)
            this.service.goToConfirm('sending', { ...order, feesData: reply.response });
        }),
      );
  }

  private rowsOfBenef(): DetailRow[] {
    const [, iban, name, nickname] = accountRows(this.benef);
    const { beneficiaryAccountNumber, bankDesc } = this.benef;
    return [name, { ...iban, value: [beneficiaryAccountNumber, `(${bankDesc})`] }, nickname];
  }
}
