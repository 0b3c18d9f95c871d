import { Subject } from 'rxjs';
import { oneAtATime } from './one-at-a-time';

it.each([
  { end: 'a reply', finish: (request: Subject<string>) => (request.next(''), request.complete()) },
  { end: 'a failure', finish: (request: Subject<string>) => request.error(new Error('Offline')) },
  { end: 'no value', finish: (request: Subject<string>) => request.complete() },
])('starts one request for two taps, and a new one after $end', ({ finish }) => {
  const once = oneAtATime();
  const requests: Subject<string>[] = [];
  const tap = () =>
    once(() => {
      requests.push(new Subject());
      return requests[requests.length - 1];
    }).subscribe({ error: () => undefined });
  tap();
  tap();
  expect(requests).toHaveLength(1);
  finish(requests[0]);
  tap();
  expect(requests).toHaveLength(2);
});
