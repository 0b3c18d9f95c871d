import { HttpErrorResponse } from '@angular/common/http';
import { catchError, EMPTY, EmptyError, Observable, Observer } from 'rxjs';
import { Reply, succeeded } from './pay-xhr-response.status';
import { UnconfirmedPayment } from './payment-mark';

/**
 * What follows a request. When it fails, nothing: the request layer has told the customer by then.
 * `unconfirmed` drops what must not be sent again. Any other failure is a mistake of ours, and shows as one.
 */
export function whenAnswered<T>(
  next?: (answer: T) => void,
  unconfirmed?: () => void,
): Partial<Observer<T>> {
  return {
    next,
    error: (failure: unknown) => {
      if (failure instanceof UnconfirmedPayment) {
        if (failure.isInside) unconfirmed?.();
      } else if (!(failure instanceof HttpErrorResponse || failure instanceof EmptyError))
        throw failure;
    },
  };
}

/** The same for what follows only the bank's yes. */
export const whenDone = <R extends Reply>(
  next: (reply: R) => void,
  unconfirmed?: () => void,
): Partial<Observer<R>> =>
  whenAnswered((reply: R) => {
    if (succeeded(reply)) next(reply);
  }, unconfirmed);

/** The same for a stream that others go on with: it ends when the request fails. */
export const endWhenRefused = <T>(answers: Observable<T>): Observable<T> =>
  answers.pipe(
    catchError((failure: unknown) => {
      whenAnswered().error!(failure);
      return EMPTY;
    }),
  );
