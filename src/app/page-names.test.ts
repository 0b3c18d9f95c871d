import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { TranslateLoader, TranslateService } from '@ngx-translate/core';
import { NEVER, Subject } from 'rxjs';
import { eventually, provideFrame, startIn } from '../../libs/utility/src/lib/testing/frame';
import { PageNames } from './page-names';

it('names the page by texts that come late, also while another language is on its way', async () => {
  TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter([])] });
  const arabic = new Subject<Record<string, string>>();
  vi.spyOn(TestBed.inject(TranslateLoader), 'getTranslation').mockImplementation((language) =>
    language === 'ar' ? arabic : NEVER,
  );
  TestBed.inject(PageNames);
  TestBed.inject(TranslateService).use('ar');
  TestBed.inject(TranslateService).use('en');
  document.body.innerHTML = '<h1>Requests</h1>';
  arabic.next({});
  await eventually(() => expect(document.title).toBe('Requests'));
});

it.each([
  { name: 'the heading', others: 0, next: 'h1' },
  { name: 'whatever else has taken it', others: 1, next: 'input' },
])('gives the focus of what is removed to $name', async ({ others, next }) => {
  startIn('en');
  TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter([])] });
  TestBed.inject(PageNames);
  document.body.innerHTML = '<h1>Requests</h1><p><button>Reject</button></p><input />';
  const [heading, part, button, field] = document.querySelectorAll<HTMLElement>('body *');
  button.focus();
  part.remove();
  if (others) field.focus();
  document.title = '';
  await eventually(() => expect(document.title).toBe(heading.textContent));
  expect(document.activeElement).toBe(document.querySelector(next));
  document.body.innerHTML = '';
});
