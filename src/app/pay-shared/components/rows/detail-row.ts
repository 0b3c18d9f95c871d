import { IconName } from '@quorvin-mobile/ui';
import { Amount, formatAmount, RefusalTexts, STATUSCODE } from '@quorvin-mobile/utility';

export const RIYAL = 'Home.limits.currency-full';

type Value = Amount | null | undefined;

/** One line of a confirmation, a receipt or a past transaction. */
export type DetailRow = {
  /** A text, or a key of the text tables; so are `currency` and `mark`. */
  label: string;
  /** Without one there is no row. A list is a name and its number: what is missing is left out. */
  value: Value | Value[];
  /**
   * "amount" has two decimals and a currency, "number" stands as it is, "code" can be copied, "long"
   * has a line to itself, "key" is a key of the text tables. Anything else is a short text.
   */
  look?: 'amount' | 'number' | 'code' | 'long' | 'key';
  /** After the value. An amount without it is in riyals. */
  currency?: string;
  /** Beside the label: "(An invitation will be sent)". */
  mark?: string;
  /** Before the value. */
  icon?: IconName;
  /** The colour of a state. */
  tone?: 'success' | 'error' | 'soft';
  /** What the screen is about, such as amount and reference. A receipt shows it large, at its top. */
  isMain?: boolean;
  /** What the value is made of. A tap on the row shows it. */
  parts?: DetailRow[];
};

/** When it was done, as the service has written it down. */
export const timeRow = (time: DetailRow['value']): DetailRow => ({
  label: 'Home.latest-trx.date-time',
  value: time,
  look: 'number',
});

/** "unconfirmed" is what nobody knows the end of. */
export type Outcome = 'success' | 'failure' | 'unconfirmed';

export type Status = {
  outcome: Outcome;
  /** A text, or a key of the text tables. */
  text?: string;
  /** The bank's code of a failure, in place of a text. */
  code?: string;
};

/** One person or bill, or what belongs together under a title. */
export type DetailBlock = { title?: string; rows: DetailRow[]; status?: Status };

/** What each outcome looks like, and its word. */
export const OUTCOMES = {
  success: { icon: 'success', tone: 'success', word: 'Sdad.I000000' },
  failure: { icon: 'error', tone: 'error', word: 'Sdad.failure' },
  unconfirmed: { icon: 'warning', tone: 'soft', word: 'Sdad.unconfirmed' },
} as const;

/** By the bank's code for one person or bill. `done` is the text of a success. */
export function statusOf(code: string | null | undefined, done: string): Status {
  if (!code) return { outcome: 'unconfirmed' };
  return code === STATUSCODE.SUCCESS
    ? { outcome: 'success', text: done }
    : { outcome: 'failure', code };
}

/** The outcome in one word, for shared texts. */
export const outcomeRow = ({ outcome }: Status): DetailRow => ({
  label: 'TRX_STATUS',
  value: OUTCOMES[outcome].word,
  look: 'key',
});

/** A text, or a key of the text tables. */
export const textOf = ({ outcome, text, code }: Status, refusals: RefusalTexts): string =>
  text ?? (code ? refusals.textOf(code) : OUTCOMES[outcome].word);

/** Those values that there are. Shared texts write amounts in their own way. */
export function valuesOf(
  { value, look }: Pick<DetailRow, 'value' | 'look'>,
  writeAmount: (amount: Value) => string = formatAmount,
): string[] {
  return [value]
    .flat()
    .map((one) => (look === 'amount' ? writeAmount : String)(one ?? '').trim())
    .filter(Boolean);
}
