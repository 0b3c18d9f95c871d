import { Base64 } from './base64';
import { getDecryptedValue, getEncryptedValue } from './cipher';
import { decryptForm, encrypt } from './form-fields';

const key = (...fields: (string | number)[]): string => Base64.encode(`[${fields.join(', ')}]`);
const KEY = key('true', 5, 67591, ';', 'V1-');
const BACK = key('true', 26829, 67591, ';', 'V1-');
const OFF = key('false', 5, 67591, ';', 'V1-');

it('enciphers a value as the back end reads it', () => {
  expect(getEncryptedValue('aB3', KEY)).toBe('VjEtMzg4ODk7NjUyODs0MDc4Nw==');
  expect(getEncryptedValue('aB3', OFF)).toBe('aB3');
  expect(getEncryptedValue('  ', KEY)).toBe('  ');
});

it.each([
  ['no record', ''],
  ['no Base64 text', 'key'],
  ['no list', Base64.encode('false')],
  ['too few fields', key('false', 5, 67591, ';')],
  ['a word as its exponent', key('true', 'five', 67591, ';', 'V1-')],
  ['no exponent', key('true', '', 67591, ';', 'V1-')],
])('never lets a value through with %s', (_, record) => {
  expect(getEncryptedValue('Riyadh-24', record)).toBe('');
  expect(getDecryptedValue('Riyadh-24', record)).toBe('');
});

it.each([';', '::'])('reads back what it has made with the separator %s', (separator) => {
  const [there, back] = [5, 26829].map((exponent) =>
    key('true', exponent, 67591, separator, 'V1-'),
  );
  for (const text of ['Riyadh-24', 'ر', 'كلمة 😀'])
    expect(getDecryptedValue(getEncryptedValue(text, there), back)).toBe(text);
  const ended = Base64.encode(`V1-38889${separator}`);
  expect(getDecryptedValue(ended, back)).toBe('a');
  expect(getDecryptedValue(Base64.encode('V2-1'), back)).toBe(Base64.encode('V2-1'));
});

it('changes the secrets of a form alone, and empties what it cannot change', () => {
  document.body.innerHTML = `
    <form id="login">
      <input id="name" value="reem" />
      <input type="PASSWORD" value="a" />
      <span class="encoded-pin">${getEncryptedValue('<b>', KEY)}</span>
    </form>`;
  const [name, password] = document.querySelectorAll('input');
  const pin = document.querySelector('span')!;
  expect(encrypt('login', KEY)).toBe(true);
  expect([name.value, password.value]).toEqual(['reem', getEncryptedValue('a', KEY)]);
  expect(decryptForm('login', BACK)).toBe(true);
  expect([name.value, password.value, pin.textContent]).toEqual(['reem', 'a', '<b>']);
  vi.spyOn(console, 'debug').mockReturnValue();
  expect(encrypt('login', '')).toBe(false);
  expect([name.value, password.value]).toEqual(['reem', '']);
  expect(encrypt('nowhere', KEY)).toBe(true);
  document.body.innerHTML = '';
});
