import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { CodeScanner } from '@quorvin-mobile/utility';
import { Subject } from 'rxjs';
import { SAMPLE_CODES } from '../../environments/sample-codes';
import { eventually } from '../../../libs/utility/src/lib/testing/frame';
import {
  address,
  answer,
  page,
  requestTo,
  startFeature,
  SUCCESS,
  type,
} from '../pay-shared/testing/feature';
import ATMServicesModule from './atm-services.module';

const WALLET = 'cards-management/v1/9660000001/';
const WITHDRAW = WALLET + 'atm/withdraw';
const START = '/atm-services/cash-withdrawal';

let navigate: (url: string) => Promise<unknown>;
let codes: Subject<string>;

beforeEach(async () => {
  const harness = await startFeature('atm-services', ATMServicesModule);
  navigate = (url) => harness.navigateByUrl(url);
  codes = new Subject();
  vi.spyOn(TestBed.inject(CodeScanner), 'scan').mockReturnValue(codes);
  await navigate(START);
});

const button = (): HTMLButtonElement => page().querySelector('.foot button')!;
const field = (): HTMLInputElement => page().querySelector('input[name=amountNum]')!;
const lit = (): string[] =>
  [...page().querySelectorAll('pay-chips label')]
    .filter((chip) => chip.querySelector('input')!.checked)
    .map((chip) => chip.textContent!.trim().split(/\s/)[0]);

/** From the amount to the confirmation. */
async function quote(amount: string, response: object): Promise<void> {
  type('amountNum', amount);
  button().click();
  codes.next(SAMPLE_CODES[0].text);
  await answer(`${WALLET}fees/cash-withdraw?amount=${amount}`, { response });
  await eventually(() => expect(address()).toBe(START + '-confirm'));
  TestBed.tick();
}

it('scans for the amount in the field alone, and lights the chip that says the same', () => {
  page().querySelectorAll<HTMLElement>('pay-chips input')[1].click();
  TestBed.tick();
  expect([field().value, lit(), button().disabled]).toEqual(['200', ['200'], false]);
  for (const [amount, chips, isOff] of [
    ['250', [], true],
    ['0', [], true],
    ['1,000', [], true],
    ['100.5', [], true],
    ['300', [], false],
    ['1000', ['1000'], false],
    ['', [], true],
  ] as const) {
    type('amountNum', amount);
    expect([amount, lit(), button().disabled]).toEqual([amount, chips, isOff]);
  }
});

it.each([
  { amount: '200.00', feeAmount: 5.5, vatAmount: '0.83', total: '206.33', vat: ['0.83'] },
  { amount: '100', feeAmount: '0', vatAmount: 0, total: '100.00', vat: [] },
])('sends $amount and the fees as they came, and shows all of it', async (row) => {
  const { amount, feeAmount, vatAmount, total, vat } = row;
  const shownVat = (): string[] =>
    [...page().querySelectorAll('dl > div')]
      .filter((line) => line.querySelector('dt')!.textContent!.trim() === 'VAT')
      .map((line) => line.querySelector('bdi')!.textContent!);
  await quote(amount, { feeAmount, vatAmount, bankFeeAmount: 1, bankVatAmount: 0.15 });
  expect(page().querySelector('.total')!.textContent).toContain(total);
  expect(shownVat()).toEqual(vat);

  button().click();
  const sent = await requestTo(WITHDRAW);
  const deviceInfo = expect.any(Object) as object;
  expect(sent.request.body).toEqual({
    terminal: '12345',
    vatAmount,
    feeAmount,
    amount,
    deviceInfo,
  });
  sent.flush({ status: SUCCESS });
  await eventually(() => expect(address()).toBe(START + '-result'));
  expect(shownVat()).toEqual(vat);
  expect(page().textContent).toContain('12345');
});

it('sends again after a refusal, and nothing more after a lost answer', async () => {
  await quote('500', { feeAmount: 5.5, vatAmount: 0.83 });
  button().click();
  button().click();
  (await requestTo(WITHDRAW)).flush({ status: { type: 'ERROR', code: 'E200055' } });
  button().click();
  (await requestTo(WITHDRAW)).error(new ProgressEvent('error'));
  await eventually(() => expect(button().disabled).toBe(true));
  TestBed.inject(HttpTestingController).expectNone({ method: 'POST' });
});

it('gives up the quote for whoever has left the ATM before it came', async () => {
  type('amountNum', '500');
  button().click();
  codes.next(SAMPLE_CODES[0].text);
  const fees = await requestTo(`${WALLET}fees/cash-withdraw?amount=500`);
  await navigate('/menu');
  expect(fees.cancelled).toBe(true);
  await navigate(START + '-confirm');
  expect(address()).toBe(START);
});

it('asks for a new scan from whoever has left the confirmation, and still opens the receipt', async () => {
  await quote('500', { feeAmount: 5.5, vatAmount: 0.83 });
  button().click();
  const sent = await requestTo(WITHDRAW);
  await navigate('/menu');
  await navigate(START + '-confirm');
  expect(address()).toBe(START);
  sent.flush({ status: SUCCESS, response: { referenceNumber: '4071' } });
  await eventually(() => expect(address()).toBe(START + '-result'));
  expect(page().textContent).toContain('4071');
});
