import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { MoiOrder } from './services/moi-records';

/** What is paid, and to whom: on the confirmation, on the receipt and, without the fields, in its shared text. */
export const serviceRows = ({
  billerAndService,
}: Pick<MoiOrder, 'billerAndService'>): DetailRow[] => [
  { label: 'GovPayConfirm.Ministry_services', value: billerAndService.billerName, look: 'long' },
  { label: 'Sdad.Confirmation.ServiceType', value: billerAndService.serviceDesc },
];

/** On the confirmation as on the receipt. */
export const FEES: DetailRow = { label: 'Home.latest-trx.fees', value: 0, look: 'amount' };

/** The filled form, as the customer has read it. */
export const fieldRows = ({ dynamicFields }: Pick<MoiOrder, 'dynamicFields'>): DetailRow[] =>
  dynamicFields.map(({ label, description }) => ({ label, value: description }));
