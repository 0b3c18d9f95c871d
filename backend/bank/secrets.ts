import { constants, generateKeyPairSync, privateDecrypt, randomBytes } from 'node:crypto';
import { CODES, Refusal } from './reply.ts';

const keys = generateKeyPairSync('rsa', { modulusLength: 2048 });

/** The public key as the application receives it: Base64 of the key structure, without marker lines. */
export const PUBLIC_KEY = keys.publicKey.export({ type: 'spki', format: 'der' }).toString('base64');

export const newPrefix = (): string => randomBytes(6).toString('hex');

/** The value that a client has encrypted behind the prefix of its last prepare-login. */
export function decrypt(value: unknown, prefix: string): string {
  if (typeof value !== 'string') throw new Refusal(CODES.invalidData);
  const padding = constants.RSA_PKCS1_PADDING;
  let text = '';
  try {
    const bytes = Buffer.from(value, 'base64');
    text = privateDecrypt({ key: keys.privateKey, padding }, bytes).toString('utf8');
  } catch {
    throw new Refusal(CODES.invalidData);
  }
  if (!prefix || !text.startsWith(prefix)) throw new Refusal(CODES.invalidData);
  return text.slice(prefix.length);
}
