/*
 * Gathers small parts of the wallet on one page, each fed with fixed data. Parts that report
 * something write to one output, through a method or straight from the template. Two parts depend
 * on shared services: the wallet details are set in the constructor, and a button raises the flag
 * for a user under review.
 */
import { Component, inject, signal } from '@angular/core';
import { TransactionRecord } from '../../../src/app/pay-home/services/transaction-record';
import { ActiveFilters } from '../../../src/app/pay-shared/components/filter-btn/filter-btn.component';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';
import { PaySharedDataService } from '../../../src/app/pay-shared/services/pay-shared-data.service';
import { UserInformationDisclaimerService } from '../../../src/app/pay-shared/services/user-information-disclaimer.service';

/**
 * The common base of the transfers below. Each is a spread copy, so a change to one copy's own
 * fields does not reach the others.
 */
const TRANSFER: TransactionRecord = {
  amount: '1500.5',
  beneficiaryName: 'ريم الساير',
  transactionDateTime: '2026-02-14T10:24:00+03:00',
};

/** The smaller page parts of the wallet. The profile forms of the KYC sheet are a child route. */
@Component({
  imports: [PaySharedModule],
  template: `
    <pay-kyc-disclaimer />
    <pay-tabs [tabsNames]="['الطلبات الواردة', 'Outgoing requests']" activeTab="الطلبات الواردة" />
    <pay-tabs
      activeTab="Sdad.active_bills"
      [tabsNames]="['Sdad.active_bills', 'Sdad.inactive_bills']"
      [counts]="{ 'Sdad.active_bills': 0, 'Sdad.inactive_bills': 12 }"
    />
    <pay-filter-btn [filters]="none" (goToFilterPage)="told.set('filter page')" />
    <ul class="rows">
      @for (record of transfers; track $index) {
        <li><pay-past-transfer [record]="record" /></li>
      }
    </ul>
    <div class="screen-inset">
      <pay-filter-btn [filters]="filters" (filtersChanged)="tell($event)" />
      <output>{{ told() }}</output>
      <pay-chips title="Sdad.FilterByPaymentStatus" [chips]="chips" [(chosen)]="chosen" />
      <pay-chips inOneRow title="Sdad.FilterByBiller" [chips]="chips" [(chosen)]="chosen" />
      <button class="button" type="button" (click)="flags.showUserUnderReview.set(true)">
        under review
      </button>
      <pay-call-centre />
      <pay-warning
        warningText="هذا الرقم غير مسجل في المحفظة. ستصل رسالة نصية لدعوة صاحبه للتسجيل."
      />
      <bevola-card [points]="1500" [coins]="15" />
      <bevola-card />
      <limit-progress-bar
        [remainLimit]="250"
        [monthlyLimit]="1000"
        [labels]="['الحد المتبقي', 'Monthly limit is']"
      />
      <pay-summary-card title="تم إضافة المبلغ إلى المحفظة بنجاح" subTitle="15 ر.س">
        <dl class="facts">
          <div>
            <dt>النقاط المستبدلة</dt>
            <dd>1500</dd>
          </div>
        </dl>
      </pay-summary-card>
    </div>
  `,
})
export class PartsPage {
  /**
   * The flag lives in the service. The page only ever sets it to true, so pressing the button
   * again changes nothing.
   */
  protected readonly flags = inject(UserInformationDisclaimerService);
  protected readonly told = signal('');
  /**
   * The position becomes the value as a string: '0', '1' and '2'. The values thus follow the order
   * of the labels.
   */
  protected readonly chips = ['مدفوعة', 'مدفوعة جزئياً', 'Unpaid'].map((label, index) => ({
    value: `${index}`,
    label,
  }));
  /**
   * Starts with the second chip. Both groups of chips are bound two ways to this one signal, so a
   * choice in either shows in the other.
   */
  protected readonly chosen = signal<string | undefined>('1');
  /** Here, abroad, and without a direction. */
  protected readonly transfers: TransactionRecord[] = [
    { ...TRANSFER, transactionRequestType: 'COUT_IPS', transactionType: 'DR' },
    { ...TRANSFER, transactionRequestType: 'COUT_EXPRESS', transactionType: 'CR' },
    { ...TRANSFER, transactionRequestType: 'COUT_SARIE' },
  ];
  /**
   * An object without keys, for the filter button that has nothing to list.
   */
  protected readonly none: ActiveFilters = {};
  /**
   * Some entries carry a translate text and one a plain text, each beside its value. The keys
   * matter as well, because tell prints them in this order.
   */
  protected readonly filters: ActiveFilters = {
    'from-date': { translate: 'من', value: '01-02-2026' },
    'to-date': { translate: 'إلى', value: '05-02-2026' },
    state: { translate: 'مكتملة', value: 'completed' },
    'mobile-number': { text: 'ريم الساير', value: '0550001234' },
  };

  constructor() {
    // Runs before the template creates its children, so they find the wallet details on their
    // first render.
    inject(PaySharedDataService).walletInfo.set({ walletTier: 'G' });
  }

  /**
   * Compares by identity, not by content: an equal copy counts as 'new'. If a new object comes
   * back without state, the output reads 'new from-date to-date mobile-number'.
   */
  protected tell(filters: ActiveFilters): void {
    const own = filters === this.filters ? 'own' : 'new';
    this.told.set([own, ...Object.keys(filters)].join(' '));
  }
}

/**
 * Renders nothing but this text, so seeing it shows that the child route is active.
 */
@Component({ template: `<p class="screen-inset">profile form</p>` })
export class ProfileForm {}
