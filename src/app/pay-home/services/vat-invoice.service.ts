import { inject, Service } from '@angular/core';
import { DEBUG_LOG, oneAtATime, openPdf, whenDone } from '@quorvin-mobile/utility';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayTrxsService, VatInvoice } from './pay-trxs.service';
import { TransactionRecord } from './transaction-record';

/** Fetches the VAT invoice of a transaction and shows it. */
@Service()
export class VatInvoiceService {
  private readonly trxs = inject(PayTrxsService);
  private readonly messages = inject(CustomerMessages);
  private readonly log = inject(DEBUG_LOG);
  private readonly once = oneAtATime();

  open({ transactionRefNumber = '', transactionDateTime = '' }: TransactionRecord): void {
    const date = transactionDateTime.split('T')[0];
    this.once(() => this.trxs.generateInvoice(transactionRefNumber, date)).subscribe(
      whenDone((reply) => void this.show(reply.response ?? {}, transactionRefNumber)),
    );
  }

  private async show({ docName = '', invoice }: VatInvoice, reference: string): Promise<void> {
    try {
      if (!invoice) throw new Error('A reply without an invoice');
      await openPdf(fileName(docName) || fileName(`${reference}.pdf`), invoice);
    } catch (error) {
      this.log(error);
      this.messages.tell('error', 'Home.latest-trx.invoice-failed');
    }
  }
}

/** The name comes from outside: it must not lead out of the folder. */
function fileName(path: string): string {
  const name = path
    .split(/[\\/]/)
    .at(-1)!
    .replace(/\p{Cc}/gu, '')
    .trim();
  return /^\.*$/.test(name) ? '' : name;
}
