import { Component, input } from '@angular/core';
import { IconComponent } from '../icon/icon.component';
import { kitTexts } from '../kit-texts';
import { PersonImageComponent } from '../person-image/person-image.component';

/** The classes that colour a transfer's status. */
export enum TransactionStatus {
  warning = 'warning',
  success = 'success',
  error = 'danger',
}

export type TransactionCardItem = {
  refId?: string;
  status?: { desc?: string };
  personName?: string;
  amount?: number | string;
  currency?: string;
  destination?: string;
  date?: string;
  /** An address, or "NO_IMAGE". */
  personImg?: string;
  noImgContent?: string;
  miniImg?: string;
};

/** One remittance in a list. What the screen places inside stands below it. */
@Component({
  selector: 'qo-transaction-details',
  imports: [IconComponent, PersonImageComponent],
  templateUrl: './transaction-details.component.html',
  styleUrl: './transaction-details.component.scss',
})
export class TransactionDetailsComponent {
  /** What the row shows, ready to read. */
  readonly transaction = input<TransactionCardItem>();
  /** The colour of its status. */
  readonly statusClass = input<string>();
  /** Empty: compact, with the photo. Anything else: white, with an arrow. */
  readonly theme = input('');

  protected readonly reference = kitTexts({ en: 'Ref.', ar: 'المرجع' });
}
