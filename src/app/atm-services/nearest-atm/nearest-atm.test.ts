import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { CustomerSession, PayLocationService, UserPosition } from '@quorvin-mobile/utility';
import { Subject } from 'rxjs';
import { BACKEND_URL, eventually } from '../../../../libs/utility/src/lib/testing/frame';
import { address, page, startFeature, SUCCESS } from '../../pay-shared/testing/feature';
import ATMServicesModule from '../atm-services.module';
import { ATMService } from '../services/atm.service';

const NEAREST = '/atm-services/nearest-atm';
const BRANCHES = '293';
const TYPES = '295';
const CITIES = '291';
const HERE = { latitude: 24, longitude: 46, accuracy: 20 };
const NAMED: Record<string, string> = { W: 'Withdrawal', D: 'Deposit', R: 'Riyadh', J: 'Jeddah' };

let harness: RouterTestingHarness;
/** The questions to the phone, the last one at the end. */
let asked: Subject<UserPosition>[];

beforeEach(async () => {
  asked = [];
  vi.spyOn(PayLocationService.prototype, 'getUserLocation').mockImplementation(() => {
    asked.push(new Subject());
    return asked.at(-1)!;
  });
  harness = await startFeature('atm-services', ATMServicesModule);
});

/** As many degrees north of the customer, in the named city. */
const branch = (recDesc: string, north: number | string, city = 'R', type = 'W'): object => ({
  recTypeCode: recDesc,
  recDesc,
  attribute2: city,
  attribute3: '46',
  attribute4: typeof north === 'string' ? north : String(24 + north),
  attribute6: type,
});

/** The lists that have been asked for since the last time, by their number. */
async function inquiries(count: number): Promise<Record<string, TestRequest>> {
  const open: TestRequest[] = [];
  await eventually(() => {
    const url = `${BACKEND_URL}core-management/common/lov/inquiry`;
    open.push(...TestBed.inject(HttpTestingController).match(url));
    expect(open).toHaveLength(count);
  });
  return Object.fromEntries(
    open.map((one) => [(one.request.body as { lovType: string }).lovType, one]),
  );
}

const succeed = (inquiry: TestRequest, lovInfo: object[]): void =>
  inquiry.flush({ status: SUCCESS, response: { lovInfo } });
const refuse = (inquiry: TestRequest): void =>
  inquiry.flush({ status: { type: 'ERROR', code: 'E430210' } });
const named = (...codes: string[]): object[] =>
  codes.map((recTypeCode) => ({ recTypeCode, recDesc: NAMED[recTypeCode] }));

function found(position: Partial<UserPosition> = {}): void {
  asked.at(-1)!.next({ ...HERE, ...position });
  asked.at(-1)!.complete();
}

const textOf = ({ textContent }: Element): string => textContent.replace(/\s+/g, ' ').trim();
const rows = (): string[] =>
  [...page().querySelectorAll('.rows button')].map(({ children }) =>
    [...children].map(textOf).join(' '),
  );
const click = (selector: string): void => page().querySelector<HTMLElement>(selector)!.click();

async function openList(branches: object[]): Promise<void> {
  await harness.navigateByUrl(NEAREST);
  const lists = await inquiries(2);
  found();
  succeed(lists[TYPES], named('W', 'D'));
  succeed(lists[BRANCHES], branches);
  await eventually(() => expect(rows()).not.toEqual([]));
}

it('asks for everything at once, and shows the ten nearest', async () => {
  await harness.navigateByUrl(NEAREST);
  const lists = await inquiries(2);
  expect(asked).toHaveLength(1);
  expect(lists[BRANCHES].request.body).toMatchObject({
    lovType: BRANCHES,
    lovCode1: '',
    lovCode2: '',
    lovCode3: '',
    lovCode4: '',
  });
  found();
  succeed(lists[BRANCHES], [
    branch('lost', ''),
    branch('far', 1, 'R', 'unknown'),
    ...[9, 8, 7, 6, 5, 4, 3, 2].map((north) => branch(`at ${north}`, north / 10)),
    branch('near', 0.005),
    branch('second', 0.01, 'R', 'D'),
  ]);
  await eventually(() => expect(rows()).toHaveLength(10));
  // The types are late.
  expect(rows()[0]).toBe('near 556.13 m');
  succeed(lists[TYPES], named('W', 'D'));
  await eventually(() => expect(rows()[0]).toBe('near Withdrawal 556.13 m'));
  expect(rows().slice(1, 3)).toEqual(['second Deposit 1.11 km', 'at 2 Withdrawal 22.25 km']);
  expect(rows()[9]).toBe('at 9 Withdrawal 100.10 km');
  const all = TestBed.inject(ATMService).filteredBranches();
  expect(all.map(({ recDesc }) => recDesc).slice(-2)).toEqual(['far', 'lost']);
});

it('says what is missing, and asks again for that alone', async () => {
  await harness.navigateByUrl(NEAREST);
  const lists = await inquiries(2);
  refuse(lists[TYPES]);
  refuse(lists[BRANCHES]);
  found({ accuracy: 0 });
  await eventually(() => expect(page().textContent).toContain('location is not available'));
  click('qo-list-face button');
  await eventually(() => expect(asked).toHaveLength(2));
  found();
  await eventually(() => expect(page().textContent).toContain('ATMs could not be shown'));
  click('qo-list-face button');
  succeed((await inquiries(1))[BRANCHES], []);
  await eventually(() => expect(page().textContent).toContain('No ATMs found'));
});

it('shows the list at once after a branch, while the phone is asked again', async () => {
  await openList([branch('near', 0.005), branch('far', 1)]);
  click('.rows button');
  await eventually(() => expect(address()).toBe('/atm-services/atm-details'));
  expect(page().textContent).toContain('556.13 m');
  await harness.navigateByUrl(NEAREST);
  expect(rows()).toHaveLength(2);
  await eventually(() => expect(asked).toHaveLength(2));
  await inquiries(0);
  found({ latitude: 25 });
  await eventually(() => expect(rows()[0]).toBe('far Withdrawal 0.00 m'));

  TestBed.inject(CustomerSession).end();
  await harness.navigateByUrl('/atm-services/atm-details');
  expect(address()).toBe(NEAREST);
  expect(rows()).toEqual([]);
});

it('keeps what fits both the chosen city and the chosen type, each until its chip is gone', async () => {
  await openList([
    branch('north', 0.1, 'J'),
    branch('south', 0.2, 'J', 'D'),
    branch('east', 0.3, 'R', 'D'),
    branch('west', 0.4),
  ]);
  await harness.navigateByUrl('/atm-services/atm-filter');
  succeed((await inquiries(1))[CITIES], named('R', 'J'));
  const chips = page().querySelectorAll<HTMLElement>('pay-chips input');
  chips[2].click();
  click('pay-input-list .select');
  await eventually(() => expect(page().textContent).toContain('Jeddah'));
  [...page().querySelectorAll<HTMLElement>('pay-list-modal button')]
    .find((button) => button.textContent.includes('Jeddah'))!
    .click();
  await eventually(() => expect(page().querySelector('.foot :disabled')).toBeNull());
  click('.foot button');
  await harness.navigateByUrl(NEAREST);
  const names = (): string[] => rows().map((row) => row.split(' ')[0]);
  expect(names()).toEqual(['south']);
  click('.chip');
  await eventually(() => expect(names()).toEqual(['south', 'east']));
  click('.chip');
  await eventually(() => expect(names()).toHaveLength(4));
});
