/*
 * Builds the input for `sharedText`: a head with title, sender, total and time, then one block for
 * each transfer. Rows without a value are passed on as they are, because `sharedText` drops them.
 */
import { Amount, sum } from '@quorvin-mobile/utility';
import { DetailBlock, outcomeRow, Status, timeRow } from '../rows/detail-row';
import { SharedText } from './shared-text';

type SharedTransfer = {
  nickName?: string;
  mobileNumber: string;
  amount?: Amount;
  note?: string;
  status: Status;
};

/** Money for one or several persons. The total is what has arrived. */
export function transfersText(
  title: string,
  sender: string | undefined,
  time: string,
  transfers: SharedTransfer[],
): SharedText {
  // With 100 arrived and 50 refused the total is 100, though the refused person's block still
  // lists 50. If nothing has arrived, the total is undefined, so its line disappears instead of
  // showing a zero.
  const done = transfers.filter(({ status }) => status.outcome === 'success');
  return {
    blocks: [
      [
        title,
        { label: 'Wlt-to-Wlt.share-text.sender', value: sender },
        {
          label: 'Wlt-to-Wlt.share-text.total-transferred',
          value: done.length ? sum(done.map(({ amount }) => amount)) : undefined,
          look: 'amount',
        },
        timeRow(time),
        'Wlt-to-Wlt.share-text.list',
      ],
      ...transfers.map((transfer): DetailBlock['rows'] => [
        { label: 'Wlt-to-Wlt.share-text.name', value: transfer.nickName },
        { label: 'Signup.Form.mobile', value: transfer.mobileNumber },
        { label: 'Home.latest-trx.amount', value: transfer.amount, look: 'amount' },
        { label: 'Wlt-to-Wlt.transfer.details.notes', value: transfer.note },
        outcomeRow(transfer.status),
      ]),
    ],
  };
}
