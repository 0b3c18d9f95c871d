import type { Reader } from '../picker/list-sheet';

/** An entry of a picker's list: the text to show and the code that it stands for. */
export type TextValueItem = { text: string; value: string; icon?: string };

export const readTextValue: Reader<TextValueItem> = ({ text, value, icon }) => ({
  text,
  code: value,
  icon,
});
