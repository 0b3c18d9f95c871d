import { readdir, readFile, stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { answerOnce, type Answer } from './bank/answers.ts';
import { clearSwitches, setSwitch, takeSwitch, type Switch } from './bank/switches.ts';
import { freshCustomer, type State } from './bank/customers.ts';
import type { Customer } from './bank/customer.ts';
import type { Call, Family, Page, Service } from './bank/family.ts';
import { CODES, Refusal } from './bank/reply.ts';
import { findSession, newToken, startSession } from './bank/sessions.ts';

const BASE = '/quorvinpay/';
const FAMILIES = new URL('./families/', import.meta.url);

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.gif': 'image/gif',
};

/** The bank's side, played locally. With `site` it also hands out the built application. */
export async function createBank(site?: string): Promise<FastifyInstance> {
  const server = fastify({ bodyLimit: 10 * 1024 * 1024, forceCloseConnections: true });
  // The application names the type also when it sends no body.
  server.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    async (_request: FastifyRequest, body: string) => (body ? JSON.parse(body) : undefined),
  );
  server.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, body, done) => done(null, Object.fromEntries(new URLSearchParams(body as string))),
  );
  for (const file of (await readdir(FAMILIES)).filter((name) => name.endsWith('.ts')).sort()) {
    const { default: family, pages } = (await import(new URL(file, FAMILIES).href)) as {
      default: Family;
      pages?: Page[];
    };
    for (const service of family) offer(server, service);
    for (const { method, path, answer } of pages ?? [])
      server.route({ method, url: path, handler: answer });
  }
  offerControls(server);
  if (site) serveSite(server, site);
  return server;
}

function offer(server: FastifyInstance, service: Service): void {
  server.route({
    method: service.method,
    url: BASE + service.path,
    handler: (request, reply) => answerOnce(request, reply, () => work(service, request)),
  });
}

async function work(service: Service, request: FastifyRequest): Promise<Answer> {
  const params = request.params as Record<string, string>;
  const held = findSession(request.headers.authorization);
  const person = held?.customer ?? held?.member;
  const found = takeSwitch(request.url.slice(BASE.length), person?.walletNumber);
  const going = found?.do;
  if (going === 'slow') await new Promise((later) => setTimeout(later, found?.delay ?? 1000));
  if (going === 'hang' || going === 'fail') {
    const status = found?.status ?? 500;
    return { going, status, body: JSON.stringify({ status, error: 'No answer of the bank' }) };
  }
  try {
    if (going === 'code') throw new Refusal(found!.code!, found!.type, found!.status);
    const needs = service.needs ?? 'login';
    const session = needs === 'nobody' ? startSession() : held;
    const stranger =
      params['walletNumber'] &&
      needs === 'login' &&
      params['walletNumber'] !== session?.customer?.walletNumber;
    if (!session || (needs === 'login' && !session.customer) || stranger) return { status: 403 };
    const call = {
      session,
      customer: session.customer,
      body: (request.body ?? {}) as Record<string, unknown>,
      params,
      query: request.query as Record<string, string>,
      language: request.headers['accept-language'] === 'en' ? 'en' : 'ar',
    } as Call;
    const result = await service.answer(call);
    const token = result.status.code === 'I000000' ? newToken(session) : undefined;
    return { going, status: 200, token, body: JSON.stringify(result) };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { going, status: error.httpStatus, body: JSON.stringify(error.reply) };
  }
}

/** For tests and for trying out by hand: fresh customers, and requests that go wrong. */
function offerControls(server: FastifyInstance): void {
  server.post('/local/customers', (request) => {
    const { state, ...wishes } = (request.body ?? {}) as { state?: State } & Partial<Customer>;
    const { shelves: _, ...customer } = freshCustomer(state, wishes);
    return customer;
  });
  server.post('/local/switches', (request) => {
    setSwitch(request.body as Switch);
    return { set: true };
  });
  server.delete('/local/switches', () => {
    clearSwitches();
    return { set: false };
  });
}

function serveSite(server: FastifyInstance, site: string): void {
  server.setNotFoundHandler(async (request, reply) => {
    const path = normalize(decodeURIComponent(request.url.split('?')[0]));
    if (path.startsWith(BASE)) return reply.code(404).send(new Refusal(CODES.unknownRequest).reply);
    const wanted = join(site, path);
    const isFile = await stat(wanted).then(
      (found) => found.isFile(),
      () => false,
    );
    if (!isFile && extname(path)) return reply.code(404).send();
    const file = isFile ? wanted : join(site, 'index.html');
    return reply
      .type(TYPES[extname(file)] ?? 'application/octet-stream')
      .send(await readFile(file));
  });
}

if (import.meta.main) {
  const port = Number(process.env['BANK_PORT'] ?? 4300);
  const server = await createBank(process.env['SITE']);
  await server.listen({ port, host: '127.0.0.1' });
  console.log(`The local bank answers at http://localhost:${port}${BASE}`);
}
