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
  const words = ['Menu', 'Shop.com', 'MOI_TRAFFIC'];
  expect(words.map(shown)).toEqual(words);
  expect(['Home.footer.menu', 'Home.nothing', 'TRX_NEW'].map(shown)).toEqual(['Menu', '', '']);
  expect(log.mock.calls).toEqual([
    ['No text for', 'Home.nothing'],
    ['No text for', 'TRX_NEW'],
  ]);
});
