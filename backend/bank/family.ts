import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Customer } from './customer.ts';
import type { Reply } from './reply.ts';
import type { Session } from './sessions.ts';
import type { Language } from './words.ts';

export type Call = {
  session: Session;
  /** Who is logged in. */
  customer: Customer;
  body: Record<string, unknown>;
  /** The variable segments of the path, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  language: Language;
};

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/**
 * `needs` says who may call: "nobody" (no session yet), "session" (a prepare-login has happened) or
 * "login", the default. A segment `:walletNumber` must name the wallet that is logged in.
 */
export type Service = {
  method: Method;
  path: string;
  needs?: 'nobody' | 'session' | 'login';
  answer: (call: Call) => Reply | Promise<Reply>;
};

/** The services of one family of paths; each file in `families/` exports one as its default. */
export type Family = Service[];

/** Pages that are not the wallet back end: the web gateway and the card gateway. */
export type Page = {
  method: Method;
  path: string;
  answer: (request: FastifyRequest, reply: FastifyReply) => unknown;
};
