/*
 * Checks how the dashboard's service turns replies of the back end into cards and picker entries,
 * and which addresses its transfer requests use. The first tests feed plain data to the mapping
 * methods. The last one goes through the real request layer with a test back end, choosing a
 * beneficiary first because the address is built from that choice.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { XhrModule } from '@quorvin-mobile/utility';
import { provideFrame } from '../../../libs/utility/src/lib/testing/frame';
import { DashboardPageService } from './dashboard-page.service';
import { RemittanceBeneficiary, RemittanceTransaction } from './remittances';

const PICTURES = 'shared-assets/img/vorel/';
let service: DashboardPageService;

beforeEach(() => {
  const { providers = [] } = XhrModule.forRoot({ BACKEND_URL: '/vorel/' });
  // The catch-all route lets the navigation in `goToSendMoney` succeed without the real screens.
  TestBed.configureTestingModule({
    providers: [provideFrame(), providers, provideRouter([{ path: '**', children: [] }])],
  });
  service = TestBed.inject(DashboardPageService);
});

/**
 * Only the required members and the way of being paid. The slash in the reference number is there
 * to show that it gets encoded in an address.
 */
const MONA: RemittanceBeneficiary = {
  name: 'Mona Farouk',
  countryName: 'Egypt',
  countryCode: 'EG',
  remitType: 'Cash',
  referenceNumber: '55/1',
};

// The middle name is skipped. Two spaces in a row give an empty word between the names, and a
// leading space an empty first word; neither may show up in the initials.
it.each([
  ['Mona ali Farouk', 'MF'],
  ['mona  farouk', 'MF'],
  [' Mona', 'M'],
  ['Mona', 'M'],
  ['', ''],
])('shortens "%s" to "%s"', (name, initials) => {
  expect(service.prepareNoImgContent(name)).toBe(initials);
});

// Case does not matter but spelling does: with a hyphen in place of the space the code is no
// longer one of those that wait.
it.each([
  { code: 'PENDING', is: 'warning' },
  { code: 'Claim Request', is: 'warning' },
  { code: 'claim-request', is: 'success' },
  { code: undefined, is: 'success' },
])('colours the status $code as a $is', ({ code, is }) => {
  expect(service.prepareStatusClass({ code })).toBe(is);
});

it('shows beneficiaries with their channel, flag and way of being paid', () => {
  const whole = { bank: 'Nile Bank', currency: 'EGP', image: 'iVBO', type: 'VOREL' };
  // The second entry lacks bank, currency, picture and type. Its empty parts leave three spaces in
  // the subname, and without a type it gets the Western Union mark.
  expect(service.prepareRecentBeneficiaries([{ ...MONA, ...whole }, MONA])).toEqual([
    {
      name: 'Mona Farouk',
      subname: 'Egypt, Nile Bank, EGP, Cash',
      img: 'data:image/png;base64,iVBO',
      miniImg: `${PICTURES}vorel.svg`,
      noImgContent: 'MF',
      flagImg: `${PICTURES}flags/EG.png`,
      code: '55/1',
      currency: 'EGP',
      type: 'VOREL',
      countryCode: 'EG',
    },
    expect.objectContaining({
      subname: 'Egypt,   Cash',
      img: 'NO_IMAGE',
      miniImg: `${PICTURES}w-u.svg`,
      currency: '',
    }),
  ]);
  expect(service.prepareRecentBeneficiaries()).toEqual([]);
});

it('shows transfers, and lists for the pickers', () => {
  // The cast allows a transfer with only the members that matter here. Its channel in small
  // letters does not count as "VOREL", hence the other mark below.
  const transfer = {
    beneficiaryName: 'Grace Santos',
    beneficiaryBankName: 'Luzon Bank',
    beneficiaryCountryName: 'Philippines',
    status: { code: 'pending', desc: 'Pending' },
    channelType: 'vorel',
  } as RemittanceTransaction;
  expect(service.prepareRecentTransactions([transfer])).toEqual([
    expect.objectContaining({
      destination: 'Luzon Bank, Philippines',
      personImg: 'NO_IMAGE',
      noImgContent: 'GS',
      statusClass: 'warning',
      miniImg: `${PICTURES}w-u.svg`,
    }),
  ]);
  // An entry without a code must get no flag, as there would be no picture for it.
  const list = [
    { code: 'EG', desc: 'Egypt' },
    { code: '', desc: 'Any' },
  ];
  expect(service.prepareList(list)).toEqual([
    { value: 'EG', text: 'Egypt', icon: `${PICTURES}flags/EG.png` },
    { value: '', text: 'Any', icon: '' },
  ]);
});

// The type is compared exactly, so "vorel" in small letters goes to the Western Union channel.
it.each([
  { type: 'VOREL', channel: 'vorel-transfer' },
  { type: 'vorel', channel: 'wu-transfer' },
])('asks for the transfer of $type at $channel', ({ type, channel }) => {
  const network = TestBed.inject(HttpTestingController);
  const path = `/vorel/beneficiaries/55%2F1/${channel}`;
  const [mona] = service.prepareRecentBeneficiaries([{ ...MONA, type }]);
  service.goToSendMoney(mona);
  // No check-out has been prepared yet, so this must end without a request.
  service.downloadReport().subscribe();
  network.expectNone(`${path}/download-report`);
  service.transactionMetaData.set({ transactionId: 't', functionId: 'f', checkoutUrl: '' });
  service.downloadReport().subscribe();
  const { body } = network.expectOne(`${path}/download-report`).request;
  // The address of the check-out stays behind; only the two ids are sent.
  expect(body).toEqual({ transactionId: 't', functionId: 'f' });
});
