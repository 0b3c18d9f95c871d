import { randomUUID } from 'node:crypto';
import type { Customer } from './customer.ts';
import { CODES, Refusal } from './reply.ts';
import { decrypt, newPrefix } from './secrets.ts';

/** From a prepare-login on; belongs to nobody until a login succeeds. */
export type Session = {
  transactionId: string;
  prefix: string;
  customer?: Customer;
  /** Who has confirmed a sign-in code and may register. */
  member?: Customer;
  /** Refuses a body that belongs to another transaction: its secrets have another key. */
  check(body: Record<string, unknown>): void;
  /** The value that the client has encrypted. */
  open(value: unknown): string;
};

const byToken = new Map<string, Session>();

export function startSession(): Session {
  const prefix = newPrefix();
  const transactionId = randomUUID();
  return {
    transactionId,
    prefix,
    check: ({ authentication }) => {
      const named = authentication as { transactionId?: unknown } | undefined;
      if (named?.transactionId !== transactionId) throw new Refusal(CODES.invalidData);
    },
    open: (value) => decrypt(value, prefix),
  };
}

/** Every successful answer carries a new token; requests under way still carry an older one. */
export function newToken(session: Session): string {
  const token = randomUUID();
  byToken.set(token, session);
  return token;
}

export const findSession = (token?: string): Session | undefined => byToken.get(token ?? '');

/** The answer still carries a token, but nobody is logged in with it. */
export function endSession(session: Session): void {
  delete session.customer;
  for (const [token, owner] of byToken) if (owner === session) byToken.delete(token);
}
