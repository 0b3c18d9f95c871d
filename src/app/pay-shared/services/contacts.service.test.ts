import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { AlertService } from '@quorvin-mobile/ui';
import {
  CustomerSession,
  hostWindow,
  patch,
  PhoneContact,
  PhoneContacts,
  SpinnerService,
} from '@quorvin-mobile/utility';
import { of } from 'rxjs';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
} from '../../../../libs/utility/src/lib/testing/frame';
import { ContactsService } from './contacts.service';
import { PayContactsListService, PERSONS_FOR } from './pay-contacts-list.service';
import { PaySharedDataService } from './pay-shared-data.service';

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const REFUSED = { type: 'ERROR', code: 'E430210' };
const PICKER = ['/shared/contacts'];

let read: () => Promise<PhoneContact[]>;
let given: 'accepted' | 'declined';
let went: unknown[];

beforeEach(() => {
  hostWindow().cordova = {};
  read = async () => [{ displayName: 'Reem', numbers: ['0550001234'] }];
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      provideRouter([]),
      { provide: PhoneContacts, useValue: { read: () => read() } },
      { provide: AlertService, useValue: { showAlert: () => of(null, given) } },
    ],
  });
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
  went = [];
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(
    async (url) => !!went.push(url),
  );
});

afterEach(() => delete hostWindow().cordova);

function lookup(): Promise<TestRequest> {
  const network = TestBed.inject(HttpTestingController);
  const address = `${BACKEND_URL}transfer-management/v1/w2w/9660000001/friends`;
  return eventually(() => network.expectOne(address));
}

it.each([
  { written: ['0550001234', '+966 55 000 1234', '00966550001234'], sent: ['0550001234'] },
  { written: ['05-5000-1234', '(055) 000 5678'], sent: ['0550001234', '0550005678'] },
  {
    written: ['٠٥٥٠٠٠١٢٣٤', '\u202a+966\u00a0550005678\u202c'],
    sent: ['0550001234', '0550005678'],
  },
  { written: ['0110001234', '+966110001234', '+971550001234', '', '*900#'], sent: [] },
])('asks the bank for $sent when the phone holds $written', async ({ written, sent }) => {
  read = async () =>
    [{ displayName: 'Hind', numbers: ['0599999999'] }].concat({
      displayName: 'Reem',
      numbers: written,
    });
  void TestBed.inject(ContactsService).importContacts();
  expect((await lookup()).request.body).toMatchObject({ mobileNumbers: ['0599999999', ...sent] });
});

it('names people as the phone does, and reads it once a session', async () => {
  const contacts = TestBed.inject(ContactsService);
  const imported = contacts.importContacts();
  expect(await contacts.importContacts()).toBe('stay');
  const friends = [
    { mobileNumber: '0550001234', nickName: 'REEM ALSAYER', profileImage: 'x', eligible: true },
    { mobileNumber: '0550009999', nickName: 'HIND' },
  ];
  (await lookup()).flush({ status: SUCCESS, response: { friends } });
  expect(await imported).toBe('ready');
  expect(contacts.finalContactsWithDetails()).toEqual([
    { mobileNumber: '0550001234', nickName: 'Reem', profileImage: null, eligible: true },
    { mobileNumber: '0550009999', nickName: 'HIND', profileImage: null },
  ]);
  read = () => Promise.reject(new Error('read again'));
  expect(await contacts.importContacts()).toBe('ready');
  TestBed.inject(CustomerSession).end();
  expect(contacts.finalContactsWithDetails()).toEqual([]);
});

describe('every import ends, and the busy overlay with it', () => {
  const refuse = () => Promise.reject(new Error('no permission'));
  const empty = async () => [];

  afterEach(() => expect(TestBed.inject(SpinnerService).visible$.value).toBe(false));

  it.each([
    { phone: refuse, answer: 'declined' as const, leadsTo: PICKER },
    { phone: refuse, answer: 'accepted' as const, leadsTo: [] },
    { phone: empty, answer: 'declined' as const, leadsTo: PICKER },
  ])('$phone.name, $answer: leads to $leadsTo', async ({ phone, answer, leadsTo }) => {
    read = phone;
    given = answer;
    await TestBed.inject(PayContactsListService).choosePersons(PERSONS_FOR.transfer);
    expect(went).toEqual(leadsTo);
  });

  it.each([
    { status: 200, body: { status: REFUSED } },
    { status: 500, body: null },
  ])('a lookup refused with HTTP $status leads nowhere', async ({ status, body }) => {
    const done = TestBed.inject(PayContactsListService).choosePersons(PERSONS_FOR.transfer);
    (await lookup()).flush(body, { status, statusText: '' });
    await done;
    expect(went).toEqual([]);
  });
});
