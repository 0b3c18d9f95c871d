import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';

/** What the screens of a split bill hand to each other. */
@Service()
export class SplitBillService {
  /** As the transaction carries it. */
  readonly billAmount = inject(CustomerSession).state<number | string | undefined>(() => undefined);
}
