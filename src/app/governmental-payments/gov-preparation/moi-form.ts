import type { AskedList, CodeDescItem } from '@quorvin-mobile/ui';
import { MoiFieldDescriptor, MoiFieldValue, PayOrRefund } from '../services/moi-records';

/** A field on the form. A list holds the picked item, everything else a text. */
export type MoiField = MoiFieldDescriptor & {
  valueChecked: string | CodeDescItem;
  /** How far the list below the latest choice has come. */
  asked?: AskedList;
  /** The bank has answered that there is nothing to choose. */
  isEmpty?: boolean;
};

const IDENTITY_TAGS = ['BeneficiaryId.OfficialId', 'Beneficiary.OfficialId'];

/** The fields for a payment, or those for a refund, all of them empty. */
export const emptyForm = (fields: MoiFieldDescriptor[], mode: PayOrRefund): MoiField[] =>
  fields
    .filter(({ requiredInPaymentOrRefund: of }) => of === mode || of === 'both')
    .map((field) => ({ ...field, valueChecked: '' }));

export const takesIdentity = ({ integrationTagName }: MoiField): boolean =>
  IDENTITY_TAGS.includes(integrationTagName);

/** A field that can't get a value holds nobody back: the bank decides. */
export const isComplete = (fields: MoiField[]): boolean =>
  fields.length > 0 &&
  fields.every(
    (field) => field.required !== true || !!field.valueChecked || !canBeFilled(field, fields),
  );

/** A list without items may still get them from the choice that it hangs on, unless the bank has none there. */
function canBeFilled(field: MoiField, fields: MoiField[]): boolean {
  const { type, lovList, parentIndex } = field;
  if (type !== 'listOfValue') return type === 'number' || type === 'text';
  const above = new Set<MoiField | undefined>([field]);
  for (const one of above) above.add(fieldNamed(one?.parentIndex, fields));
  if ([...above].some((one) => one?.isEmpty)) return false;
  return !!lovList || !!fieldNamed(parentIndex, fields);
}

const fieldNamed = (name: string | undefined, fields: MoiField[]): MoiField | undefined =>
  fields.find(({ integrationTagName }) => integrationTagName === name);

/** The field in which something has to be chosen before this one offers anything. */
export function awaitedBy(field: MoiField, fields: MoiField[]): MoiField | undefined {
  const above = fieldNamed(field.parentIndex, fields);
  const canBeChosen = above && !above.valueChecked && !above.isEmpty;
  return canBeChosen && !field.lovList?.length ? above : undefined;
}

/** The fields that hang on the choice in another one. */
export const childrenOf = (fields: MoiField[], parent: string): MoiField[] =>
  fields.filter(({ parentIndex }) => parentIndex === parent);

/** A choice empties all that hangs on it, directly or through another field, also in a circle. */
export function afterPick(fields: MoiField[], picked: string, item: CodeDescItem): MoiField[] {
  const seen = new Set([picked]);
  for (const tag of seen)
    for (const child of childrenOf(fields, tag)) seen.add(child.integrationTagName);
  return fields.map((field) => {
    if (field.integrationTagName === picked) return { ...field, valueChecked: item };
    if (!seen.has(field.integrationTagName)) return field;
    return { ...field, valueChecked: '', lovList: [], isEmpty: false, asked: undefined };
  });
}

/** As the bank takes them: a list without a choice has no value at all. */
export const enteredValues = (fields: MoiField[]): MoiFieldValue[] =>
  fields.map(({ label, integrationTagName, lOVType, valueChecked }) => ({
    label,
    index: integrationTagName,
    ...(typeof valueChecked === 'object'
      ? { value: valueChecked.code, description: valueChecked.desc }
      : (valueChecked || !lOVType) && { value: valueChecked, description: valueChecked }),
    isFormValid: 'false',
  }));
