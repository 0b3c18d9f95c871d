import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { inject, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CanMatchFn, provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { OTP_COUNTER, QoAlertToken } from '@quorvin-mobile/ui';
import { CustomerSession, patch } from '@quorvin-mobile/utility';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
  startIn,
} from '../../../../libs/utility/src/lib/testing/frame';
import { HomeService } from '../../pay-home/services/home.service';
import { BalanceService } from '../services/balance.service';
import { PaySharedDataService } from '../services/pay-shared-data.service';

/** The status with which the bank says yes. */
export const SUCCESS = { type: 'SUCCESS', code: 'I000000' };

const WALLET = '9660000001';

let harness: RouterTestingHarness;

/** As the root view does for the first screen of a run: whoever has a balance has been on the dashboard before. */
function requireWallet(): CanMatchFn {
  let isFirst = true;
  return () => {
    if (isFirst && inject(BalanceService).availableBalance() === undefined)
      inject(HomeService).requireWalletDetails();
    isFirst = false;
    return true;
  };
}

/** A feature at its root address, in English, for a customer who has logged in; every other address is empty. */
export async function startFeature(
  root: string,
  feature: Type<unknown>,
): Promise<RouterTestingHarness> {
  localStorage.clear();
  startIn('en');
  const routes = [
    { path: root, canMatch: [requireWallet()], loadChildren: () => feature },
    { path: '**', children: [] },
  ];
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      provideRouter(routes),
      { provide: OTP_COUNTER, useValue: 120 },
      { provide: QoAlertToken, useValue: { closeOnEscape: true, animationDuration: 0 } },
    ],
  });
  TestBed.inject(CustomerSession).open();
  const shared = TestBed.inject(PaySharedDataService);
  patch(shared.walletInfo, { walletNumber: WALLET });
  patch(shared.userInfo, { firstName: 'Layan', fatherName: 'Saad' });
  harness = await RouterTestingHarness.create();
  return harness;
}

export const page = (): HTMLElement => harness.fixture.nativeElement as HTMLElement;
export const address = (): string => TestBed.inject(Router).url;

/** Answers everybody who has asked for the balance. */
export const tellBalance = (availableBalance: number): Promise<void> =>
  eventually(() => {
    const path = `${BACKEND_URL}core-management/v1/wallet/${WALLET}`;
    const asked = TestBed.inject(HttpTestingController).match(path);
    expect(asked).not.toHaveLength(0);
    const response = { walletNumber: WALLET, availableBalance };
    asked.forEach((request) => request.flush({ status: SUCCESS, response }));
  });

/** The next request to this service path, as soon as it has been sent. */
export const requestTo = (path: string): Promise<TestRequest> =>
  eventually(() => TestBed.inject(HttpTestingController).expectOne(BACKEND_URL + path));

/** Answers that request, and hands back what it has sent, letter by letter. */
export async function answer(path: string, reply: object = {}): Promise<string> {
  const sent = await requestTo(path);
  sent.flush({ status: SUCCESS, ...reply });
  // A list takes it in a little later.
  await new Promise((done) => setTimeout(done));
  TestBed.tick();
  return JSON.stringify(sent.request.body);
}

const lineOf = ({ textContent }: Element): string => textContent.replace(/\s+/g, ' ').trim();

/** What stands in each of these elements, on one line. */
export const texts = (selector: string): string[] =>
  [...page().querySelectorAll(selector)].map(lineOf);

/** The rows of a confirmation, a receipt or details, by their labels. */
export const facts = (): Record<string, string> =>
  Object.fromEntries(
    [...page().querySelectorAll('dl > div')].map((row) => [...row.children].map(lineOf)),
  ) as Record<string, string>;

/** Types into the field of this name. */
export const type = (name: string, text: string): void =>
  typeInto(page().querySelector<HTMLInputElement>(`input[id="${name}"]`)!, text);

/** Key by key, on a phone that is too busy to draw until the last one. */
export function typeInto(entry: HTMLInputElement, text: string): void {
  for (let end = Math.min(1, text.length); end <= text.length; end++) {
    entry.value = text.slice(0, end);
    entry.dispatchEvent(new Event('input'));
  }
  TestBed.tick();
}
