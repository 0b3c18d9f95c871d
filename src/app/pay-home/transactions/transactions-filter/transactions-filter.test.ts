import { Location } from '@angular/common';
import { DebugElement } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { ActivatedRoute, convertToParamMap, Params, provideRouter } from '@angular/router';
import { QoAlertModule, TextValueItem } from '@quorvin-mobile/ui';
import { provideFrame, startIn } from '../../../../../libs/utility/src/lib/testing/frame';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { TransactionsFilterComponent } from './transactions-filter.component';

let params: Params;
let screen: ComponentFixture<TransactionsFilterComponent>;

const part = (selector: string): DebugElement => screen.debugElement.query(By.css(selector));
const buttons = (): HTMLButtonElement[] => [
  ...(screen.nativeElement as HTMLElement).querySelectorAll<HTMLButtonElement>('.foot button'),
];
const types = (): TextValueItem[] =>
  (part('qo-input-list').componentInstance as { list(): TextValueItem[] }).list();

function open(fromCards = 'false'): void {
  params = { fromCards };
  screen = TestBed.createComponent(TransactionsFilterComponent);
  screen.detectChanges();
}

function choose({ type, from, to }: { type?: string; from?: string; to?: string }): void {
  const choices = {
    'qo-input-list': types().find(({ value }) => value === type),
    'datepicker:first-of-type': from,
    'datepicker:last-child': to,
  };
  for (const [selector, choice] of Object.entries(choices))
    if (choice) part(selector).triggerEventHandler('inputModelChange', choice);
  screen.detectChanges();
}

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({
    imports: [QoAlertModule.forRoot({ closeOnEscape: true, animationDuration: 0 })],
    providers: [
      ...provideFrame(),
      provideRouter([]),
      {
        provide: ActivatedRoute,
        useFactory: () => ({ snapshot: { paramMap: convertToParamMap(params) } }),
      },
    ],
  });
});

const trxType = { text: 'Gift', value: 'COUT_GIFT' };
const period = {
  'from-date': { translate: 'from', value: '01-03-2024' },
  'to-date': { translate: 'to', value: '31-03-2024' },
};

it.each([
  { chosen: { type: 'COUT_GIFT' }, filters: { trxType } },
  { chosen: { from: '2024-03-01', to: '2024-03-31' }, filters: period },
  {
    chosen: { type: 'COUT_GIFT', from: '2024-03-01', to: '2024-03-31' },
    filters: { trxType, ...period },
  },
])('leads back with the filters of $chosen', ({ chosen, filters }) => {
  const back = vi.spyOn(TestBed.inject(Location), 'back');
  open();
  choose(chosen);
  buttons()[0].click();
  expect(TestBed.inject(PayTrxsService).currentFilters()).toEqual(filters);
  expect(back).toHaveBeenCalledOnce();
});

it.each([
  { chosen: {}, apply: false, reset: false },
  { chosen: { from: '2024-03-01' }, apply: false, reset: true },
  { chosen: { type: 'COUT_GIFT', from: '2024-03-01' }, apply: false, reset: true },
  { chosen: { type: 'COUT_GIFT' }, apply: true, reset: true },
])('can apply $apply and reset $reset with $chosen', ({ chosen, apply, reset }) => {
  open();
  choose(chosen);
  expect(buttons().map(({ disabled }) => !disabled)).toEqual([apply, reset]);
  buttons()[1].click();
  screen.detectChanges();
  expect(buttons().map(({ disabled }) => !disabled)).toEqual([false, false]);
});

it.each([
  { fromCards: 'false', first: 'Wallet transfer', one: 'Gift' },
  { fromCards: 'true', first: 'Visa POS purchase', one: 'Card transaction reversal' },
])('offers "$first" first with fromCards $fromCards', ({ fromCards, first, one }) => {
  open(fromCards);
  const texts = types().map(({ text }) => text);
  expect(texts[0]).toBe(first);
  expect(texts).toContain(one);
});
