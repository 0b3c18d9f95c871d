import { Component, inject } from '@angular/core';
import { sum } from '@quorvin-mobile/utility';
import { DetailBlock } from '../../pay-shared/components/rows/detail-row';
import { PayContactsListService } from '../../pay-shared/services/pay-contacts-list.service';
import { SelectedBeneficiariesService } from '../selected-beneficiaries.service';

/** Who is asked for how much. What is shown here is sent, and nothing else. */
@Component({
  selector: 'orva-wallet-to-wallet-request-confirm',
  standalone: false,
  templateUrl: './wallet-to-wallet-request-confirm.component.html',
})
export class WalletToWalletRequestConfirmComponent {
  private readonly service = inject(SelectedBeneficiariesService);
  private readonly benefs = inject(PayContactsListService).beneficiaries();

  protected readonly blocks = this.benefs.map((person): DetailBlock => ({
    rows: [
      {
        label: 'Wlt-to-Wlt.request.list.request-from',
        value: [person.name || person.nickName, person.mobileNumber],
        look: 'long',
        mark: person.eligible ? '' : 'Wlt-to-Wlt.transfer.confirm.invite',
      },
      { label: 'Home.latest-trx.amount', value: person.amount, look: 'amount', isMain: true },
      { label: 'Wlt-to-Wlt.transfer.details.notes', value: person.notes },
    ],
  }));
  protected readonly showWarning = this.benefs.some(({ eligible }) => !eligible);
  protected readonly total = sum(this.benefs.map(({ amount }) => amount));

  protected doTransfer(): void {
    this.service.sendMoneyRequest(this.benefs);
  }
}
