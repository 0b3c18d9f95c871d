import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { PayAlertService } from '@quorvin-mobile/ui';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import PayBeneficiaryActivationModule from './pay-beneficiary-activation.module';
import { PayBeneficiaryActivationService } from './services/pay-beneficiary-activation.service';
import { address, page, startFeature, SUCCESS, texts } from '../pay-shared/testing/feature';

const PAGE = '/beneficiary-activation/beneficiary-activation-page?type=';
const PATH = 'transfer-management/v1/quorvin-pay/beneficiaries/activation/mark';
const YES = { status: SUCCESS };

let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('beneficiary-activation', PayBeneficiaryActivationModule);
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const buttons = (): string[] => texts('.foot button');
const press = (name: string): void =>
  page().querySelectorAll<HTMLElement>('.foot button')[buttons().indexOf(name)].click();
const request = (): TestRequest =>
  TestBed.inject(HttpTestingController).expectOne(BACKEND_URL + PATH);

async function ask(): Promise<void> {
  TestBed.inject(PayBeneficiaryActivationService).activate('4071', 'localBenActivation');
  await harness.navigateByUrl(PAGE + 'bank_call_beneficiary');
}

it('counts five minutes from the yes of the bank, then offers another call', async () => {
  await ask();
  expect(page().querySelector('time')).toBeNull();
  vi.useFakeTimers();
  const sent = request();
  expect([sent.request.method, sent.request.body]).toEqual([
    'PUT',
    { beneficiaryCode: '4071', activationMethod: 'CB' },
  ]);
  sent.flush(YES);
  TestBed.tick();
  expect(page().querySelector('time')!.textContent).toBe('05:00');
  expect(buttons()).toEqual(['Make a transfer']);

  vi.advanceTimersByTime(299_000);
  TestBed.tick();
  expect(buttons()).toEqual(['Make a transfer']);
  vi.advanceTimersByTime(2000);
  TestBed.tick();
  TestBed.tick();
  expect(buttons()).toEqual(['Request a call', 'Make a transfer']);

  press('Request a call');
  TestBed.tick();
  request().flush(YES);
  TestBed.tick();
  expect(page().querySelector('time')!.textContent).toBe('05:00');
  expect(buttons()).toEqual(['Make a transfer']);
});

it.each<{ name: string; end: () => void }>([
  {
    name: 'a refusal',
    end: () => request().flush({ status: { type: 'ERROR', code: 'E000001' } }),
  },
  {
    name: 'a lost answer',
    end: () => request().error(new ProgressEvent('error')),
  },
])('asks again at once after $name', async ({ end }) => {
  await ask();
  end();
  TestBed.tick();
  expect(page().querySelector('time')).toBeNull();
  expect(buttons()).toEqual(['Request a call', 'Make a transfer']);

  const cleared = vi.spyOn(TestBed.inject(PayAlertService), 'clear');
  press('Request a call');
  request().flush(YES);
  expect(cleared).toHaveBeenCalled();
});

it('promises no call while the phone is offline', async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  await ask();
  expect(page().querySelector('time')).toBeNull();
  expect(buttons()).toEqual(['Request a call', 'Make a transfer']);
});

it.each([
  { type: 'localBenActivation', list: '/local-transfer' },
  { type: '', list: '/international-transfers/beneficiaries-transactions' },
] as const)('leads to $list, after a step back to the choice too', async ({ type, list }) => {
  TestBed.inject(PayBeneficiaryActivationService).activate('4071', type);
  for (let times = 0; times < 2; times++) {
    await harness.navigateByUrl('/beneficiary-activation');
    page().querySelector<HTMLElement>('li button')!.click();
    (await eventually(request)).flush(YES);
    TestBed.tick();
  }
  press('Make a transfer');
  await harness.fixture.whenStable();
  expect(address()).toBe(list);
});

it('lets the customer call, and asks the bank for nothing', async () => {
  TestBed.inject(PayBeneficiaryActivationService).activate('4071', '');
  await harness.navigateByUrl(PAGE + 'beneficiary_call_bank');
  const numbers = [...page().querySelectorAll('a')].map((link) => link.getAttribute('href'));
  expect(numbers).toEqual(['tel:920000000', 'tel:+966112000000']);
  expect([page().querySelector('time')!.textContent, buttons()]).toEqual(['05:00', []]);
  TestBed.inject(HttpTestingController).expectNone(BACKEND_URL + PATH);
});
