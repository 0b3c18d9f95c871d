import type { IconName } from '../icon/icons';
import type { CodeDescItem } from '../pay-list-modal/code-desc-item';

/** The types of field that the back end names. */
export const FieldNames = {
  alphaNoDigits: 'alphaNoDigits',
  text: 'text',
  date: 'date',
  number: 'number',
  listOfValue: 'listOfValue',
  listOfValueWithOtherOption: 'listOfValueWithOtherOption',
  'dropdown-text': 'DROPDOWN/TEXT',
  enumeration: 'enumeration',
} as const;

/** One field of a form as the back end describes it. */
export type DynamicFieldDescriptor = {
  /** The key of the field's value. The back end leaves it out now and then, as it does with the label. */
  index?: string;
  /** One of `FieldNames`; a field of any other type is not shown. */
  type: string;
  label?: string;
  icon?: IconName;
  required?: boolean;
  minWidth?: number;
  maxWidth?: number;
  hasIcon?: boolean;
  lovList?: CodeDescItem[];
  allowedValues?: CodeDescItem[];
  lovs?: CodeDescItem[];
  /** A choice here decides which list the field named `dependantLov` offers. */
  hasDepend?: boolean;
  dependantLov?: string;
  fieldName?: string;
  value?: string | ChosenEntry;
};

/** An entry of a list; the customer's own words come with the entry "other". */
export type ChosenEntry = CodeDescItem & { textValue?: string };

/** What the customer has entered, by the `index` of the fields. */
export type DynamicValues = Record<string, string | ChosenEntry | undefined>;
