import { TestBed } from '@angular/core/testing';
import { AlertAnswer, AlertService, PayAlertService } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';
import { BehaviorSubject } from 'rxjs';
import { provideFrame, startIn } from '../../../../libs/utility/src/lib/testing/frame';
import { PayHelperService } from './helper.service';

const DAY = 86_400_000;
let answers: BehaviorSubject<AlertAnswer | null>[];
let thanked: string[];

beforeEach(() => {
  localStorage.clear();
  startIn('en');
  answers = [];
  thanked = [];
  const showAlert = (): BehaviorSubject<AlertAnswer | null> => {
    answers.push(new BehaviorSubject<AlertAnswer | null>(null));
    return answers.at(-1)!;
  };
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      { provide: AlertService, useValue: { showAlert } },
      { provide: PayAlertService, useValue: { success: (text: string) => thanked.push(text) } },
    ],
  });
  TestBed.inject(LocaleService);
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  {
    at: [2024, 2, 5, 15, 5, 9],
    language: 'en-US',
    short: '5-3-2024 | 3:05 PM',
    full: '05-03-2024 | 3:05 PM',
  },
  {
    at: [2024, 10, 25, 0, 0, 0],
    language: 'en-GB',
    short: '25-11-2024 | 00:00',
    full: '25-11-2024 | 12:00 AM',
  },
  {
    at: [2024, 2, 5, 12, 9, 0],
    language: 'ar-SA',
    short: '5-3-2024 | 12:09 م',
    full: '05-03-2024 | 12:09 PM',
  },
] as const)('writes $at in $language', ({ at, language, short, full }) => {
  const moment = new Date(...(at as unknown as [number, number, number, number, number, number]));
  vi.spyOn(navigator, 'language', 'get').mockReturnValue(language);
  vi.setSystemTime(moment);
  const service = TestBed.inject(PayHelperService);
  expect(service.getDateTime()).toBe(short);
  expect(service.getDateTime(moment.toISOString())).toBe(short);
  expect(service.getFullDate()).toBe(full);
  expect(service.getDateTime('yesterday')).toBe('');
});

it.each([
  { amount: '100.01', balance: 100, tooLittle: true },
  { amount: '100', balance: '100.00', tooLittle: false },
  { amount: 'abc', balance: 100, tooLittle: false },
  { amount: 5, balance: 0, tooLittle: true },
  { amount: 5, balance: undefined, tooLittle: false },
])('$balance is too little for $amount: $tooLittle', ({ amount, balance, tooLittle }) => {
  expect(TestBed.inject(PayHelperService).checkBalance(amount, balance)).toBe(tooLittle);
});

it.each([
  { after: 120 * DAY - 1, asks: false },
  { after: 120 * DAY, asks: true },
  { after: 121 * DAY, asks: false },
  { after: 360 * DAY + 5, asks: true },
  { after: 0, flags: 'true', asks: true },
  { after: undefined, asks: false },
])('$after ms after the last answer the dashboard asks: $asks', ({ after, flags, asks }) => {
  const last = new Date(2024, 0, 1);
  if (after !== undefined) localStorage.setItem('LaunchTime', String(last));
  if (flags) localStorage.setItem('firstAppLaunch', flags);
  vi.setSystemTime(last.getTime() + (after ?? 0));
  const service = TestBed.inject(PayHelperService);
  service.noteSuccess();
  service.askOnDashboard();
  expect(answers).toHaveLength(asks ? 1 : 0);
});

it('thanks for a refusal, and asks no more because of a payment', () => {
  localStorage.setItem('firstAppLaunch', 'true');
  vi.setSystemTime(new Date(2024, 0, 1));
  const service = TestBed.inject(PayHelperService);
  service.noteSuccess();
  service.askAfterSuccess();
  answers[0].next('declined');
  expect(thanked).toEqual([expect.stringContaining('Thank you')]);
  expect(localStorage.getItem('LaunchTime')).toBe(String(new Date(2024, 0, 1)));
  service.noteSuccess();
  service.askAfterSuccess();
  expect(answers).toHaveLength(1);
});
