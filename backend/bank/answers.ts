import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Switch } from './switches.ts';

/** What a request has come to; the body as text, because the records in it go on changing. */
export type Answer = { going?: Switch['do']; status: number; token?: string; body?: string };

const answers = new Map<string, Promise<Answer>>();

/**
 * Browsers repeat a request by themselves when a connection that they have used before closes
 * without an answer. Whatever carries a known id is answered like the first time, and done once.
 */
export async function answerOnce(
  request: FastifyRequest,
  reply: FastifyReply,
  work: () => Promise<Answer>,
): Promise<FastifyReply> {
  const id = request.headers['idempotency-key'];
  const name = [request.method, request.url, id].join(' ');
  const known = id ? answers.get(name) : undefined;
  const result = known ?? work();
  if (id) answers.set(name, result);

  const { going, status, token, body } = await result;
  const { socket } = request.raw;
  if (going === 'hang') return reply.hijack();
  if ((going === 'lose' && id) || (going === 'cut' && !known)) {
    socket.destroy();
    return reply.hijack();
  }
  if (going === 'lose') {
    // Without an id the browser's copy looks like a new request. An answer that has begun is never repeated.
    reply.hijack().raw.writeHead(200, { 'Content-Length': 2 });
    reply.raw.write('{', () => socket.destroy());
    return reply;
  }
  if (token) reply.header('Authorization', token);
  return reply.code(status).type('application/json').send(body);
}
