import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { LOCALSTORAGEENUM } from '../enums/local-storage.keys.enum';

/** The login, or the sign-up on a device where no login has happened yet. */
export function loginAddress(): string {
  const known = localStorage.getItem(LOCALSTORAGEENUM.FLOGIN) === 'N';
  return address(PAGES.AUTHENTICATE, known ? PAGES.LOGIN : PAGES.SIGNUP);
}
