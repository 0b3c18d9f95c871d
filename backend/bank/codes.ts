import { randomUUID } from 'node:crypto';
import { CODES, Refusal } from './reply.ts';

/** Every one-time code of the local bank. */
const CODE = '1234';

type Sent = { purpose: string; data: unknown; used: boolean };
const sent = new Map<string, Sent>();

/** "Sends" a code by SMS and answers its reference. `data` is what the confirmation needs. */
export function sendCode<T>(purpose: string, data: T): string {
  const reference = randomUUID();
  sent.set(reference, { purpose, data, used: false });
  return reference;
}

/** What was prepared under the reference, once; a wrong code leaves it open. */
export function takeCode<T>(
  purpose: string,
  reference: unknown,
  code: unknown,
  expected = CODE,
): T {
  const found = typeof reference === 'string' ? sent.get(reference) : undefined;
  if (!found || found.purpose !== purpose) throw new Refusal(CODES.invalidData);
  if (found.used) throw new Refusal(CODES.usedCode);
  if (code !== expected) throw new Refusal(CODES.wrongCode);
  found.used = true;
  return found.data as T;
}
