import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { eventually, provideFrame } from '../../../testing/frame';
import { hostWindow } from '../../../phone/host';
import { LocaleService } from './locale.service';

beforeEach(() => {
  localStorage.clear();
  TestBed.configureTestingModule({ providers: provideFrame() });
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

it('changes text, direction and page together and remembers the choice', async () => {
  const service = await start(undefined, 'ar');
  service.changeLanguage('en');
  expect(applied(service)).toEqual(ENGLISH);
  expect(localStorage.getItem('LANG')).toBe('"en"');
});
