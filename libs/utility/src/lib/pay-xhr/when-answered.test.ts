import { HttpErrorResponse } from '@angular/common/http';
import { EmptyError, lastValueFrom, throwError } from 'rxjs';
import { UnconfirmedPayment } from './payment-mark';
import { endWhenRefused, whenAnswered, whenDone } from './when-answered';

it.each([
  { failure: new HttpErrorResponse({ status: 500 }), drops: 0 },
  { failure: new EmptyError(), drops: 0 },
  { failure: new UnconfirmedPayment(), drops: 1 },
  { failure: new UnconfirmedPayment(false), drops: 0 },
])('says nothing more after $failure', ({ failure, drops }) => {
  const drop = vi.fn();
  whenAnswered(undefined, drop).error!(failure);
  expect(drop).toHaveBeenCalledTimes(drops);
});

it.each([
  { failure: new HttpErrorResponse({ status: 500 }), ends: true },
  { failure: new UnconfirmedPayment(), ends: true },
  { failure: new TypeError('Cannot read properties of undefined'), ends: false },
])('$failure ends a stream in silence: $ends', async ({ failure, ends }) => {
  const end = lastValueFrom(endWhenRefused(throwError(() => failure)), { defaultValue: 'the end' });
  await expect(end.catch((error: unknown) => error)).resolves.toBe(ends ? 'the end' : failure);
});

it('hides no mistake of our own', () => {
  const mistake = new TypeError('Cannot read properties of undefined');
  expect(() => whenAnswered().error!(mistake)).toThrow(mistake);
});

it('goes on only after a yes', () => {
  const next = vi.fn();
  const observer = whenDone(next);
  observer.next!({ status: { type: 'ERROR', code: 'E430210' } });
  expect(next).not.toHaveBeenCalled();
  observer.next!({ status: { type: 'SUCCESS', code: 'I000000' } });
  expect(next).toHaveBeenCalledOnce();
});
