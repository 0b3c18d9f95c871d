import type { Reader } from '../picker/list-sheet';

/** An entry of a list of values, as the back end delivers it. Entries may carry more than this. */
export type CodeDescItem = { code: string; desc: string; icon?: string };

export const readCodeDesc: Reader<CodeDescItem> = ({ code, desc, icon }) => ({
  text: desc,
  code,
  icon,
});
