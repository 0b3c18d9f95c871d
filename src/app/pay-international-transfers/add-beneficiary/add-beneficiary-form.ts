import { DestroyRef, Directive, effect, inject, Signal, signal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  answerOf,
  DynamicFieldDescriptor,
  DynamicValues,
  FieldStyle,
  isAnswered,
  keepAnswers,
} from '@quorvin-mobile/ui';
import { closesOnBack, payload, Reply, succeeded, whenAnswered } from '@quorvin-mobile/utility';
import { Observable, of, Subscription } from 'rxjs';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { faultFinder } from '../first-fault';
import { HUB } from '../hub';
import { BeneficiaryBasics, Network } from '../services/foreign-beneficiary';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { ChoiceChain, Link } from './choice-chain';

/** A new beneficiary in two steps: where the money goes, then what the bank wants to know for that. */
@Directive()
export abstract class AddBeneficiaryForm {
  protected readonly service = inject(PayInternationalTransfersService);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);
  private readonly showFirstFault = faultFinder();

  protected abstract readonly network: Network;
  protected abstract readonly title: string;
  protected abstract readonly choices: ChoiceChain;
  protected readonly nicknameStyle: FieldStyle | '' = '';
  /** Has a button that leads back to the first step, beside the header's arrow. */
  protected readonly hasPrevious: boolean = false;
  protected readonly isDisabled: Signal<boolean> = signal(false);
  protected readonly asksBankCode: Signal<boolean> = signal(false);
  /** What the customer accepts before the end of the second step. */
  protected readonly terms: Signal<string> = signal('');

  protected readonly hub = HUB;
  /** What was entered before: the customer comes back from the confirmation. */
  private readonly earlier = this.service.beneficiaryData();
  protected readonly start = rxResource({
    stream: () =>
      this.earlier ? of(this.choices.resume(this.earlier.form)) : this.choices.begin(),
  });
  protected readonly shortName = signal(this.earlier?.basicData.shortName ?? '');
  protected readonly bankCode = signal(this.earlier?.form.bankCode ?? '');
  protected readonly showDynamicFields = signal(!!this.earlier);
  protected readonly dynamicFields = signal(this.earlier?.form.fields ?? []);
  protected readonly values = signal<DynamicValues>(this.earlier?.form.values ?? {});
  /** False once the customer has gone on too early: the fields of the step then say what is missing. */
  protected readonly basicFormValidity = signal(true);
  protected readonly payDynamicFormValidity = signal(true);
  protected readonly showTerms = signal(false);

  /** The bank has said what it wants to know for these choices. */
  private isAsked = !!this.earlier;
  private request = Subscription.EMPTY;

  constructor() {
    effect((onChange) => {
      if (this.showDynamicFields()) onChange(closesOnBack(() => this.stepBack()));
    });
  }

  /** Nothing while the first step lacks something. */
  protected abstract readonly basicData: Signal<BeneficiaryBasics | undefined>;
  protected abstract askFields(
    basic: BeneficiaryBasics,
  ): Observable<Reply<{ dynamicFields?: DynamicFieldDescriptor[] }>>;
  /** Those that are shown. */
  protected abstract pickFields(fields: DynamicFieldDescriptor[]): DynamicFieldDescriptor[];

  protected choose(link: Link, item: { code: string; desc: string }): void {
    this.choices.choose(link, item);
    this.basicFormValidity.set(true);
    this.forgetFields();
  }

  protected write(entry: 'shortName' | 'bankCode', text: string): void {
    this[entry].set(text);
    this.forgetFields();
  }

  protected goOn(): void {
    if (!this.showDynamicFields()) this.loadDynamicFields();
    else if (this.terms()) this.showTerms.set(true);
    else this.addBeneficiary();
  }

  protected previous(): void {
    this.showDynamicFields.set(false);
  }

  protected isAccept(isAccepted: boolean): void {
    this.showTerms.set(false);
    if (isAccepted) this.addBeneficiary();
  }

  /** The phone's Back. A sheet over the step goes first: it answers Escape, and keeps it from others. */
  private stepBack(): void {
    const escape = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true });
    if ((document.activeElement ?? document.body).dispatchEvent(escape)) this.previous();
  }

  private forgetFields(): void {
    this.request.unsubscribe();
    this.isAsked = false;
  }

  private loadDynamicFields(): void {
    const basic = this.basicData();
    this.basicFormValidity.set(!!basic);
    if (!basic) {
      this.showFirstFault();
      return;
    }
    if (this.isAsked) {
      this.showDynamicFields.set(true);
      return;
    }
    this.request = this.askFields(basic)
      .pipe(payload(succeeded), takeUntilDestroyed(this.destroyed))
      .subscribe(
        whenAnswered((answer) => {
          const fields = this.pickFields(answer?.dynamicFields ?? []);
          this.values.update((values) => keepAnswers(fields, values));
          this.dynamicFields.set(fields);
          this.payDynamicFormValidity.set(true);
          this.isAsked = true;
          this.showDynamicFields.set(true);
        }),
      );
  }

  private addBeneficiary(): void {
    const [basicData, fields, values] = [this.basicData(), this.dynamicFields(), this.values()];
    const isReady = fields.every((field) => isAnswered(field, values));
    this.payDynamicFormValidity.set(isReady);
    if (!basicData || !isReady) {
      this.showFirstFault();
      return;
    }
    const dynamicData = fields
      .map((field) => ({ ...field, value: answerOf(field, values) }))
      .filter(({ value }) => value);
    // After a reload nobody has chosen the network whose list comes next.
    this.service.pageType.set(this.network);
    const [lists, chosen] = [this.choices.lists(), this.choices.chosen()];
    const form = { lists, chosen, bankCode: this.bankCode(), fields, values };
    this.service.beneficiaryData.set({ network: this.network, basicData, dynamicData, form });
    void this.router.navigateByUrl(
      address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.ADD_BENEFICIARY_CONFIRM),
    );
  }
}
