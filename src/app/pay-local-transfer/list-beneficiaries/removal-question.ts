import { Question } from '../../pay-shared/services/customer-messages.service';
import { LocalOrder } from '../services/local-transfer.service';

export const removalOf = ({ fullName = '' }: LocalOrder): Question => ({
  title: 'Local_transfers.alert-title',
  message: 'Local_transfers.alert-text',
  values: { name: fullName },
  yes: 'Sdad.Delete',
  no: 'CANCEL',
});
