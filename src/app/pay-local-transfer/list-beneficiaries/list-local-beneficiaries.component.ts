import { Component, computed, effect, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { PayBeneficiaryActivationService } from '../../pay-beneficiary-activation/services/pay-beneficiary-activation.service';
import {
  BeneficiaryKind,
  nobodySaved,
} from '../../pay-shared/components/beneficiaries/saved-beneficiary';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { LocalBeneficiary, LocalTransferService } from '../services/local-transfer.service';
import { removalOf } from './removal-question';

const BENEFICIARIES = 'International_transfers.Beneficiaries_transactions.Send_to_beneficiary';
const HISTORY = 'International_transfers.Beneficiaries_transactions.Previous_transactions';

/** The accounts at Saudi banks that the customer can send money to. */
@Component({
  selector: 'pay-loacal-transfer-list',
  standalone: false,
  templateUrl: './list-local-beneficiaries.component.html',
})
export class ListLocalBeneficiariesComponent {
  private readonly service = inject(LocalTransferService);
  private readonly activation = inject(PayBeneficiaryActivationService);
  private readonly router = inject(Router);

  protected readonly home = `${PAGES.HOME}/${PAGES.HOME}`;
  protected readonly list = rxResource({
    stream: () => this.service.loadBeneficiaries(),
    defaultValue: [],
  });
  protected readonly kind: BeneficiaryKind<LocalBeneficiary> = {
    searched: (benef) => [
      benef.fullName,
      benef.nickname,
      benef.beneficiaryAccountNumber,
      benef.beneficiaryBankDetail?.bankName,
      benef.bankDesc,
    ],
    facts: ({ bankDesc, beneficiaryAccountNumber }) => [`(${bankDesc})`, beneficiaryAccountNumber],
    tags: { newBeneficiary: 'International_transfers.Beneficiaries_transactions.Inactive' },
    steps: { active: 'send' },
    otherStep: 'activate',
    question: removalOf,
    remove: (code) => this.service.deleteLocalBeneficiary(code),
    beginsWithButton: true,
  };
  protected readonly tabsNames = [BENEFICIARIES, HISTORY];
  protected readonly activeTab = signal(this.service.isTrxTab() ? HISTORY : BENEFICIARIES);
  /** Whoever has nobody to send to has no history here. */
  protected readonly hasTabs = computed(() => !nobodySaved(this.list));
  protected readonly showsHistory = computed(() => this.hasTabs() && this.activeTab() === HISTORY);

  constructor() {
    this.service.forgetOrder();
    this.service.isTrxTab.set(false);
    inject(PayHelperService).askAfterSuccess();
    effect(() => {
      const saved = this.list.hasValue() ? this.list.value() : [];
      this.service.currentIBANS.set(saved.map((benef) => benef.beneficiaryAccountNumber));
    });
  }

  protected goToAddBenef(): void {
    this.open(PAGES.LOCAL_TRANSFER_ADD);
  }

  protected goToEditBeneficiary(benef: LocalBeneficiary): void {
    this.service.currentBenef.set(benef);
    this.open(PAGES.LOCAL_TRANSFER_EDIT);
  }

  protected goToLocalTransferSend(benef: LocalBeneficiary): void {
    this.service.currentBenef.set(benef);
    this.open(PAGES.LOCAL_TRANSFER_SEND);
  }

  protected goToBeneficiaryActivation({ beneficiaryCode }: LocalBeneficiary): void {
    this.activation.activate(beneficiaryCode, 'localBenActivation');
  }

  private open(page: string): void {
    void this.router.navigateByUrl(address(PAGES.LOCAL_TRANSFER, page));
  }
}
