import { Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { sum } from '@quorvin-mobile/utility';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { PayContactsListService } from '../../pay-shared/services/pay-contacts-list.service';
import { WalletTransferService } from '../services/wallet-transfer.service';
import { walletTransferRows } from '../transfer-rows';

/** What leaves the wallet, with the bank's fees. What is shown here is sent, and nothing else. */
@Component({
  selector: 'orva-wallet-to-wallet-transfer-confirm',
  standalone: false,
  templateUrl: './wallet-to-wallet-transfer-confirm.component.html',
})
export class WalletToWalletTransferConfirmComponent {
  private readonly service = inject(WalletTransferService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  private readonly persons = inject(PayContactsListService).beneficiaries();

  protected readonly quote = rxResource({
    stream: () => this.service.getWalletToWalletTransferFees(this.persons),
  });
  /** Nobody before the bank has named its fees. */
  private readonly benefs = computed(() => (this.quote.hasValue() ? this.quote.value() : []));
  protected readonly blocks = computed(() =>
    this.benefs().map((transfer) => ({
      rows: walletTransferRows(
        transfer,
        transfer.eligible ? '' : 'Wlt-to-Wlt.transfer.confirm.invite',
      ),
    })),
  );
  protected readonly total = computed(() =>
    sum(this.benefs().flatMap((each) => [each.amount, each.feesAmount, each.vatAmount])),
  );

  protected doTransfer(): void {
    void this.otp.start(this.service.walletToWalletTransferConfirm(this.benefs()), this.route);
  }
}
