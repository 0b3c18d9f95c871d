import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';

/** What the screens around the virtual cards hand to each other. */
@Service()
export class PayCardListService {
  private readonly trxmaxRec = inject(CustomerSession).state<number | undefined>(() => undefined);

  /** How many transactions the wallet has: the card transactions are chosen among all of them. */
  setMaxTransactionRecords(count: number): void {
    this.trxmaxRec.set(count);
  }

  getMaxTransactionRecords(): number | undefined {
    return this.trxmaxRec();
  }
}
