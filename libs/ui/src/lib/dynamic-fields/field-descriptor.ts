import type { IconName } from '../icon/icons';
import type { CodeDescItem } from '../pay-list-modal/code-desc-item';

/** The types of field that the remittance back end names. */
export const FieldNames = {
  alphanumeric: 'ALPHANUMERIC',
  text: 'TEXT',
  date: 'DATE',
  number: 'NUMERIC',
  dropdown: 'DROPDOWN',
  'dropdown-text': 'DROPDOWN/TEXT',
} as const;

/** One field of a form as the remittance back end describes it. */
export type FieldDescriptor = {
  fieldStyle: string;
  fieldLabel: string;
  fieldName: string;
  icon?: IconName;
  mandatory?: boolean;
  minLength?: number;
  maxLength?: number;
  hasIcon?: boolean;
  lovs?: CodeDescItem[];
  hasDepend?: boolean;
  dependantLov?: string;
};
