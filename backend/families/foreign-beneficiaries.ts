import { COUNTRIES, CURRENCIES, WU_PAYOUTS } from '../bank/abroad.ts';
import type { Call, Family } from '../bank/family.ts';
import { ok } from '../bank/reply.ts';
import { beneficiariesOf, beneficiaryOf, type Beneficiary } from './beneficiaries.ts';

const PATH = 'transfer-management/v1/quorvin-pay/beneficiaries';

const family: Family = [
  ...(['wu', 'quorvin-express'] as const).map((kind) => ({
    method: 'GET' as const,
    path: `${PATH}/${kind}`,
    answer: ({ customer, language }: Call) =>
      ok({ beneficiaries: beneficiariesOf(customer, kind).map((one) => describe(one, language)) }),
  })),
  {
    method: 'GET',
    path: `${PATH}/:code`,
    answer: ({ customer, params, language }) =>
      ok(describe(beneficiaryOf(customer, params['code']), language)),
  },
];

/** With the words for its codes. The direct network describes its payouts in English alone. */
function describe(saved: Beneficiary, language: Call['language']): Beneficiary {
  const { countryCode = '', currency = '', remittanceType = '' } = saved;
  return {
    ...saved,
    countryDesc: COUNTRIES[countryCode]?.[language],
    currencyDesc: CURRENCIES[currency]?.[language],
    remittanceTypeDesc: WU_PAYOUTS[remittanceType]?.[language] ?? remittanceType,
  };
}

export default family;
