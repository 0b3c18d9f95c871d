import { Crc } from '@quorvin-mobile/utility';
import { SAMPLE_CODES } from '../../../environments/sample-codes';
import { terminalOf } from './atm-code';

const crc = new Crc();
const [ATM, SHOP, UNKNOWN, DAMAGED] = SAMPLE_CODES.map(({ text }) => text);

/** The code with a part replaced, and a checksum that holds. */
function changed(part: string, by: string, sum: 'CRC16' | 'CRCFFFF' = 'CRCFFFF'): string {
  expect(ATM).toContain(part);
  const unsigned = ATM.slice(0, -4).replace(part, by);
  crc.CRCMaster.Calculate(unsigned, 'ASCII');
  return unsigned + crc.CRCMaster[sum]().toString(16).padStart(4, '0');
}

it.each([
  { name: 'an ATM', code: ATM, terminal: '12345' },
  { name: 'an ATM that the bank may not know', code: UNKNOWN, terminal: '99999' },
  { name: 'the other checksum', code: changed('', '', 'CRC16'), terminal: '12345' },
  {
    name: 'letters in the label',
    code: changed('070800012345', '0708A0012345'),
    terminal: 'A0012345',
  },
  {
    name: 'an object that no ATM needs',
    code: changed('5204', '010212' + '5204'),
    terminal: '12345',
  },
  { name: 'a label of zeros', code: changed('070800012345', '070800000000') },
  { name: 'a shop', code: SHOP },
  { name: 'a wrong last sign', code: DAMAGED },
  { name: 'a purpose in small letters', code: changed('0803ATM', '0803atm') },
  { name: 'no amount', code: changed('540105', '') },
  { name: 'a second name', code: changed('5911QUORVIN ATM', '5901A5911QUORVIN ATM') },
  { name: 'a length that is none', code: changed('5802SA', '58xxSA') },
  { name: 'a cut code', code: ATM.slice(0, 40) },
  { name: 'four signs', code: '6304' },
  { name: 'no text', code: '' },
])('reads $name: $terminal', ({ code, terminal }) => {
  expect(terminalOf(code, crc)).toBe(terminal);
});
