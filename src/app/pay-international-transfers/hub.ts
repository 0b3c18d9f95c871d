import { PAGES } from '../pay-utility/constants/pay-routing-enums';

/** The beneficiaries of the chosen network: where nearly every screen here leads back to. */
export const HUB = `${PAGES.INTERNATIONAL_TRANSFERS}/${PAGES.BENEFICIARIES_ABROAD}`;
