import { computed, inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';

/** The bank's code for each state of a card. */
export const CARD_STATUS = {
  withoutOnlinePurchase: 0,
  withOnlinePurchase: 100,
  stolen: 700,
  stopped: 850,
} as const;

export type CardStatusCode = (typeof CARD_STATUS)[keyof typeof CARD_STATUS];

/** One card as the bank describes it. */
export type CardRecord = {
  /** Sent back as it came. */
  cardIndex: number | string;
  cardNumber: string;
  maskedCardNumber: string;
  expiryDateMonthYear: string;
  linkedName?: { embossingName?: string };
  cardStatus: number | string;
};

/** With a code that must not stay on the phone. */
export type DeliveredCard = CardRecord & { cvv2?: string };

/** The code may come as a number or as its text. */
export const hasStatus = ({ cardStatus }: CardRecord, code: CardStatusCode): boolean =>
  String(cardStatus) === String(code);

/** A text key; nothing for a state that the bank alone knows. */
export const statusText = (status?: number | string): string =>
  Object.values(CARD_STATUS).some((code) => String(code) === String(status))
    ? `Cards.CardStatus.${status}`
    : '';

const { withoutOnlinePurchase, withOnlinePurchase, stopped } = CARD_STATUS;
const isValid = (card: CardRecord): boolean =>
  [withoutOnlinePurchase, withOnlinePurchase, stopped].some((code) => hasStatus(card, code));

const withoutCvv = ({ cvv2: _, ...card }: DeliveredCard): CardRecord => card;

/** The customer's digital cards, old ones included. */
@Service()
export class PayCardService {
  private readonly list = inject(CustomerSession).state<CardRecord[] | null | undefined>(
    () => undefined,
  );

  /** Undefined until the bank has told them; null while it may have issued one that is missing here. */
  readonly cards = this.list.asReadonly();
  /** The one that all screens are about: the last that can be used, or be made usable again. */
  readonly validCard = computed(() => this.cards()?.filter(isValid).at(-1));
  /** Only without a valid card: a second one would hide the first, which nobody could stop any more. */
  readonly mayIssue = computed(() => !!this.cards() && !this.validCard());

  take(cards: DeliveredCard[]): void {
    this.list.set(cards.map(withoutCvv));
  }

  /** The list may have been asked for meanwhile, and hold it already. */
  add(card: DeliveredCard): void {
    const isOther = ({ cardIndex }: CardRecord): boolean =>
      String(cardIndex) !== String(card.cardIndex);
    this.list.update((cards) => [...(cards ?? []).filter(isOther), withoutCvv(card)]);
  }

  changeStatus({ cardIndex }: CardRecord, cardStatus: CardStatusCode): void {
    this.list.update(
      (cards) =>
        cards &&
        cards.map((card) => (card.cardIndex === cardIndex ? { ...card, cardStatus } : card)),
    );
  }

  /** Only a list from the bank can tell now whether there is a new card. */
  forget(): void {
    this.list.set(null);
  }
}
