import { getDecryptedValue, getEncryptedValue } from './cipher';
import { Utils_getElementById, Utils_log } from './page-utilities';

/** An element or its id. */
type Target = HTMLElement | string;
type Change = typeof getEncryptedValue;

const PASSWORDS = 'input[type="password" i]';

/** Every operation answers false after an error; what it could not change is empty then. */
function changeField(target: Target, record: string, change: Change): boolean {
  const field = target && Utils_getElementById(target);
  if (!field) return true;
  const member = 'value' in field ? 'value' : 'textContent';
  const texts = field as unknown as Record<typeof member, string>;
  const text = texts[member];
  texts[member] = change(text, record);
  if (!text || texts[member]) return true;
  Utils_log(new Error(`Field "${field.id}" could not be changed`));
  return false;
}

/** Without such an element, all fields of the page. */
function changeForm(
  target: Target,
  wanted: string,
  changeOne: (field: HTMLElement) => boolean,
): boolean {
  const form = (target && Utils_getElementById(target)) || document;
  return [...form.querySelectorAll<HTMLElement>(wanted)].map(changeOne).every(Boolean);
}

export function encrypt(target: Target, record: string): boolean {
  const element = Utils_getElementById(target);
  const isField = !element || element instanceof HTMLInputElement;
  return isField ? encryptField(target, record) : encryptForm(target, record);
}

export function encryptField(target: Target, record: string): boolean {
  return changeField(target, record, getEncryptedValue);
}

export function encryptForm(target: Target, record: string): boolean {
  return changeForm(target, PASSWORDS, (field) => encrypt(field, record));
}

export function decrypt(target: Target, record: string): boolean {
  const isForm = Utils_getElementById(target) instanceof HTMLFormElement;
  return isForm ? decryptForm(target, record) : decryptField(target, record);
}

export function decryptField(target: Target, record: string): boolean {
  return changeField(target, record, getDecryptedValue);
}

export function decryptForm(target: Target, record: string): boolean {
  return changeForm(target, `${PASSWORDS}, .encoded-pin`, (field) => decrypt(field, record));
}
