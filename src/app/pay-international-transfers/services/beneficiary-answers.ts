import {
  ChosenEntry,
  choicesOf,
  DynamicFieldDescriptor,
  DynamicValues,
  FieldNames,
  OTHER,
} from '@quorvin-mobile/ui';
import {
  NewBeneficiary,
  NewBeneficiaryRequest,
  StoredAnswer,
  ToldAnswer,
} from './foreign-beneficiary';

/** A text key. */
export const OTHER_WORD = 'Update_User_Info.Income_Source.Other';

/** Lists that take the customer's own words offer them at their end. The descriptions stay as they came. */
export const withOther = (
  fields: DynamicFieldDescriptor[],
  desc: string,
): DynamicFieldDescriptor[] =>
  fields.map((field) =>
    field.type === FieldNames.listOfValueWithOtherOption && field.lovList
      ? { ...field, lovList: [...field.lovList, { code: OTHER, desc }] }
      : field,
  );

/** As the bank takes it. The direct network decides by the bank how the money is paid out. */
export function requestOf({
  network,
  basicData,
  dynamicData,
}: NewBeneficiary): NewBeneficiaryRequest {
  const { bank, country, currency, remitanceType, shortName } = basicData;
  const isWu = network === 'western-union';
  const correspondingBankCode = (!isWu && bank?.correspondantBank) || '';
  const dynamicFields = dynamicData.map(({ index = '', value = '' }) => ({
    index,
    value: writeAnswer(value),
  }));
  return {
    ...(isWu && { beneficiaryType: 'westernUnion' }),
    nickname: shortName,
    currency: currency.code,
    countryCode: country.code,
    remittanceType: isWu ? remitanceType.code : bank?.actualRemittanceType,
    ...(bank?.code && { beneficiaryBankDetail: { bankCode: bank.code, correspondingBankCode } }),
    dynamicFields,
    ...(!isWu && { fullName: dynamicFields.find(({ index }) => index === 'BENEF.NAME')?.value }),
  };
}

/** What the customer has added, then all that the bank knew before. Only what it still wants has a label. */
export function completeAnswers(
  added: DynamicValues,
  known: StoredAnswer[],
  rules: DynamicFieldDescriptor[],
): ToldAnswer[] {
  const ruleOf = (wanted: string) => rules.find(({ index }) => index === wanted);
  const answers = [
    ...Object.entries(added).map(([index, value = '']) => ({
      index,
      value: writeAnswer(value),
      textVal: typeof value === 'string' ? undefined : (value.textValue ?? value.desc),
    })),
    ...known.map((answer) => {
      const choices = choicesOf(ruleOf(answer.index) ?? { type: '' });
      return { ...answer, textVal: choices?.find(({ code }) => code === answer.value)?.desc };
    }),
  ];
  return answers.map((answer) => {
    const rule = ruleOf(answer.index);
    return { ...answer, label: rule?.required ? rule.label : undefined };
  });
}

const writeAnswer = (value: string | ChosenEntry): string =>
  typeof value === 'string' ? value : (value.textValue ?? value.code);
