import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { patch } from '@quorvin-mobile/utility';
import { BACKEND_URL, provideFrame, startIn } from '../../../libs/utility/src/lib/testing/frame';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { UserProfileData } from '../user-profile/services/user-profile-data';
import PayVatModule from './pay-vat.module';

let harness: RouterTestingHarness;
let profile: UserProfileData;

beforeEach(async () => {
  startIn('en');
  const routes = [
    { path: 'vat', loadChildren: () => PayVatModule },
    { path: 'user-profile', children: [] },
  ];
  TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter(routes)] });
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
  profile = TestBed.inject(UserProfileData);
  profile.hasVat.set(true);
  profile.vatRegistrationNumber.set('313');
  harness = await RouterTestingHarness.create('/vat');
});

const page = (): HTMLElement => harness.fixture.nativeElement as HTMLElement;
const send = (): HTMLButtonElement => page().querySelector('.foot button')!;

function type(number: string): void {
  const field = page().querySelector<HTMLInputElement>('qo-input input')!;
  field.value = number;
  field.dispatchEvent(new Event('input'));
  TestBed.tick();
}

/** Taps the button twice and answers the one request. Hands back what it has sent. */
async function submit(status?: object): Promise<Record<string, unknown>> {
  send().click();
  send().click();
  const update = BACKEND_URL + 'core-management/v1/wallet/9660000001/update';
  const sent = TestBed.inject(HttpTestingController).expectOne(update);
  if (status) sent.flush({ status });
  else sent.error(new ProgressEvent('error'));
  await harness.fixture.whenStable();
  return sent.request.body as Record<string, unknown>;
}

it.each([
  ['33', true],
  ['310122393500003', true],
  ['٣٠٣', true],
  ['310122393500004', false],
  ['3', false],
  ['', false],
])('"%s" can be sent: %s', (number, canBeSent) => {
  expect(send().disabled).toBe(true);
  type(number);
  expect(send().disabled).toBe(!canBeSent);
});

it.each([
  { status: { type: 'SUCCESS', code: 'I000000' }, stored: '3003', at: '/user-profile' },
  { status: { type: 'ERROR', code: 'E430210' }, stored: '313', at: '/vat' },
  { status: undefined, stored: '313', at: '/vat' },
])('answered with $status, the number is $stored', async ({ status, stored, at }) => {
  type('3003');
  expect(await submit(status)).toMatchObject({ vatRegistrationNumber: '3003', hasVat: true });
  expect(profile.vatRegistrationNumber()).toBe(stored);
  expect(TestBed.inject(Router).url).toBe(at);
});

it('a customer without a number sends none', async () => {
  page().querySelectorAll<HTMLElement>('[type=radio]')[1].click();
  TestBed.tick();
  const sent = await submit({ type: 'SUCCESS', code: 'I000000' });
  expect(sent).toMatchObject({ vatRegistrationNumber: '', hasVat: false });
  expect([profile.hasVat(), profile.vatRegistrationNumber()]).toEqual([false, '']);
});
