import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { DEBUG_LOG } from '../../../phone/log';
import { provideFrame } from '../../../testing/frame';

it('shows texts and words, and tells a missing text to the developer alone', () => {
  const log = vi.fn();
  TestBed.configureTestingModule({
    providers: [provideFrame(), { provide: DEBUG_LOG, useValue: log }],
  });
  const texts = TestBed.inject(TranslateService);
  const shown = (text: string): unknown => texts.instant(text);
  expect(shown('Home.footer.menu')).toBe('');
  expect(log).not.toHaveBeenCalled();
  texts.use('en');
  // "Menu" is also the name of a group of texts.
  expect(['Home.footer.menu', 'Menu', 'Shop.com', 'Home.nothing', 'TRX_NEW'].map(shown)).toEqual([
    'Menu',
    'Menu',
    'Shop.com',
    '',
    '',
  ]);
  expect(log.mock.calls).toEqual([
    ['No text for', 'Home.nothing'],
    ['No text for', 'TRX_NEW'],
  ]);
});
