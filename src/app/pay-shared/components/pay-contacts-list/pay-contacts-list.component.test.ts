import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, ROUTES } from '@angular/router';
import { PayAlertService, QoAlertToken } from '@quorvin-mobile/ui';
import { provideFrame, startIn, TEXTS } from '../../../../../libs/utility/src/lib/testing/frame';
import { PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import PaySharedRoutingModule from '../../pay-shared-routing.module';
import { ContactsService, FriendRecord } from '../../services/contacts.service';
import { PayContactsListService, PERSONS_FOR } from '../../services/pay-contacts-list.service';
import { PayContactsListComponent } from './pay-contacts-list.component';

const person = (index: number): FriendRecord => ({
  mobileNumber: `05${String(10000000 + index)}`,
  nickName: index % 100 ? `Person ${index}` : `Ali ${index}`,
});
const contacts = (count: number) => Array.from({ length: count }, (_, index) => person(index));
const NEW = '0599999999';

let service: PayContactsListService;
let went: unknown[];

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({
    imports: [PaySharedRoutingModule],
    providers: [
      provideFrame(),
      provideRouter([]),
      { provide: QoAlertToken, useValue: { closeOnEscape: true, animationDuration: 0 } },
    ],
  });
  Element.prototype.scrollTo = () => undefined;
  went = [];
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(
    async (url) => !!went.push(url),
  );
  service = TestBed.inject(PayContactsListService);
});

class Screen {
  private readonly page: HTMLElement;

  constructor(known: FriendRecord[], chosen: FriendRecord[] = []) {
    TestBed.inject(ContactsService).finalContactsWithDetails.set(known);
    service.beneficiaries.set(chosen);
    service.page.set(PERSONS_FOR.transfer);
    this.page = TestBed.createComponent(PayContactsListComponent).nativeElement as HTMLElement;
    TestBed.tick();
  }

  get rows(): number {
    return this.all('.row').length;
  }

  get ticked(): string[] {
    return this.all('.row[aria-checked=true]').map((row) => /05\d{8}/.exec(row.textContent)![0]);
  }

  /** What stands in place of rows. */
  get notices(): number {
    return this.all('.notice').length;
  }

  get chips(): number {
    return this.all('.chip').length;
  }

  search(text: string): this {
    const box = this.page.querySelector('input')!;
    box.value = text;
    box.dispatchEvent(new Event('input'));
    TestBed.tick();
    return this;
  }

  tap(selector: string, index = 0): this {
    this.all(selector)[index].click();
    TestBed.tick();
    return this;
  }

  scrollToEnd(): this {
    this.page.querySelector('.list')!.dispatchEvent(new Event('scroll'));
    TestBed.tick();
    return this;
  }

  private all(selector: string): HTMLElement[] {
    return [...this.page.querySelectorAll<HTMLElement>(selector)];
  }
}

it.each([
  { text: 'ali', found: 50 },
  { text: '05100000', found: 50 },
  { text: '٠٥-١٠٠٠٠٠٧٧', found: 1 },
  { text: '+966 5 1000 0077', found: 1 },
  { text: 'Ali 0510000077', found: 0 },
  { text: '-', found: 0 },
])('among 5,000 contacts "$text" draws $found rows', ({ text, found }) => {
  expect(new Screen(contacts(5000)).search(text).rows).toBe(found);
});

it('draws more rows when the list is scrolled', () => {
  const screen = new Screen(contacts(120));
  const counts = [0, 1, 2, 3].map(() => {
    const { rows } = screen;
    screen.scrollToEnd();
    return rows;
  });
  expect(counts).toEqual([50, 100, 120, 120]);
});

it.each([
  { written: NEW, known: [] },
  { written: '+966 59 999 9999', known: contacts(3) },
  { written: '٠٥٩٩٩٩٩٩٩٩', known: contacts(3) },
])('lets $written be chosen who is not among $known.length contacts', ({ written, known }) => {
  const screen = new Screen(known).search(written).tap('.row');
  expect(screen.ticked).toEqual([NEW]);
  expect(screen.notices).toBe(0);
  screen.search('').tap('.foot button');
  expect(service.beneficiaries()).toEqual([{ mobileNumber: NEW, amount: '', notes: '' }]);
  expect(went).toEqual([PERSONS_FOR.transfer.nextBtnRoute]);
});

it.each(['0110001234', '05999', '059999999990'])('offers nobody for %s', (written) => {
  const { rows, notices } = new Screen([]).search(written);
  expect([rows, notices]).toEqual([0, 1]);
});

it('hands the persons over with "Next" alone, those of the feature with all that it added', () => {
  const before = [{ ...person(7), amount: '50' }];
  const screen = new Screen(contacts(10), before).tap('.row', 3);
  expect(screen.ticked).toEqual([person(3).mobileNumber, person(7).mobileNumber]);
  expect(service.beneficiaries()).toBe(before);
  screen.tap('.foot button');
  expect(service.beneficiaries()).toEqual([before[0], person(3)]);
});

it('refuses a sixth person until one of the five is taken off', () => {
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  const screen = new Screen(contacts(10));
  for (let index = 0; index < 6; index++) screen.tap('.row', index);
  expect(screen.chips).toBe(5);
  expect(told).toHaveBeenCalledExactlyOnceWith(TEXTS.en['Wlt-to-Wlt'].transfer.list['max-select']);
  screen.tap('.chip', 1).tap('.row', 5);
  expect(screen.ticked).toEqual([0, 2, 3, 4, 5].map((index) => person(index).mobileNumber));
});

it('leads home when no feature has asked for persons', async () => {
  vi.mocked(TestBed.inject(Router).navigateByUrl).mockRestore();
  const router = TestBed.inject(Router);
  const dashboard = { path: 'home/home', component: PayContactsListComponent };
  router.resetConfig([dashboard, ...TestBed.inject(ROUTES).flat()]);
  await router.navigateByUrl(PAGES.CONTACTS_LIST);
  expect(router.url).toBe('/home/home');
});
