import type { CallOptions, Reply } from '@quorvin-mobile/utility';
import type { Observable } from 'rxjs';

/** The request service of the application that shows the form; it is provided there. */
export abstract class XhrPort {
  abstract call<T>(options: CallOptions): Observable<Reply<T>>;
}
