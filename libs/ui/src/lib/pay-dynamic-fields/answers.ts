import { fits, passes, ruleOf, styleNamed } from '../components/qo-input/field-rules';
import type { CodeDescItem } from '../pay-list-modal/code-desc-item';
import { ChosenEntry, DynamicFieldDescriptor, DynamicValues, FieldNames } from './field-descriptor';

/** The code of the entry in whose place customers write their own words. */
export const OTHER = 'other';
const SHOWN = new Set<string>(Object.values(FieldNames));

export const answerKey = ({ index }: DynamicFieldDescriptor): string => String(index);

/** What the customer has entered into one of the fields. */
export const answerOf = (
  field: DynamicFieldDescriptor,
  values: DynamicValues,
): string | ChosenEntry | undefined => values[answerKey(field)];

/** Whether a screen may go on with what a field holds: never with what the field shows as wrong. */
export function isAnswered(field: DynamicFieldDescriptor, values: DynamicValues): boolean {
  const { index = '', required, type } = field;
  const answer = answerOf(field, values);
  if (typeof answer === 'object')
    return isOther(field, answer) ? hasOwnWords(field, answer) : !!answer.code;
  // What no control shows can't be asked for: the bank decides whether it does without.
  if (!answer) return !required || !SHOWN.has(type);
  if (type === FieldNames.date) return true;
  const lengths = lengthsOf(field);
  return fits(answer, lengths) && passes(ruleOf(styleNamed(type), index), answer, lengths);
}

/**
 * For a new description of the same form: a text stays where it is right, since a field tells only of
 * what was typed into it; a choice where it is still offered and no other list hangs on it.
 */
export function keepAnswers(
  fields: DynamicFieldDescriptor[],
  values: DynamicValues,
): DynamicValues {
  const kept = fields.map((field) => {
    const answer = answerOf(field, values);
    const list = choicesOf(field);
    const choice = field.hasDepend
      ? undefined
      : list?.find(({ code }) => typeof answer === 'object' && code === answer.code);
    const isText = typeof answer === 'string' && !list?.length && isAnswered(field, values);
    return [answerKey(field), isText ? answer : choice];
  });
  return Object.fromEntries(kept.filter(([, answer]) => answer)) as DynamicValues;
}

export const choicesOf = ({
  allowedValues,
  lovList,
  lovs,
}: DynamicFieldDescriptor): CodeDescItem[] | undefined => lovList ?? allowedValues ?? lovs;

export const isOther = ({ type }: DynamicFieldDescriptor, answer?: ChosenEntry): boolean =>
  type === FieldNames.listOfValueWithOtherOption && answer?.code === OTHER;

export const hasOwnWords = (field: DynamicFieldDescriptor, answer?: ChosenEntry): boolean =>
  !!answer?.textValue?.trim() && fits(answer.textValue, lengthsOf(field));

const lengthsOf = ({ maxWidth = 500, minWidth = 0 }: DynamicFieldDescriptor) => ({
  minLength: minWidth,
  maxLength: maxWidth,
});
