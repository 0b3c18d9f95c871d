import { TestBed } from '@angular/core/testing';
import { TranslateLoader, TranslateService } from '@ngx-translate/core';
import { Subject } from 'rxjs';
import { eventually, provideFrame, RecordingHost, TEXTS } from '../../../testing/frame';
import { hostWindow } from '../../../phone/host';
import { LocaleService } from './locale.service';

let host: RecordingHost;

beforeEach(() => {
  localStorage.clear();
  host = new RecordingHost();
  TestBed.configureTestingModule({ providers: provideFrame(host) });
});

async function start(stored?: string, language?: string): Promise<LocaleService> {
  if (stored !== undefined) localStorage.setItem('LANG', stored);
  if (language) {
    hostWindow().cordova = {};
    vi.spyOn(navigator, 'language', 'get').mockReturnValue(language);
  }
  const service = TestBed.inject(LocaleService);
  await eventually(() => expect(service.direction$.value).not.toBeNull());
  return service;
}

afterEach(() => {
  vi.useRealTimers();
  delete hostWindow().cordova;
  vi.restoreAllMocks();
});

/** Everything that shows which language applies. */
function applied(service: LocaleService): object {
  return {
    language: service.getCurrentLanguage(),
    direction: service.direction$.value,
    page: document.documentElement.dir,
    text: TestBed.inject(TranslateService).instant('Hyper-Pay.ok') as string,
  };
}

const ARABIC = { language: 'ar', direction: 'rtl', page: 'rtl', text: 'تأكيد' };
const ENGLISH = { language: 'en', direction: 'ltr', page: 'ltr', text: 'Confirm' };

it.each([
  { stored: '"en"', device: 'ar-SA', is: ENGLISH },
  { stored: 'en', is: ARABIC },
  { stored: '""', device: 'en', is: ENGLISH },
  { device: 'en-GB', is: ENGLISH },
  { device: 'ur', is: ARABIC },
  { device: 'fr-FR', is: ARABIC },
  { is: ARABIC },
])('starts with $stored stored on a phone set to $device', async ({ stored, device, is }) => {
  expect(applied(await start(stored, device))).toEqual(is);
  expect(localStorage.getItem('LANG')).toBe(stored ?? null);
});

it('asks again for texts that the start has missed, unless another language is chosen', async () => {
  vi.useFakeTimers();
  const asked: Subject<Record<string, string>>[] = [];
  vi.spyOn(TestBed.inject(TranslateLoader), 'getTranslation').mockImplementation(() => {
    asked.push(new Subject());
    return asked.at(-1)!;
  });
  const service = await start('"ar"');
  asked[0].error(new Error('offline'));
  vi.advanceTimersByTime(10_000);
  asked[1].error(new Error('offline'));
  void service.changeLanguage('en');
  vi.advanceTimersByTime(10_000);
  asked[2].next({ 'Hyper-Pay.ok': 'Confirm' });
  vi.advanceTimersByTime(10_000);
  expect(applied(service)).toEqual(ENGLISH);
  expect(asked).toHaveLength(3);
});

describe('a change of the language', () => {
  let english: Subject<Record<string, string>>;

  async function choose(): Promise<{ service: LocaleService; changed: Promise<boolean> }> {
    const service = await start(undefined, 'ar');
    english = new Subject();
    vi.spyOn(TestBed.inject(TranslateLoader), 'getTranslation').mockReturnValue(english);
    return { service, changed: service.changeLanguage('en') };
  }

  it('waits for the texts, and is remembered', async () => {
    const { service, changed } = await choose();
    expect(applied(service)).toEqual(ARABIC);
    english.next({ 'Hyper-Pay.ok': 'Confirm' });
    expect(applied(service)).toEqual(ENGLISH);
    expect(localStorage.getItem('LANG')).toBe('"en"');
    expect(await changed).toBe(true);
  });

  it('changes nothing without the texts, and says why', async () => {
    const { service, changed } = await choose();
    english.error(new Error('offline'));
    expect(await changed).toBe(false);
    expect(applied(service)).toEqual(ARABIC);
    expect(localStorage.getItem('LANG')).toBeNull();
    expect(host.told).toEqual([`error: ${TEXTS.ar.API_ERRORS.ERR_E430210}`]);
  });

  it('gives way to a later one', async () => {
    const { service, changed } = await choose();
    expect(await service.changeLanguage('ar')).toBe(true);
    english.next({ 'Hyper-Pay.ok': 'Confirm' });
    expect(await changed).toBe(false);
    expect(applied(service)).toEqual(ARABIC);
  });
});
