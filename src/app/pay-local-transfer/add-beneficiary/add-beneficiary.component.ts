import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { CodeDescItem } from '@quorvin-mobile/ui';
import { PATTERN, payload, whenDone } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { LocalTransferService } from '../services/local-transfer.service';

/** A new account to send money to. The entries count once the bank has checked them. */
@Component({
  selector: 'local-transfer-add-beneficiary',
  standalone: false,
  templateUrl: './add-beneficiary.component.html',
  styles: `
    /* An IBAN can be read whole, however large the text */
    [name='accountNum'] {
      font-size: min(1rem, 5.9vw, 28px);
    }
  `,
})
export class AddLocalBeneficiaryferComponent {
  private readonly service = inject(LocalTransferService);
  private readonly messages = inject(CustomerMessages);
  private readonly destroyed = inject(DestroyRef);
  private readonly benef = this.service.currentBenef();

  protected readonly list = PAGES.LOCAL_TRANSFER;
  protected readonly banksList = rxResource({
    stream: () =>
      this.service.getLocalBanks().pipe(
        payload(),
        map((reply) => (reply?.localBanks ?? []).filter(({ code }) => code)),
      ),
    defaultValue: [],
  });
  protected readonly selectedBank = signal(this.bankOfBenef());
  protected readonly accountNum = signal(this.benef.beneficiaryAccountNumber ?? '');
  protected readonly fullName = signal(this.benef.fullName ?? '');
  protected readonly nickname = signal(this.benef.nickname ?? '');
  protected readonly isReady = computed(
    () =>
      !!this.selectedBank()?.code &&
      PATTERN.IBAN.test(this.accountNum()) &&
      PATTERN.LETTERS.test(this.fullName()) &&
      PATTERN.LETTERS_DIGITS.test(this.nickname()),
  );

  protected addBenef(): void {
    const { code: bankCode = '', desc: bankName = '' } = this.selectedBank() ?? {};
    const benef = {
      beneficiaryAccountNumber: this.accountNum(),
      fullName: this.fullName(),
      nickname: this.nickname(),
      beneficiaryBankDetail: { bankCode, bankName },
    };
    if (this.service.currentIBANS().includes(benef.beneficiaryAccountNumber)) {
      this.messages.tell('error', 'Local_transfers.account-exists');
      return;
    }
    this.service
      .validateIBAN(benef.beneficiaryAccountNumber, bankCode)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(whenDone(() => this.service.goToConfirm('adding', benef)));
  }

  private bankOfBenef(): CodeDescItem | undefined {
    const bank = this.benef.beneficiaryBankDetail;
    return bank && { code: bank.bankCode, desc: bank.bankName };
  }
}
