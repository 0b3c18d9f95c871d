/*
 * Collects a new beneficiary of Western Union: nickname, country, currency and payout first, then
 * the fields the bank asks for. A bank belongs to it only for the payout TO_BANK, either picked
 * from a list or, when that list is empty, typed as a code. basicData joins these answers and is
 * undefined while one is missing.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { DynamicFieldDescriptor } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';
import { WU_FRAUD_MSG } from '../../pay-utility/constants/wu-fraud';
import { BeneficiaryBasics } from '../services/foreign-beneficiary';
import { TEXTS } from '../transfer-rows';
import { AddBeneficiaryForm } from './add-beneficiary-form';
import { ChoiceChain, listed } from './choice-chain';

/**
 * Both the loading of the banks and basicData test for this code, so the two agree on when a bank
 * is needed.
 */
const TO_BANK = '500';
/** Asked for everywhere, though not everybody has one. */
const OPTIONAL = new Set(['BEN.SCND.NAME', 'BEN.THIRD.NAME']);

/** A new beneficiary of Western Union. */
@Component({
  selector: 'pay-add-western-union-beneficiary',
  standalone: false,
  templateUrl: './add-beneficiary-form.html',
  styleUrl: './add-beneficiary-form.scss',
})
export class PayAddWesternUnionBeneficiaryComponent extends AddBeneficiaryForm {
  private readonly isArabic = inject(LocaleService).isArabic;
  private readonly translate = inject(TranslateService);

  protected readonly network = 'western-union';
  protected readonly title = 'International_transfers.Add-western-union-beneficiary.Title';
  protected override readonly hasPrevious = true;
  protected readonly choices = new ChoiceChain(
    [
      {
        name: 'country',
        label: TEXTS + 'Country',
        hasSearch: true,
        load: () => listed(this.service.getCountries(), 'westernUnionCountryList'),
      },
      {
        name: 'currency',
        label: TEXTS + 'Currency',
        load: ({ country }) => listed(this.service.getCurrncies(country!.code), 'currencies'),
      },
      {
        name: 'remitanceType',
        label: TEXTS + 'Remittance_type',
        load: ({ country, currency }) =>
          listed(this.service.getRemitanceTypes(country!.code, currency!.code), 'remittanceTypes'),
      },
      {
        name: 'bank',
        label: TEXTS + 'Bank_name',
        // Undefined means that no bank is asked for, which is not the same as an empty list: only
        // the latter makes asksBankCode true.
        load: ({ country, currency, remitanceType }) =>
          remitanceType?.code === TO_BANK
            ? listed(this.service.getBanks(country!.code, currency!.code), 'banks')
            : undefined,
      },
    ],
    true,
  );
  /** Only once the bank has said that it has no list. */
  protected override readonly asksBankCode = computed(
    () => this.choices.lists().bank?.length === 0,
  );
  protected readonly basicData = computed(() => {
    const { country, currency, remitanceType, bank } = this.choices.chosen();
    const [shortName, code] = [this.shortName(), this.bankCode()];
    if (!shortName || !country || !currency || !remitanceType) return undefined;
    const basic = { shortName, country, currency, remitanceType };
    if (remitanceType.code !== TO_BANK) return basic;
    // A typed "X9" becomes { code: "X9", desc: "X9" }; an empty code stays falsy, and basicData
    // with it undefined.
    const paidAt = this.asksBankCode() ? code && { code, desc: code } : bank;
    return paidAt ? { ...basic, bank: paidAt } : undefined;
  });
  protected override readonly terms = computed(() => {
    const { WU_FRAUD_AR, WU_FRAUD_EN } = WU_FRAUD_MSG;
    const title = this.translate.instant(
      'International_transfers.Add-western-union-beneficiary.fraud-title',
    ) as string;
    return `<h3>${title}</h3><p>${this.isArabic() ? WU_FRAUD_AR : WU_FRAUD_EN}</p>`;
  });

  /** Names only a bank from the list: a typed bank code is no part of the question. */
  protected askFields(basic: BeneficiaryBasics) {
    // The later key wins over the bank in basic, even with undefined, as happens for a typed code.
    return this.service.getDynamicFields({ ...basic, bank: this.choices.chosen().bank });
  }

  protected pickFields(fields: DynamicFieldDescriptor[]): DynamicFieldDescriptor[] {
    // A field without an index counts as "", which OPTIONAL doesn't hold, so it is shown only if
    // required.
    return fields.filter(({ index = '', required }) => required || OPTIONAL.has(index));
  }
}
