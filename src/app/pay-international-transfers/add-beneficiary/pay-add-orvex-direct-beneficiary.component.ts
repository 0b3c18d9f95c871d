/*
 * Collects a new beneficiary of the direct network in two steps: a nickname with a chain of lists,
 * then the fields the bank asks for. Every list after the first is loaded with answers chosen
 * before it, so the order payout type, country, bank, currency has to stay. Once all are there
 * they form basicData, the material for askFields, and pickFields trims the fields that come back.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { DynamicFieldDescriptor } from '@quorvin-mobile/ui';
import { PATTERN } from '@quorvin-mobile/utility';
import { OTHER_WORD, withOther } from '../services/beneficiary-answers';
import { BeneficiaryBasics } from '../services/foreign-beneficiary';
import { TEXTS } from '../transfer-rows';
import { AddBeneficiaryForm } from './add-beneficiary-form';
import { ChoiceChain, listed } from './choice-chain';

/** A new beneficiary of the bank's own direct network. */
@Component({
  selector: 'pay-add-orvex-direct-beneficiary',
  standalone: false,
  templateUrl: './add-beneficiary-form.html',
  styleUrl: './add-beneficiary-form.scss',
})
export class PayAddOrvexDirectBeneficiaryComponent extends AddBeneficiaryForm {
  private readonly translate = inject(TranslateService);

  protected readonly network = 'orvex-direct';
  protected readonly title = 'International_transfers.Add-western-union-beneficiary.Title-orvex';
  protected override readonly nicknameStyle = 'AlphaArEn#';
  protected readonly choices = new ChoiceChain(
    [
      {
        name: 'remitanceType',
        label: TEXTS + 'Remittance_type',
        load: () => listed(this.service.getRemitanceTypesOrvexDirect(), 'quorvinExpressTypeList'),
      },
      {
        name: 'country',
        label: TEXTS + 'Country',
        hasSearch: true,
        load: ({ remitanceType }) =>
          listed(this.service.getCountriesOrvexDirect(remitanceType!.code), 'countries'),
      },
      {
        name: 'bank',
        label: TEXTS + 'Bank_name',
        load: ({ country, remitanceType }) =>
          listed(this.service.getBanksOrvexDirect(remitanceType!.code, country!.code), 'banks'),
      },
      {
        name: 'currency',
        label: TEXTS + 'Currency',
        // The bank is named by its correspondantBank here and not by its code, so it has to be
        // chosen before the currency.
        load: ({ bank, remitanceType }) =>
          listed(
            this.service.getCurrnciesOrvexDirect(remitanceType!.code, bank!.correspondantBank),
            'currencies',
          ),
      },
    ],
    false,
  );
  /**
   * Stays undefined until the nickname passes LETTERS_DIGITS and all four lists have an answer:
   * "Sis-ter" fails on its hyphen alone.
   */
  protected readonly basicData = computed(() => {
    const { country, currency, remitanceType, bank } = this.choices.chosen();
    const shortName = this.shortName();
    const isNamed = PATTERN.LETTERS_DIGITS.test(shortName);
    return isNamed && country && currency && remitanceType && bank
      ? { shortName, country, currency, remitanceType, bank }
      : undefined;
  });
  /**
   * Holds the button back in the first step only; with the dynamic fields in view it stays on.
   */
  protected override readonly isDisabled = computed(
    () => !this.showDynamicFields() && !this.basicData(),
  );

  protected askFields(basic: BeneficiaryBasics) {
    return this.service.getDynamicFieldsOrvexDirect(basic);
  }

  /**
   * Drops whatever isn't required, so an optional second name is not asked for here.
   */
  protected pickFields(fields: DynamicFieldDescriptor[]): DynamicFieldDescriptor[] {
    const shown = fields.filter(({ required }) => required);
    return withOther(shown, this.translate.instant(OTHER_WORD) as string);
  }
}
