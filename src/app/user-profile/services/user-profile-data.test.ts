import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { CustomerSession, LocaleService, patch } from '@quorvin-mobile/utility';
import { BACKEND_URL, provideFrame, startIn } from '../../../../libs/utility/src/lib/testing/frame';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { UserProfileData } from './user-profile-data';

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };

let profile: UserProfileData;
let network: HttpTestingController;

beforeEach(() => {
  startIn('ar');
  TestBed.configureTestingModule({ providers: provideFrame() });
  profile = TestBed.inject(UserProfileData);
  network = TestBed.inject(HttpTestingController);
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
});

/** The open inquiries by the type of list that they ask for. */
function inquiries(): Record<string, TestRequest> {
  TestBed.tick();
  const open = network.match(`${BACKEND_URL}transfer-management/common/lov/inquiry`);
  return Object.fromEntries(
    open
      .filter(({ cancelled }) => !cancelled)
      .map((request) => [(request.request.body as { lovType: string }).lovType, request]),
  );
}

async function answer(request: TestRequest, ...names: string[]): Promise<void> {
  const lovInfo = names.map((recDesc, index) => ({ recTypeCode: String(index + 1), recDesc }));
  request.flush({ status: SUCCESS, response: { lovInfo } });
  await Promise.resolve();
}

it('asks for the lists when a form wants them, and anew in another language', async () => {
  expect(inquiries()).toEqual({});
  profile.fillData();
  const arabic = inquiries();
  await answer(arabic['6'], 'الرياض', 'جدة');
  await answer(arabic['36'], 'محاسب');
  expect(profile.cityNameData.value().map(({ desc }) => desc)).toEqual(['الرياض', 'جدة']);
  expect(profile.jobNatureData.value()).toEqual([{ code: '1', desc: 'محاسب' }]);
  expect(profile.incomeSourceData()[0]).toEqual({ code: 'Payroll', desc: 'راتب' });

  profile.fillData();
  expect(inquiries()).toEqual({});

  TestBed.inject(LocaleService).changeLanguage('en');
  const english = inquiries();
  expect(profile.cityNameData.value()).toEqual([]);
  await answer(english['6'], 'Riyadh');
  expect(profile.cityNameData.value()).toEqual([{ code: '1', desc: 'Riyadh' }]);
  expect(profile.incomeAmountData()[4]).toEqual({
    code: '5',
    desc: 'More than 19,999 SAR',
  });
});

it('only the answer to the newest inquiry fills a list', async () => {
  profile.fillData();
  const first = inquiries();
  TestBed.inject(LocaleService).changeLanguage('en');
  const second = inquiries();
  expect(first['6'].cancelled).toBe(true);
  await answer(second['6'], 'Riyadh');
  expect(profile.cityNameData.value()).toHaveLength(1);
});

it('a refused inquiry is sent again by the next form', async () => {
  profile.fillData();
  inquiries()['6'].flush({ status: { type: 'ERROR', code: 'E430210' } });
  await Promise.resolve();
  expect(profile.cityNameData.error()).toBeTruthy();
  profile.fillData();
  await answer(inquiries()['6'], 'Riyadh');
  expect(profile.cityNameData.value()).toHaveLength(1);
});

it('the next customer meets nothing of the last one', () => {
  profile.industry.set('Najd Bakeries');
  profile.street_Name.set('King Fahd Road');
  profile.vatRegistrationNumber.set('3003');
  profile.viewAsSteps.set(true);
  profile.userUnderReview.set(true);
  TestBed.inject(CustomerSession).open();
  expect([
    profile.industry(),
    profile.street_Name(),
    profile.vatRegistrationNumber(),
    profile.viewAsSteps(),
    profile.userUnderReview(),
  ]).toEqual(['', '', '', false, false]);
});
