import { randomUUID } from 'node:crypto';
import type { Customer } from './customer.ts';
import { CODES, Refusal } from './reply.ts';

/** Every one-time code of the local bank. */
const CODE = '1234';

type Sent = { purpose: string; customer: Customer; data: unknown; state: 'open' | 'old' | 'used' };
const sent = new Map<string, Sent>();

/**
 * "Sends" a code by SMS and answers its reference. `data` is what the confirmation needs. Only the
 * last code of a customer's flow counts.
 */
export function sendCode(purpose: string, customer: Customer, data?: unknown): string {
  for (const earlier of sent.values())
    if (earlier.customer === customer && earlier.purpose === purpose && earlier.state === 'open')
      earlier.state = 'old';
  const reference = randomUUID();
  sent.set(reference, { purpose, customer, data, state: 'open' });
  return reference;
}

/**
 * What was prepared for the customer under the reference, once; a wrong code leaves it open.
 * Whoever signs in is not known yet.
 */
export function takeCode<T>(
  purpose: string,
  customer: Customer | undefined,
  reference: unknown,
  code: unknown,
  expected = CODE,
): T {
  const found = typeof reference === 'string' ? sent.get(reference) : undefined;
  if (found?.purpose !== purpose || (customer && found.customer !== customer))
    throw new Refusal(CODES.invalidData);
  if (found.state === 'used') throw new Refusal(CODES.usedCode);
  if (found.state === 'old' || code !== expected) throw new Refusal(CODES.wrongCode);
  found.state = 'used';
  return found.data as T;
}
