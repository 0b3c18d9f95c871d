import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { AlertService } from '@quorvin-mobile/ui';
import { hostWindow, patch, PhoneContacts, SpinnerService } from '@quorvin-mobile/utility';
import { of } from 'rxjs';
import { BACKEND_URL, provideFrame, startIn } from '../../../libs/utility/src/lib/testing/frame';
import { SavedTopUpCard } from '../pay-add-balance/service/hyper-pay-add-balance.service';
import { HomeService } from '../pay-home/services/home.service';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { AddBalanceCardsManagesComponent } from './add-balance-cards-manages/add-balance-cards-manages.component';
import PayMenuModule from './pay-menu.module';
import { PayMenuComponent } from './pay-menu/pay-menu.component';

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const REFUSED = { type: 'ERROR', code: 'E430210' };
const card = (lastDigits: string): SavedTopUpCard => ({
  registrationId: `card ${lastDigits}`,
  cardBrand: 'MADA',
  lastDigits,
  embossingName: 'LAYAN ALOTAIBI',
});

let given: 'accepted' | 'declined';
let went: unknown[];

beforeEach(() => {
  startIn('en');
  given = 'accepted';
  TestBed.configureTestingModule({
    imports: [PayMenuModule],
    providers: [
      provideFrame(),
      provideRouter([]),
      { provide: AlertService, useValue: { showAlert: () => of(null, given) } },
    ],
  });
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '1' });
  went = [];
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(
    async (url) => !!went.push(url),
  );
});

function open(screen: Type<unknown>): HTMLElement {
  const page = TestBed.createComponent(screen).nativeElement as HTMLElement;
  TestBed.tick();
  return page;
}

function request(path: string, method = 'GET'): Promise<TestRequest> {
  const network = TestBed.inject(HttpTestingController);
  return vi.waitFor(() => network.expectOne({ url: BACKEND_URL + path, method }));
}

it('counts the requests in both directions that nobody has answered', async () => {
  const page = open(PayMenuComponent);
  expect(page.querySelector('.count')).toBeNull();
  for (const mode of ['TO', 'FROM']) {
    const states = ['initiated', 'executed'].map((transactionState) => ({ transactionState }));
    const path = `transfer-management/v1/1/money-requests?mode=${mode}&offset=1&max-records=300&state=initiated`;
    (await request(path)).flush({ status: SUCCESS, response: { requests: states } });
  }
  TestBed.tick();
  expect(page.querySelector('.count')!.textContent).toBe('2');
});

describe('the pending requests', () => {
  const phone = (read: PhoneContacts['read']) => {
    hostWindow().cordova = {};
    vi.spyOn(TestBed.inject(PhoneContacts), 'read').mockImplementation(read);
    open(PayMenuComponent).querySelector<HTMLElement>('.rows button')!.click();
  };

  afterEach(() => {
    delete hostWindow().cordova;
    expect(TestBed.inject(SpinnerService).visible$.value).toBe(false);
  });

  it('open without contacts when the bank does not know them', async () => {
    phone(async () => [{ displayName: 'Reem', numbers: ['0550001234'] }]);
    const lookup = await request('transfer-management/v1/w2w/1/friends', 'POST');
    lookup.flush({ status: REFUSED });
    await vi.waitFor(() => expect(went).toEqual(['/requests']));
  });

  it('open without contacts that stay private', async () => {
    given = 'declined';
    phone(() => Promise.reject(new Error('no permission')));
    await vi.waitFor(() => expect(went).toEqual(['/requests']));
  });
});

describe('the saved cards', () => {
  const path = 'cards-management/v1/1/topup-cards';
  const shown = (page: HTMLElement) => {
    TestBed.tick();
    return [...page.querySelectorAll('.card')].map((row) => /\d{4}/.exec(row.textContent)![0]);
  };

  it('are asked for when the dashboard has got none', async () => {
    const page = open(AddBalanceCardsManagesComponent);
    (await request(path)).flush({ status: SUCCESS, response: { cardList: [card('4821')] } });
    expect(shown(page)).toEqual(['4821']);
  });

  it.each([
    { answer: 'accepted' as const, status: SUCCESS, left: ['0937'] },
    { answer: 'accepted' as const, status: REFUSED, left: ['4821', '0937'] },
  ])('after a delete answered with $status.type: $left', async ({ answer, status, left }) => {
    given = answer;
    TestBed.inject(HomeService).savedCardsList.set([card('4821'), card('0937')]);
    const page = open(AddBalanceCardsManagesComponent);
    page.querySelector<HTMLElement>('.card button')!.click();
    (await request(`${path}/card%204821`, 'DELETE')).flush({ status });
    expect(shown(page)).toEqual(left);
    const reloads = TestBed.inject(HttpTestingController).match(BACKEND_URL + path);
    for (const reload of reloads) reload.flush(null, { status: 500, statusText: '' });
    expect(shown(page)).toEqual(left);
  });

  it('say so when there are none', () => {
    TestBed.inject(HomeService).savedCardsList.set([]);
    const page = open(AddBalanceCardsManagesComponent);
    expect(page.textContent).toContain('No saved cards');
    TestBed.inject(HttpTestingController).verify();
  });
});
