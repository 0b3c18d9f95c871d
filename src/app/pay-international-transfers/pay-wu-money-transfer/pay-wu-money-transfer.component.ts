import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import type { CodeDescItem } from '@quorvin-mobile/ui';
import {
  exceeds,
  LocaleService,
  payload,
  readAmount,
  RouteService,
  succeeded,
  whenAnswered,
} from '@quorvin-mobile/utility';
import { tap } from 'rxjs';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { TERMS_AND_CONDTIONS } from '../../pay-utility/constants/terms-and-conditions';
import { faultFinder } from '../first-fault';
import { HUB } from '../hub';
import { exchange, rateOf, writeRate } from '../services/exchange';
import { bankNameOf } from '../services/foreign-beneficiary';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { TransferAbroadService } from '../services/transfer-abroad.service';
import { TEXTS } from '../transfer-rows';

const RIYAL: CodeDescItem = { code: 'SAR', desc: 'SAR' };

/** What is sent to a beneficiary abroad, through either network. The entries count once the bank has priced them. */
@Component({
  selector: 'pay-wu-money-transfer',
  standalone: false,
  templateUrl: './pay-wu-money-transfer.component.html',
  styleUrl: './pay-wu-money-transfer.component.scss',
})
export class PayWuMoneyTransferComponent {
  private readonly state = inject(PayInternationalTransfersService);
  private readonly service = inject(TransferAbroadService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly destroyed = inject(DestroyRef);
  private readonly showFirstFault = faultFinder();
  private readonly isArabic = inject(LocaleService).isArabic;
  /** The route opens only with one. */
  private readonly benef = this.state.selectedBeneficiary()!;
  /** What was entered before: the customer comes back from the confirmation. */
  private readonly earlier = this.state.dataToBeConfirmed()?.summary;

  protected readonly isWu = this.state.pageType() === 'western-union';
  protected readonly title = TEXTS + (this.isWu ? 'Title' : 'Title-orvex');
  protected readonly hub = HUB;
  protected readonly blocks = [{ rows: this.rowsOfBenef() }];
  protected readonly currencies = [...new Set([RIYAL.code, this.benef.currency])].map((code) => ({
    code,
    desc: code,
  }));
  /** In South Africa only a receiver who knows the answer is paid. */
  protected readonly showQuestionAndAnswer = this.isWu && this.benef.countryCode === 'ZA';

  protected readonly amount = signal(String(this.earlier?.formAmount ?? ''));
  protected readonly currency = signal(this.earlier?.formCurrency ?? RIYAL);
  protected readonly purpose = signal(this.earlier?.formPurpose);
  protected readonly reason = signal(this.earlier?.formReason);
  protected readonly promoCode = signal(this.earlier?.promoCode ?? '');
  protected readonly question = signal('');
  protected readonly answer = signal('');
  /** False once the customer has gone on too early: the fields then say what is missing. */
  protected readonly formValidity = signal(true);
  protected readonly showTerms = signal(false);

  protected readonly lists = rxResource({
    stream: () =>
      this.state.getSendWUMoneyLovs(this.benef.beneficiaryCode).pipe(payload(succeeded)),
  });
  private readonly listed = computed(() => (this.lists.hasValue() ? this.lists.value() : {}));
  protected readonly purposes = computed(() => this.listed()?.transferPurposeList ?? []);
  protected readonly reasons = computed(() => this.listed()?.transferReasonList ?? []);
  private readonly quote = rxResource({
    stream: () =>
      this.service.firstQuote(this.benef).pipe(
        tap((reply) => {
          if (!this.isWu && !succeeded(reply)) this.route.returnTo(address(HUB));
        }),
        payload(succeeded),
      ),
  });
  protected readonly exchange = computed(() => {
    const quote = (this.quote.hasValue() && this.quote.value()) || {};
    const { principleCurrency: currency = RIYAL.code } = quote;
    const rate = rateOf(this.isWu ? 'western-union' : 'orvex-direct', quote, 1);
    if (!rate || currency === RIYAL.code) return '';
    const amount = readAmount(this.amount());
    return amount
      ? exchange(amount, this.currency().code, rate, currency)
      : writeRate(rate, currency);
  });
  protected readonly terms = computed(() => {
    const { TERMS_AR, TERMS_EN, TERMS_ORVEXDIRECT_AR, TERMS_ORVEXDIRECT_EN } = TERMS_AND_CONDTIONS;
    if (this.isWu) return this.isArabic() ? TERMS_AR : TERMS_EN;
    return this.isArabic() ? TERMS_ORVEXDIRECT_AR : TERMS_ORVEXDIRECT_EN;
  });

  constructor() {
    inject(BalanceService).refresh();
  }

  protected goToWuMoneyTransferConfirmation(): void {
    const purpose = this.purpose();
    const isAnswered = !this.showQuestionAndAnswer || (this.question() && this.answer());
    const isReady =
      exceeds(this.amount(), 0) && !!purpose && (!this.isWu || !!this.reason()) && !!isAnswered;
    this.formValidity.set(isReady);
    if (!isReady) {
      this.showFirstFault();
      return;
    }
    const entries = {
      amount: Number(this.amount()),
      currency: this.currency(),
      purpose,
      reason: this.reason(),
      promoCode: this.promoCode().trim(),
      question: this.question(),
      answer: this.answer(),
    };
    this.service
      .price(this.benef, entries, this.quote.hasValue() ? this.quote.value() : undefined)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(
        whenAnswered((order) => {
          this.state.dataToBeConfirmed.set(order);
          void this.router.navigateByUrl(
            address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.TRANSFER_ABROAD_CONFIRM),
          );
        }),
      );
  }

  private rowsOfBenef(): DetailRow[] {
    const { fullName, nickname, remittanceTypeDesc } = this.benef;
    return [
      { label: TEXTS + 'Beneficiary_short_name', value: nickname },
      { label: TEXTS + 'Full_name', value: fullName, look: 'long' },
      { label: TEXTS + 'Remittance_type', value: remittanceTypeDesc },
      { label: TEXTS + 'Bank_name', value: bankNameOf(this.benef) },
    ];
  }
}
