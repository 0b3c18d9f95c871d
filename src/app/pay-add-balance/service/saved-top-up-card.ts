/** A payment card that the card gateway has kept for top-ups. */
export type SavedTopUpCard = {
  registrationId: string;
  cardBrand: string;
  lastDigits: string;
  embossingName: string;
};
