/*
 * Supplies the rows of a confirmation and the receipts for several outcomes, all from fixed data.
 * Small builders assemble the rows: the one for a person includes the charges, and the one for a
 * finished transfer extends it with a reference and a time. The pages then wrap these rows in
 * blocks and pass them to the components. Sharing the builders keeps both pages on the same row
 * order.
 */
import { Component, signal } from '@angular/core';
import {
  DetailBlock,
  DetailRow,
  statusOf,
} from '../../../src/app/pay-shared/components/rows/detail-row';
import { SharedText } from '../../../src/app/pay-shared/components/receipt/shared-text';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';

/**
 * A long name, used where a row or a receipt has to cope with more text than usual.
 */
const NAME = 'عبدالرحمن بن عبدالعزيز المهيدب الخالدي';
/**
 * Holds no space, so a line can't break at one. It follows a line break in the notes row.
 */
const LINK = 'https://maps.example.com/place/AlUla+Old+Town+Visitor+Centre/@26.6086,37.9155,17z';
/**
 * Fixed text instead of the clock, so the pages read the same on each run.
 */
const TIME = '05-03-2026 | 1:09 م';

/**
 * One value is a string and one a number, since an amount row takes both. These two objects are
 * shared by the parts of the fee row and by every list that person builds, so changing one in
 * place would show in all of them.
 */
const charges: DetailRow[] = [
  { label: 'Home.latest-trx.fees', value: '1', look: 'amount' },
  { label: 'International_transfers.WU_money_transfer.VAT', value: 0.15, look: 'amount' },
];

/** Every look of a row, short and long, and those that are left out. */
const EVERY_LOOK: DetailRow[] = [
  { label: 'Home.latest-trx.trx-type', value: 'TRX_TYPE_W2W', look: 'key' },
  { label: 'Home.latest-trx.amount', value: 1234567.5, look: 'amount', isMain: true },
  {
    label: 'International_transfers.WU_money_transfer.Converted_Amount',
    value: '26500',
    look: 'amount',
    currency: 'INR',
  },
  { label: 'Wlt-to-Wlt.transfer.list.transfer-to', value: [NAME, '0550001234'], look: 'long' },
  { label: 'Home.latest-trx.ref-number', value: '8812-0455-01', look: 'code' },
  { label: 'Add_Balance_Iban.label', value: 'SA4420000001234567891234', look: 'code' },
  { label: 'Store.Result.Coupon_Num', value: 'QX7F-'.repeat(14), look: 'code' },
  { label: 'Wlt-to-Wlt.transfer.details.notes', value: `نصيبي من الرحلة\n${LINK}`, look: 'long' },
  { label: 'Home.latest-trx.description', value: 'Al Olaya Supermarket and Bakery, King Fahd Rd' },
  {
    label: 'International_transfers.WU_money_transfer.Fees_amount',
    value: '17.25',
    look: 'amount',
    parts: charges,
  },
  {
    label: 'Wlt-to-Wlt.Requests.details-page.status',
    value: 'Wlt-to-Wlt.Requests.card.cancelled',
    look: 'key',
    tone: 'soft',
  },
  { label: 'Home.balance.bevola', value: 1500, look: 'number', icon: 'offers' },
  { label: 'Home.latest-trx.date-time', value: TIME, look: 'number' },
  { label: 'Add_Balance_Iban.label', value: ' ', look: 'code' },
  { label: 'Home.latest-trx.fees', value: 'none', look: 'amount' },
];

/**
 * Gives four rows: the person, the main amount and the two charges. The name may be empty but
 * keeps its slot, so the number stays second in the value. Without a mark the key is present and
 * undefined.
 */
const person = (name: string, value: string, mark?: string): DetailRow[] => [
  {
    label: 'Wlt-to-Wlt.transfer.list.transfer-to',
    value: [name, '0550001234'],
    look: 'long',
    mark,
  },
  { label: 'Home.latest-trx.amount', value, look: 'amount', isMain: true },
  ...charges,
];

/** Rows of a confirmation: one block with every look, then one for each person. */
@Component({
  imports: [PaySharedModule],
  template: `
    <div class="screen-inset">
      <pay-rows [blocks]="one" />
      <pay-rows head="Wlt-to-Wlt.transfer.confirm.title" [blocks]="persons" />
    </div>
    <div class="foot">
      <pay-total amount="374.8" note="General_Text.vat-fees" />
      <pay-total [amount]="undefined" />
    </div>
  `,
})
export class RowsPage {
  /**
   * A single block without a status. Its coupon code repeats five characters 14 times, which makes
   * 70 without a space.
   */
  protected readonly one: DetailBlock[] = [{ rows: EVERY_LOOK }];
  /**
   * The second person has no name and carries the invite mark, so the two blocks show both cases
   * of the same builder.
   */
  protected readonly persons: DetailBlock[] = [
    { rows: person('Reem Alsayer', '250') },
    { rows: person('', '120.5', 'Wlt-to-Wlt.transfer.confirm.invite') },
  ];
}

/**
 * What one receipt screen is given. Only blocks is required; summary and shared reach the
 * component as undefined when absent, while a missing nextLabel is turned into an empty string by
 * the template.
 */
type Receipt = {
  blocks: DetailBlock[];
  summary?: DetailBlock;
  shared?: SharedText;
  nextLabel?: string;
};

/**
 * Passed to statusOf with every code, the failing one included, so this key alone does not tell
 * the outcome.
 */
const DONE = 'Wlt-to-Wlt.transfer.results.success';
/**
 * Six rows: the four of a person, then reference and time. Without a code the reference row stays
 * in the list with an undefined value, so whether it is drawn is left to the component.
 */
const done = (code?: string): DetailRow[] => [
  ...person('ريم الساير', '250'),
  { label: 'Home.latest-trx.ref-number', value: code, look: 'code', isMain: true },
  { label: 'Home.latest-trx.date-time', value: TIME, look: 'number' },
];

/** The whole screen for each outcome, one below the other. */
@Component({
  imports: [PaySharedModule],
  template: `
    @for (receipt of receipts; track $index) {
      <pay-receipt
        [blocks]="receipt.blocks"
        [summary]="receipt.summary"
        [shared]="receipt.shared"
        [nextLabel]="receipt.nextLabel ?? ''"
        (next)="told.set('next')"
        (home)="told.set('home')"
      />
    }
    <output>{{ told() }}</output>
  `,
})
export class ReceiptsPage {
  /**
   * One signal for all receipts: it tells which event came last, not which receipt sent it.
   */
  protected readonly told = signal('');
  /**
   * In order: one transfer with a text to share, three transfers with different codes, a split
   * bill with a summary above its blocks, a failure, and an unconfirmed result. The first three
   * have rows; the last two consist of a status alone, and the unconfirmed one has no text either.
   * In the shared text each block starts with a translation key, followed by its rows.
   */
  protected readonly receipts: Receipt[] = [
    {
      blocks: [{ status: statusOf('I000000', DONE), rows: done('W2W-40718263') }],
      shared: { blocks: [['Wlt-to-Wlt.share-text.transfer-done', ...done('W2W-40718263')]] },
      nextLabel: 'Wlt-to-Wlt.transfer.results.new',
    },
    {
      blocks: [
        { status: statusOf('I000000', DONE), rows: done('W2W-40718264') },
        { status: statusOf('E200055', DONE), rows: done() },
        { status: statusOf(undefined, DONE), rows: done() },
      ],
      nextLabel: 'Wlt-to-Wlt.transfer.results.new',
    },
    {
      summary: {
        status: { outcome: 'success', text: 'split-bill.success-result' },
        rows: [
          { label: 'split-bill.bill-total-amt', value: 250, look: 'amount', isMain: true },
          { label: 'Home.latest-trx.date-time', value: TIME, look: 'number' },
        ],
      },
      blocks: ['ريم الساير', NAME].map((name) => ({
        rows: [
          { label: 'split-bill.dividen-contact', value: [name, '0550001234'], look: 'long' },
          { label: 'Home.latest-trx.amount', value: 83.33, look: 'amount', isMain: true },
        ],
      })),
    },
    {
      blocks: [{ status: { outcome: 'failure', text: 'Hyper-Pay.result.trans-fail' }, rows: [] }],
    },
    { blocks: [{ status: { outcome: 'unconfirmed' }, rows: [] }] },
  ];
}
