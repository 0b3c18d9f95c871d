import { ParamMap } from '@angular/router';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** The form that asks for a biller, by the parameters of the picker's address. */
export const formOf = (params: ParamMap): string =>
  address(
    PAGES.SDAD,
    params.get('fromOT') === 'true' ? PAGES.SDADONETIMEPAYMENT : PAGES.SDADADDNEWBILL,
  );
