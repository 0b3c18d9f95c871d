import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { patch } from '@quorvin-mobile/utility';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
  startIn,
} from '../../../libs/utility/src/lib/testing/frame';
import { HomeService } from '../pay-home/services/home.service';
import { UserInformationDisclaimerComponent } from '../pay-shared/components/user-information-disclaimer/user-information-disclaimer.component';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { kycSteps, profileForms } from './kyc-steps';
import { UserProfileData } from './services/user-profile-data';

@Component({ imports: [UserInformationDisclaimerComponent], template: '<pay-kyc-disclaimer />' })
class HostingScreen {}

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const REFUSED = { type: 'ERROR', code: 'E430210' };
const LISTS: Record<string, string[]> = {
  '36': ['Accountant', 'Judge'],
  '6': ['Riyadh', 'Jeddah'],
};
const WALLET = 'core-management/v1/wallet/9660000001';
const WORK = 'update-profile-information';
const ADDRESS = 'update-national-address';

let harness: RouterTestingHarness;
let profile: UserProfileData;

// Loaded on first use; the tests don't wait for it.
beforeAll(() =>
  Promise.all([
    import('./update-profile-information/update-profile-information.component'),
    import('./update-national-address/update-national-address.component'),
    import('./update-success/update-success.component'),
  ]),
);

beforeEach(async () => {
  startIn('en');
  const routes = [
    { path: 'home', component: HostingScreen, children: kycSteps },
    { path: 'user-profile', children: profileForms },
    { path: '**', children: [] },
  ];
  TestBed.configureTestingModule({ providers: [...provideFrame(), provideRouter(routes)] });
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
  profile = TestBed.inject(UserProfileData);
  profile.walletRisk.set('L');
  profile.occupation.set('1');
  profile.industry.set('Najd Bakeries');
  profile.incomeSource.set('Payroll');
  profile.monthlyIncomeAmount.set('3');
  profile.city_Name.set('1');
  profile.ditrect_Name.set('Al Olaya');
  profile.street_Name.set('King Fahd Road');
  profile.post_Code.set('12211');
  profile.additionalNumber.set('6712');
  profile.unit_Number.set('4');
  profile.building_Number.set('3421');
  harness = await RouterTestingHarness.create();
});

const page = (): HTMLElement => harness.fixture.nativeElement as HTMLElement;
const url = (): string => TestBed.inject(Router).url;
const requests = (path: string): TestRequest[] =>
  TestBed.inject(HttpTestingController).match(BACKEND_URL + path);

async function settle(): Promise<void> {
  await new Promise((later) => setTimeout(later));
  TestBed.tick();
}

async function answerLists(): Promise<void> {
  await settle();
  for (const inquiry of requests('transfer-management/common/lov/inquiry')) {
    const { lovType } = inquiry.request.body as { lovType: string };
    const lovInfo = LISTS[lovType].map((recDesc, index) => ({
      recTypeCode: String(index + 1),
      recDesc,
    }));
    inquiry.flush({ status: SUCCESS, response: { lovInfo } });
  }
  await settle();
}

/** Opens a form with its lists: in steps over the hosting screen, or as a screen of its own. */
async function open(form: string, inSteps = false): Promise<void> {
  profile.viewAsSteps.set(inSteps);
  await harness.navigateByUrl(`/${inSteps ? 'home' : 'user-profile'}/${form}`);
  await answerLists();
}

const main = (): HTMLButtonElement => page().querySelector<HTMLButtonElement>('.foot button')!;
const entry = (name: string): HTMLInputElement | null =>
  page().querySelector<HTMLInputElement>(`input[name="${name}"]`);

function enter(name: string, text: string): void {
  const field = entry(name)!;
  field.value = text;
  field.dispatchEvent(new Event('input'));
  TestBed.tick();
}

async function choose(picker: string, item: string): Promise<void> {
  const pickers = [...page().querySelectorAll<HTMLElement>('pay-input-list button')];
  pickers.find(({ textContent }) => textContent.includes(picker))!.click();
  TestBed.tick();
  const rows = [...page().querySelectorAll<HTMLElement>('.row')];
  rows.find(({ textContent }) => textContent.trim() === item)!.click();
  await settle();
}

/** Taps the main button and answers the update. Hands back what was sent. */
async function send(status: object | 'failed' = SUCCESS): Promise<Record<string, unknown>> {
  main().click();
  main().click();
  const sent = requests(`${WALLET}/update`);
  expect(sent).toHaveLength(1);
  if (status === 'failed') sent[0].error(new ProgressEvent('error'));
  else sent[0].flush({ status });
  await settle();
  return sent[0].request.body as Record<string, unknown>;
}

it('confirms stored data step by step, also when the lists arrive late', async () => {
  profile.viewAsSteps.set(true);
  await harness.navigateByUrl(`/home/${WORK}`);
  expect(main().disabled).toBe(true);
  await answerLists();
  expect(page().textContent).toContain('Accountant');
  expect(await send()).toMatchObject({
    incomeSource: 'Payroll',
    monthlyIncomeAmount: '3',
    workDetails: { occupation: '1', industry: 'Najd Bakeries' },
  });

  expect(url()).toBe(`/home/${ADDRESS}`);
  expect(await send()).toMatchObject({
    userContactInfo: { city: '1', address: 'King Fahd Road 1', postalCode: '12211' },
    addressDetails: { district: 'Al Olaya', unitNumber: '4', poBox: '12211' },
  });
  expect(url()).toBe('/home/update-success');
  expect([profile.accountBasicInfoCompleted_KYC(), profile.nationalAddressComplete()]).toEqual([
    true,
    true,
  ]);
});

it.each([
  { form: WORK, field: 'Employer_Name', stored: 'Najd Bakeries' },
  { form: ADDRESS, field: 'Street', stored: 'King Fahd Road' },
])('as a screen of its own $form sends changes only', async ({ form, field, stored }) => {
  await open(form);
  expect(main().disabled).toBe(true);
  enter(field, 'Olaya Street 2');
  expect(main().disabled).toBe(false);
  enter(field, stored);
  expect(main().disabled).toBe(true);
  enter(field, 'Olaya Street 2');
  await send(REFUSED);
  expect(url()).toBe(`/user-profile/${form}`);
  expect([profile.industry(), profile.street_Name()]).toContain(stored);
  await send();
  expect(url()).toBe('/home');
  expect([profile.industry(), profile.street_Name()]).toContain('Olaya Street 2');
});

it.each([
  { outcome: 'taken', status: SUCCESS, review: true, risk: 'H' },
  { outcome: 'refused', status: REFUSED, review: false, risk: 'L' },
  { outcome: 'lost', status: 'failed' as const, review: false, risk: 'L' },
])(
  'a declared public office that is $outcome: review $review',
  async ({ status, review, risk }) => {
    await open(WORK, true);
    await choose('Occupation', 'Judge');
    expect(entry('pep')).toBeNull();
    for (const answer of ['H', 'L']) {
      await choose('Occupation', 'Judge');
      requests(`${WALLET}/risk`)
        .at(-1)!
        .flush({ status: SUCCESS, response: { walletRisk: answer } });
      await settle();
    }
    entry('pep')!.click();
    TestBed.tick();
    expect(await send(status)).toMatchObject({ isPep: true, updateClassificationInfo: true });
    expect([profile.userUnderReview(), profile.pep(), profile.walletRisk()]).toEqual([
      review,
      review,
      risk,
    ]);
  },
);

it('while an update is under review, nothing else can be changed', async () => {
  profile.userUnderReview.set(true);
  await open(WORK, true);
  expect(main().disabled).toBe(false);
  enter('Employer_Name', 'Hijaz Mills');
  expect(main().disabled).toBe(true);
});

it('asks what "Other" stands for, from the start, and sends it', async () => {
  profile.incomeSource.set('Other');
  profile.additionalIncomSource.set('Stock');
  profile.additionalIncomeAmount.set('2');
  await open(WORK, true);
  expect(main().disabled).toBe(true);
  enter('Income_Source', 'Rents');
  expect(main().disabled).toBe(false);
  await choose('Income source', 'Salary');
  expect(entry('Income_Source')).toBeNull();
  await choose('Income source', 'Other');
  expect(await send()).toMatchObject({
    otherIncomeSource: 'Rents',
    additionalIncomSource: 'Stock',
    additionalIncomeAmount: '2',
  });
});

it.each([
  ['Street', 'King Fahd Road.'],
  ['Street', 'طريق الملك فهد'],
  ['District', ''],
  ['Postal_code', '1221'],
  ['Postal_code', '122111'],
  ['Additional_number', '671'],
  ['Unit_number', ''],
  ['Unit_number', '12345'],
  ['Buliding_number', '34a1'],
])('%s does not take "%s"', async (field, text) => {
  await open(ADDRESS, true);
  expect(main().disabled).toBe(false);
  enter(field, text);
  expect(main().disabled).toBe(true);
});

it.each([
  { international: true, local: true, leadsTo: '/international-transfers/landing' },
  { international: false, local: true, leadsTo: '/local-transfer' },
  { international: false, local: false, leadsTo: '/home' },
])('a saved address leads to $leadsTo', async ({ international, local, leadsTo }) => {
  const home = TestBed.inject(HomeService);
  home.fromHomeToNat.set(international);
  home.fromLocal.set(local);
  await open(ADDRESS);
  enter('Postal_code', '١٢٣٤٥');
  const { userContactInfo } = await send();
  expect(userContactInfo).toMatchObject({ postalCode: '12345' });
  expect(url()).toBe(leadsTo);
  expect([home.fromHomeToNat(), home.fromLocal()]).toEqual([false, false]);
});

it.each([
  { risk: 'H', pep: true, shows: 'Call now' },
  { risk: 'H', pep: false, shows: 'Thank you!' },
  { risk: 'L', pep: true, shows: 'Thank you!' },
  { risk: '', pep: false, shows: 'Thank you!' },
])('ends with "$shows" at risk "$risk" and office $pep', async ({ risk, pep, shows }) => {
  profile.walletRisk.set(risk);
  profile.pep.set(pep);
  profile.viewAsSteps.set(true);
  await harness.navigateByUrl('/home/update-success');
  await settle();
  expect(page().querySelector('orva-update-success')?.textContent).toContain(shows);
});

it('however the sheet is closed, the next form is a screen of its own', async () => {
  TestBed.inject(Router).setUpLocationChangeListener();
  await harness.navigateByUrl('/home');
  profile.viewAsSteps.set(true);
  for (const step of [WORK, ADDRESS, 'update-success']) {
    await harness.navigateByUrl(`/home/${step}`);
    await settle();
  }
  page().querySelector<HTMLElement>('pay-page-overlay .sheet-handle')!.click();
  await eventually(() => expect(url()).toBe('/home'));
  await harness.navigateByUrl(`/user-profile/${WORK}`);
  expect(page().querySelector('pay-header')?.textContent).toContain('Personal information');
});

it('opens no step while no update is under way', async () => {
  await harness.navigateByUrl(`/home/${ADDRESS}`);
  expect(url()).toBe('/home');
});
