import { JSEncrypt } from 'jsencrypt';
import { environment } from '../../../environments/environment';

/**
 * The Base64 text of the encrypted prefix and value, or false when there is no usable key or the
 * text is too long for it. Import this file only when something is to be encrypted: it is large.
 */
export function encryptSync(plainText: string, prefix = '', publicKey = ''): string | false {
  const key = publicKey || environment.PUBLIC_KEY;
  if (!key) return false;
  const cipher = new JSEncrypt();
  cipher.setPublicKey(key);
  return cipher.encrypt(prefix + plainText.trim());
}
