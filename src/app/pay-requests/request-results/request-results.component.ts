import { Component, inject } from '@angular/core';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { requestRows } from '../request-rows';
import { RequestAnswerService } from '../services/request-answer.service';

/** The receipt of a paid request. */
@Component({
  selector: 'pay-request-results',
  standalone: false,
  template: '<pay-receipt [blocks]="blocks" [shared]="shared" />',
})
export class RequestResultsComponent {
  /** The route opens only with one. */
  private readonly receipt = inject(RequestAnswerService).receipt()!;
  private readonly reference = {
    label: 'Home.latest-trx.ref-number',
    value: this.receipt.transactionRefNumber,
    look: 'number',
    isMain: true,
  } as const;

  protected readonly blocks: DetailBlock[] = [
    {
      status: { outcome: 'success', text: 'Wlt-to-Wlt.Requests.details-page.results-header' },
      rows: [
        ...requestRows(
          this.receipt.request,
          'Wlt-to-Wlt.transfer.list.transfer-to',
          this.receipt.time,
        ),
        this.reference,
      ],
    },
  ];
  protected readonly shared = this.sharedText();

  private sharedText(): SharedText {
    const { request, time } = this.receipt;
    return {
      blocks: [
        [
          'Wlt-to-Wlt.Requests.share-text.title',
          this.reference,
          {
            label: 'Wlt-to-Wlt.Requests.share-text.benef',
            value: [request.targetFullName, request.targetMobileNumber],
          },
          { label: 'Home.latest-trx.amount', value: request.targetAmount, look: 'amount' },
          { label: 'Wlt-to-Wlt.transfer.details.notes', value: request.transactionDescription },
          timeRow(time),
        ],
      ],
    };
  }
}
