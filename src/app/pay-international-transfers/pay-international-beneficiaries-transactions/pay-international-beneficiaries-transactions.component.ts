/*
 * Loads the saved beneficiaries of the chosen network and leads on to adding, paying, activating,
 * editing or deleting one, or to past transfers. The network is read once from the shared service
 * and decides titles, texts and target pages. The handlers for paying, editing and past transfers
 * store their choice in that service before they navigate, because the next screen takes it from
 * there.
 */
import { Component, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { payload, succeeded } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { PayBeneficiaryActivationService } from '../../pay-beneficiary-activation/services/pay-beneficiary-activation.service';
import { BeneficiaryKind } from '../../pay-shared/components/beneficiaries/saved-beneficiary';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { ForeignBeneficiary } from '../services/foreign-beneficiary';
import { WuOperation } from '../services/past-transfer';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

const TEXTS = 'International_transfers.Beneficiaries_transactions.';
/**
 * The two tab keys serve both as labels and as the values that activeTab holds.
 */
const BENEFICIARIES = TEXTS + 'Send_to_beneficiary';
const TRANSFERS = TEXTS + 'Transactions';
/** The ways in which the direct network pays out. */
const PAYOUTS = new Map([
  ['CASH', TEXTS + 'cash'],
  ['TO ACCOUNT', TEXTS + 'to-account'],
  ['TO THIRD PARTY BANK', TEXTS + 'to-account'],
]);

/** The beneficiaries of one network, and the way to the past transfers through it. */
@Component({
  selector: 'pay-international-beneficiaries-transactions',
  standalone: false,
  templateUrl: './pay-international-beneficiaries-transactions.component.html',
})
export class PayInternationalBeneficiariesTransactionsComponent {
  private readonly service = inject(PayInternationalTransfersService);
  private readonly activation = inject(PayBeneficiaryActivationService);
  private readonly router = inject(Router);
  private readonly translate = inject(TranslateService);

  /**
   * Whatever is not 'western-union' is treated as the direct network, so a third network would
   * need its own branch wherever isWu is used.
   */
  protected readonly isWu = this.service.pageType() === 'western-union';
  protected readonly title = TEXTS + (this.isWu ? 'Title' : 'Title-orvex');
  protected readonly landing = `${PAGES.INTERNATIONAL_TRANSFERS}/${PAGES.TRANSFER_NETWORKS}`;
  protected readonly tabsNames = [BENEFICIARIES, TRANSFERS];
  /**
   * The service keeps the tab as a number: 2 opens the past transfers, any other number the
   * beneficiaries. Field initialisers run before the constructor body, so this still sees the
   * stored number before it is set back to 1.
   */
  protected readonly activeTab = signal(this.service.activeTab() === 2 ? TRANSFERS : BENEFICIARIES);
  /**
   * The stream depends on no parameters, so it loads once on creation and again only on an
   * explicit reload. Until then, and for a reply without beneficiaries, the list is empty.
   */
  protected readonly list = rxResource({
    stream: () =>
      this.service.getWUBeneficiaries().pipe(
        payload(succeeded),
        map((reply) => (reply?.beneficiaries ?? []).map((benef) => this.withPayout(benef))),
      ),
    defaultValue: [],
  });
  /**
   * Under Western Union a missing remittanceTypeDesc can get this far, as withPayout leaves those
   * entries alone; the default keeps the third fact a string.
   */
  protected readonly kind: BeneficiaryKind<ForeignBeneficiary> = {
    searched: ({ nickname, fullName }) => [nickname, fullName],
    facts: ({ countryDesc, currency, remittanceTypeDesc = '' }) => [
      countryDesc,
      currency,
      remittanceTypeDesc,
    ],
    tags: { inactive: TEXTS + 'Inactive', newBeneficiary: TEXTS + 'New' },
    steps: { active: 'send', newBeneficiary: 'activate', inactive: 'edit' },
    question: ({ nickname }) => ({
      title: TEXTS + (this.isWu ? 'delete-wu' : 'delete-orvex'),
      message: TEXTS + 'delete-question',
      values: { name: nickname },
      yes: 'Menu.logout-popup.ok',
      no: 'Menu.logout-popup.cancel',
    }),
    remove: (code) => this.service.deleteBeneficiary(code),
  };
  protected readonly operations: { name: WuOperation; label: string }[] = [
    { name: 'all', label: TEXTS + 'Wu_operations_list' },
    { name: 'refund', label: TEXTS + 'Refunds' },
    { name: 'update', label: TEXTS + 'Data_updates' },
  ];

  constructor() {
    // The next visit begins with the first tab, unless it is a return from a past transfer.
    this.service.activeTab.set(1);
    // The two confirmation routes open only with these values, so data left from an abandoned form
    // cannot open them after a visit here.
    this.service.dataToBeConfirmed.set(undefined);
    this.service.beneficiaryData.set(undefined);
  }

  protected goToAddBeneficiary(): void {
    this.open(this.isWu ? PAGES.ADD_WU_BENEFICIARY : PAGES.ADD_DIRECT_BENEFICIARY);
  }

  protected goToWuMoneyTransfer(benef: ForeignBeneficiary): void {
    // Must come before the navigation: the guards of both transfer routes look for this
    // beneficiary.
    this.service.selectedBeneficiary.set(benef);
    this.open(this.isWu ? PAGES.WU_TRANSFER : PAGES.DIRECT_TRANSFER);
  }

  protected activateBeneficiary({ beneficiaryCode }: ForeignBeneficiary): void {
    this.activation.activate(beneficiaryCode, '');
  }

  protected goToEditBeneficiary(benef: ForeignBeneficiary): void {
    this.service.editedBeneficiary.set(benef);
    this.open(PAGES.EDIT_BENEFICIARY);
  }

  protected goToOperations(operation: WuOperation): void {
    this.service.currentOperation.set(operation);
    this.open(PAGES.WU_TRANSACTIONS);
  }

  /** What the direct network says about its payout is in one language only. */
  private withPayout(benef: ForeignBeneficiary): ForeignBeneficiary {
    if (this.isWu) return benef;
    const { remittanceType, remittanceTypeDesc } = benef;
    // A known type wins over the description sent with it: 'CASH' gives the translated cash text.
    // For an unlisted type the description stays, and without one the raw type is shown. The text
    // is translated at load time, so a later change of language doesn't alter it.
    const payout = PAYOUTS.get(remittanceType);
    const text = payout && (this.translate.instant(payout) as string);
    return { ...benef, remittanceTypeDesc: text ?? remittanceTypeDesc ?? remittanceType };
  }

  private open(page: string): void {
    void this.router.navigateByUrl(address(PAGES.INTERNATIONAL_TRANSFERS, page));
  }
}
