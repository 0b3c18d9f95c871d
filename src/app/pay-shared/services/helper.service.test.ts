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
  { at: '2024-03-05T15:05:09', en: '3:05 PM', ar: '3:05 م' },
  { at: '2024-03-05T00:00:00', en: '12:00 AM', ar: '12:00 ص' },
  { at: '2024-03-05T12:09:00', en: '12:09 PM', ar: '12:09 م' },
])('writes $at in the language of the wallet, not of the phone', ({ at, en, ar }) => {
  vi.spyOn(navigator, 'language', 'get').mockReturnValue('ar-SA');
  vi.setSystemTime(new Date(at));
  const service = TestBed.inject(PayHelperService);
  for (const [language, time] of Object.entries({ en, ar })) {
    TestBed.inject(LocaleService).changeLanguage(language);
    expect(service.getDateTime()).toBe(`5-3-2024 | ${time}`);
    expect(service.getDateTime(new Date(at).toISOString())).toBe(`5-3-2024 | ${time}`);
    expect(service.getFullDate()).toBe(`05-03-2024 | ${time}`);
  }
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
