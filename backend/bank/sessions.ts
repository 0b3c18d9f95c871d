import { randomUUID } from 'node:crypto';
import type { Customer } from './customer.ts';
import { decrypt, newPrefix } from './secrets.ts';

/** From a prepare-login on; belongs to nobody until a login succeeds. */
export type Session = {
  transactionId: string;
  prefix: string;
  customer?: Customer;
  /** The value that the client has encrypted. */
  open(value: unknown): string;
};

const byToken = new Map<string, Session>();

export function startSession(): Session {
  const prefix = newPrefix();
  return { transactionId: randomUUID(), prefix, open: (value) => decrypt(value, prefix) };
}

/** Every successful answer carries a new token; requests under way still carry an older one. */
export function newToken(session: Session): string {
  const token = randomUUID();
  byToken.set(token, session);
  return token;
}

export const findSession = (token?: string): Session | undefined => byToken.get(token ?? '');

export function endSession(session: Session): void {
  for (const [token, owner] of byToken) if (owner === session) byToken.delete(token);
}
