import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { LOCALSTORAGEENUM } from '../enums/local-storage.keys.enum';

/** Whether somebody has a passcode for the wallet of this phone. */
export const canLogIn = (): boolean => localStorage.getItem(LOCALSTORAGEENUM.FLOGIN) === 'N';

/** With a passcode this phone no longer begins with the sign-up. */
export const beginWithLogin = (): void => localStorage.setItem(LOCALSTORAGEENUM.FLOGIN, 'N');

/** The login, or the sign-up on a phone where nobody could log in. */
export const loginAddress = (): string =>
  address(PAGES.AUTHENTICATE, canLogIn() ? PAGES.LOGIN : PAGES.SIGNUP);
