import { Crc } from '@quorvin-mobile/utility';

type Known = ReadonlySet<string>;

const known = (ids: string): Known => new Set(ids.split(' '));
const OBJECTS = known('00 02 04 15 32 52 53 54 58 59 60 62 63');
/** The objects that hold others, with the ids of these. */
const TEMPLATES: Record<string, Known> = { 32: known('00 01 02 03'), 62: known('06 07 08') };

/** An ATM's code has all known objects once, so each has its place. */
const [LABEL, PURPOSE, CHECKSUM] = [17, 18, 19];

/** The terminal of the ATM that shows this code. Nothing for any other code, and for a damaged one. */
export function terminalOf(code: string, { CRCMaster: crc }: Crc): string | undefined {
  const values = valuesOf(code, OBJECTS);
  if (values.length <= CHECKSUM || values[PURPOSE] !== 'ATM') return undefined;
  crc.Calculate(code.slice(0, -4), 'ASCII');
  const sums = [crc.CRCFFFF(), crc.CRC16()].map((sum) => sum.toString(16).padStart(4, '0'));
  if (!sums.includes(values[CHECKSUM].toLowerCase())) return undefined;
  return values[LABEL].replace(/^0+/, '') || undefined;
}

/** Each object is an id and a length of two signs each, then the value. One without a length is the last. */
function valuesOf(text: string, ids: Known): string[] {
  const values: string[] = [];
  let rest = text;
  while (rest) {
    const id = rest.slice(0, 2);
    const length = parseInt(rest.slice(2, 4), 10);
    const hasLength = length >= 0;
    const value = hasLength ? rest.slice(4, 4 + length) : '';
    if (ids.has(id)) values.push(value);
    if (ids === OBJECTS && id in TEMPLATES) values.push(...valuesOf(value, TEMPLATES[id]));
    rest = hasLength ? rest.slice(4 + length) : '';
  }
  return values;
}
