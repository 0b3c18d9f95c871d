import { TranslateService } from '@ngx-translate/core';
import { DetailRow, RIYAL, valuesOf } from '../rows/detail-row';

/** What a receipt hands on as plain text, a line each. What has no value is left out. */
export type SharedText =
  /** One text of the tables, with its `{{…}}`. */
  | { text: string; values: Record<string, DetailRow['value']> }
  /** Text keys and rows: one block, or a head and a block for each person. Amounts stand as they came. */
  | { blocks: (string | DetailRow)[][]; isSpaced?: boolean };

const MISSING = '\0';
const BETWEEN_BLOCKS = 'ـ'.repeat(26);

export function sharedText(shared: SharedText, translate: TranslateService): string {
  const textOf = (key: string, values?: object): string => translate.instant(key, values) as string;

  if ('text' in shared) {
    const values = Object.entries(shared.values).map(([name, value]) => [
      name,
      valuesOf({ value }, String).join(' - ') || MISSING,
    ]);
    const lines = textOf(shared.text, Object.fromEntries(values) as object).split('\n');
    return lines.filter((line) => !line.includes(MISSING)).join('\n');
  }

  const lineOf = (line: string | DetailRow): string => {
    if (typeof line === 'string') return textOf(line);
    const { label, look, currency = look === 'amount' ? RIYAL : '' } = line;
    const parts = valuesOf(line, String);
    const value = parts.map((part) => (look === 'key' ? textOf(part) : part)).join(' - ');
    return value && `${textOf(label)}: ${value}${currency && ` ${textOf(currency)}`}`;
  };
  const blocks = shared.blocks.map((lines) => lines.map(lineOf).filter(Boolean));
  if (shared.isSpaced) return blocks.map((lines) => `${lines.join('\n      \n')}\n     `).join('');
  return blocks
    .flatMap((lines) => (blocks.length > 1 ? [...lines, BETWEEN_BLOCKS] : lines))
    .map((line) => `${line}\n`)
    .join('');
}
