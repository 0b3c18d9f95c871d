import { Base64 } from './base64';

type Key = { exponent: bigint; modulus: bigint; separator: string; prefix: string };

/** Throws for whatever is no whole number: `BigInt` takes an empty text for 0. */
function whole(digits: string): bigint {
  if (!/^\d+$/.test(digits)) throw new Error('Not a whole number');
  return BigInt(digits);
}

/**
 * The list behind the Base64 text: enabled, exponent, modulus, separator, prefix. Nothing when it is
 * switched off. An unreadable record throws: it must not pass for one that is switched off.
 */
function readKey(record: string | null | undefined): Key | undefined {
  const [, list = ''] = /^\s*\[(.*)\]\s*$/s.exec(Base64.decode(record ?? '')) ?? [];
  const fields = list.split(',').map((field) => field.trim());
  const [enabled, exponent, modulus, separator, prefix] = fields;
  if (fields.length !== 5) throw new Error('Not a key record');
  if (enabled !== 'true') return undefined;
  if (!separator) throw new Error('No separator');
  return { exponent: whole(exponent), modulus: whole(modulus), separator, prefix };
}

function power(base: bigint, { exponent, modulus }: Key): bigint {
  let result = 1n % modulus;
  let factor = base % modulus;
  for (let left = exponent; left > 0n; left >>= 1n) {
    if (left & 1n) result = (result * factor) % modulus;
    factor = (factor * factor) % modulus;
  }
  return result;
}

/** What the key makes of the value; the empty text when anything fails, so that no secret leaves in the clear. */
function withKey(
  value: string,
  record: string | null | undefined,
  change: (key: Key) => string,
): string {
  if (!value?.trim()) return value;
  try {
    const key = readKey(record);
    return key ? change(key) : value;
  } catch {
    return '';
  }
}

/** Each character becomes a number by itself: the back end reads it so. */
export function getEncryptedValue(value: string, record: string | null | undefined): string {
  return withKey(value, record, (key) => {
    const numbers = value
      .split('')
      .map((unit) => power(BigInt(unit.charCodeAt(0)), key) + key.separator);
    return Base64.encode((key.prefix + numbers.join('')).slice(0, -1));
  });
}

export function getDecryptedValue(value: string, record: string | null | undefined): string {
  return withKey(value, record, (key) => {
    const { prefix, separator } = key;
    const text = Base64.decode(value);
    if (!text.startsWith(prefix)) return value;
    // The last character of the last separator is left out when a value is enciphered.
    const end = text.endsWith(separator) ? '' : separator.slice(-1);
    const pieces = (text + end).slice(prefix.length).split(separator).slice(0, -1);
    return pieces.map((piece) => String.fromCharCode(Number(power(whole(piece), key)))).join('');
  });
}
