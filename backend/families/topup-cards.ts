/*
 * Lists a customer's top-up cards and deletes them by registration id. Both routes go through
 * cardsOf, which sets up two cards for a customer on first use.
 */
import { memory, type Customer } from '../bank/customer.ts';
import type { Family } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

export type Card = {
  registrationId: string;
  cardBrand: string;
  lastDigits: string;
  embossingName: string;
};

const family: Family = [
  {
    method: 'GET',
    path: 'cards-management/v1/:walletNumber/topup-cards',
    answer: ({ customer }) => ok({ cardList: cardsOf(customer) }),
  },
  {
    method: 'DELETE',
    path: 'cards-management/v1/:walletNumber/topup-cards/:registrationId',
    answer: ({ customer, params }) => {
      const cards = cardsOf(customer);
      const place = cards.findIndex((card) => card.registrationId === params['registrationId']);
      // Without this check an unknown id would give -1, and splice would then remove the last
      // card.
      if (place < 0) throw new Refusal(CODES.invalidData);
      // Changes the list in place, so the deletion lasts only because memory hands back the same
      // array on the next call.
      cards.splice(place, 1);
      return ok();
    },
  },
];

/** The cards that the card gateway has kept for the customer. */
export const cardsOf = (customer: Customer): Card[] =>
  memory(customer, 'top-up cards', () => {
    const embossingName = `${customer.firstName} ${customer.familyName}`.toUpperCase();
    // The last digits are strings, which keeps the leading zero of 0937.
    return [
      { registrationId: 'card-1', cardBrand: 'MADA', lastDigits: '4821', embossingName },
      { registrationId: 'card-2', cardBrand: 'VISA', lastDigits: '0937', embossingName },
    ];
  });

export default family;
