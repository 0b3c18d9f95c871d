import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { eventually, provideFrame, startIn } from '../../libs/utility/src/lib/testing/frame';
import { PageNames } from './page-names';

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
