import { whenAnswered } from '@quorvin-mobile/utility';
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { DynamicValues, isAnswered } from '@quorvin-mobile/ui';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { fixedRows } from '../beneficiary-rows';
import { faultFinder } from '../first-fault';
import { HUB } from '../hub';
import { BeneficiaryAbroadService, Questions } from '../services/beneficiary-abroad.service';
import { completeAnswers, OTHER_WORD, withOther } from '../services/beneficiary-answers';
import { bankNameOf } from '../services/foreign-beneficiary';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

/** Another nickname for a beneficiary of either network, and the answers that the bank lacks by now. */
@Component({
  selector: 'pay-wu-edit-beneficiary',
  standalone: false,
  templateUrl: './pay-wu-edit-beneficiary.component.html',
})
export class PayWuEditBeneficiaryferComponent {
  private readonly state = inject(PayInternationalTransfersService);
  private readonly service = inject(BeneficiaryAbroadService);
  private readonly router = inject(Router);
  private readonly translate = inject(TranslateService);
  private readonly destroyed = inject(DestroyRef);
  private readonly showFirstFault = faultFinder();
  /** The route opens only with one. */
  private readonly benef = this.state.editedBeneficiary()!;
  private readonly fixed = { ...this.benef, bankName: bankNameOf(this.benef) };
  private readonly questions = signal<Questions | undefined>(undefined);

  protected readonly title =
    'International_transfers.wu-add-beneficiary-confirmation.' +
    (this.state.pageType() === 'western-union' ? 'edit-title' : 'edit-title-orvex');
  protected readonly hub = HUB;
  protected readonly blocks = [{ rows: fixedRows(this.fixed) }];
  protected readonly nickname = signal(this.benef.nickname);
  protected readonly values: DynamicValues = {};
  /** False once the customer has gone on too early: the fields then say what is missing. */
  protected readonly formValidity = signal(true);
  protected readonly missingDynamicFields = computed(() => {
    const { known = [], rules = [] } = this.questions() ?? {};
    const answered = new Set(known.map(({ index }) => index));
    const missing = rules.filter(({ index = '', required }) => required && !answered.has(index));
    return withOther(missing, this.translate.instant(OTHER_WORD) as string);
  });

  constructor() {
    this.load();
  }

  /** An inactive beneficiary lacks an answer, and only the bank's questions say which one. */
  protected goOn(): void {
    if (this.benef.beneficiaryStatus === 'inactive' && !this.questions())
      this.load(() => this.goToConfrimEdit());
    else this.goToConfrimEdit();
  }

  private goToConfrimEdit(): void {
    const missing = this.missingDynamicFields();
    const nickname = this.nickname();
    const isReady = !!nickname && missing.every((field) => isAnswered(field, this.values));
    this.formValidity.set(isReady);
    if (!isReady) {
      this.showFirstFault();
      return;
    }
    const { known = [], rules = [] } = this.questions() ?? {};
    const dynamicFields = missing.length ? completeAnswers(this.values, known, rules) : undefined;
    this.state.editedBeneficiaryConfirmation.set({ ...this.fixed, nickname, dynamicFields });
    void this.router.navigateByUrl(
      address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.EDIT_BENEFICIARY_CONFIRM),
    );
  }

  private load(then?: () => void): void {
    this.service
      .ask(this.benef.beneficiaryCode)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(
        whenAnswered((questions) => {
          this.questions.set(questions);
          then?.();
        }),
      );
  }
}
