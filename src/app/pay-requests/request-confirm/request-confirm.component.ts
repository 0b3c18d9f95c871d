import { Component, inject } from '@angular/core';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { requestRows, typeRow } from '../request-rows';
import { RequestAnswerService } from '../services/request-answer.service';
import { RequestsManagerService } from '../services/requests-manager.service';

/** The last look at a request before it is paid. */
@Component({
  selector: 'pay-request-confirm',
  standalone: false,
  template: `
    <pay-confirmation
      title="Wlt-to-Wlt.Requests.details-page.confirm-title"
      [blocks]="blocks"
      (confirmed)="payReq()"
    />
  `,
})
export class RequestConfirmComponent {
  private readonly answers = inject(RequestAnswerService);
  /** The route opens only with one that can be paid. What is shown here is paid, and nothing else. */
  private readonly request = inject(RequestsManagerService).currentReq()!;
  private readonly time = inject(PayHelperService).getDateTime(this.request.transactionTime);

  protected readonly blocks = [
    {
      rows: [
        typeRow(this.request),
        ...requestRows(this.request, 'Wlt-to-Wlt.transfer.list.transfer-to', this.time),
      ],
    },
  ];

  protected payReq(): void {
    this.answers.pay(this.request);
  }
}
