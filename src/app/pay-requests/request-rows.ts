import { DetailRow, timeRow } from '../pay-shared/components/rows/detail-row';
import { CurrentRequest, TABS } from './services/requests-manager.service';
import { MoneyRequest } from './services/requests.service';

const TONES = {
  initiated: undefined,
  cancelled: 'soft',
  rejected: 'error',
  executed: 'success',
} as const satisfies Record<MoneyRequest['transactionState'], DetailRow['tone']>;

/** The name of a single request, by the list it stands in. */
const TYPES = {
  [TABS.INCOMING_REQS]: 'Wlt-to-Wlt.Requests.details-page.incoming',
  [TABS.OUTGOING_REQS]: 'Wlt-to-Wlt.Requests.details-page.outgoing',
} as const;

export const stateKey = ({ transactionState }: MoneyRequest): string =>
  `Wlt-to-Wlt.Requests.card.${transactionState}`;

/** `person` is the label of the other party, `time` what stands beside "Date and time". */
export const requestRows = (request: MoneyRequest, person: string, time: string): DetailRow[] => [
  {
    label: person,
    value: [request.targetFullName, request.targetMobileNumber],
    look: 'long',
  },
  {
    label: 'Home.latest-trx.amount',
    value: request.targetAmount,
    look: 'amount',
    isMain: true,
  },
  {
    label: 'Wlt-to-Wlt.transfer.details.notes',
    value: request.transactionDescription,
    look: 'long',
  },
  {
    label: 'Wlt-to-Wlt.Requests.details-page.status',
    value: stateKey(request),
    look: 'key',
    tone: TONES[request.transactionState],
  },
  timeRow(time),
];

export const typeRow = ({ tab }: CurrentRequest): DetailRow => ({
  label: 'Wlt-to-Wlt.Requests.details-page.type',
  value: TYPES[tab],
  look: 'key',
});
