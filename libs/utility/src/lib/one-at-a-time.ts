import { defer, EMPTY, finalize, Observable } from 'rxjs';

/**
 * Tapped twice? Runs one chain of requests at a time: while it is under way, another start ends without
 * a value and sends nothing. The lock goes with the chain, also when that fails or ends without a value.
 */
export function oneAtATime(): <T>(start: () => Observable<T>) => Observable<T> {
  let underWay = false;
  return (start) =>
    defer(() => {
      if (underWay) return EMPTY;
      underWay = true;
      return start().pipe(finalize(() => (underWay = false)));
    });
}
