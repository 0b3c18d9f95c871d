import { filter, map, OperatorFunction, throwIfEmpty } from 'rxjs';
import { isAccepted, Reply } from './pay-xhr-response.status';

/** Hands on what an accepted reply carries. A refusal, or no reply at all, is an error: for lists that a resource loads. */
export function payload<T>(
  isGood: (reply: Reply) => boolean = isAccepted,
): OperatorFunction<Reply<T>, T | undefined> {
  return (replies) =>
    replies.pipe(
      filter<Reply<T>>(isGood),
      map(({ response }) => response),
      throwIfEmpty(),
    );
}
