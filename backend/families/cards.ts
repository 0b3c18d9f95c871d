import { sendCode, takeCode } from '../bank/codes.ts';
import { fullName, memory, type Customer } from '../bank/customer.ts';
import type { Call, Family } from '../bank/family.ts';
import { note } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

type Card = {
  cardIndex: number;
  cardNumber: string;
  maskedCardNumber: string;
  expiryDateMonthYear: string;
  nickname: string;
  linkedName: { embossingName: string };
  cardStatus: number | string;
  cardStatusDesc: string;
  cvv2: string;
};

const PATH = 'cards-management/v1/:walletNumber/cards';
const ACTIVE = 100;
const STOLEN = 700;
const STATUSES = [0, ACTIVE, STOLEN, 850];
const PIN = /^[0-9]{4}$/;
/** In years. */
const VALID_FOR = 5;

const family: Family = [
  { method: 'GET', path: PATH, answer: ({ customer }) => ok({ cards: cardsOf(customer) }) },
  {
    method: 'POST',
    path: `${PATH}/showNumber/prepare`,
    answer: (call) => {
      const { cardIndex } = named(call, call.body['cardIndex']);
      return ok({ otpRef: sendCode('card number', call.customer, cardIndex) });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/showNumber/confirm`,
    answer: (call) => {
      const { customer, body } = call;
      const card = named(call, body['cardIndex']);
      const asked = takeCode<number>('card number', customer, body['otpRef'], body['otp']);
      if (asked !== card.cardIndex) throw new Refusal(CODES.invalidData);
      const { cardNumber, linkedName, expiryDateMonthYear, cvv2: cvv } = card;
      const [month, year] = expiryDateMonthYear.split('/');
      return ok({
        cardNumber,
        cardHolderName: linkedName.embossingName,
        expiryDate: `20${year}-${month}-01`,
        cvv,
      });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/card-issuance/prepare`,
    answer: ({ customer }) => ok({ otpRef: sendCode('card issuance', customer) }),
  },
  {
    method: 'POST',
    path: `${PATH}/card-issuance`,
    answer: (call) => {
      const { customer } = call;
      takePin(call, 'card issuance');
      const cards = cardsOf(customer);
      const cardInfo = newCard(customer, cards.length + 1, ACTIVE);
      cards.push(cardInfo);
      note(customer, { transactionRequestType: 'CARD_ISSUE', transactionType: 'DR', amount: 0 });
      return ok({ cardInfo });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/:cardIndex/card-pin/prepare`,
    answer: (call) => {
      const { cardIndex } = named(call, call.params['cardIndex']);
      return ok({ otpRef: sendCode(`PIN of card ${cardIndex}`, call.customer) });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/:cardIndex/card-pin`,
    answer: (call) => {
      const { cardIndex } = named(call, call.params['cardIndex']);
      takePin(call, `PIN of card ${cardIndex}`);
      return ok();
    },
  },
  {
    method: 'POST',
    path: `${PATH}/status`,
    answer: (call) => {
      const card = named(call, call.body['cardIndex']);
      const status = call.body['status'];
      // What is stolen stays blocked.
      if (Number(card.cardStatus) === STOLEN || !STATUSES.includes(status as number))
        throw new Refusal(CODES.invalidData);
      card.cardStatus = status as number;
      return ok();
    },
  },
  {
    method: 'POST',
    path: 'cards-management/v1/:walletNumber/apple-pay-crypto',
    answer: ({ body }) => {
      if (!body['nonce']) throw new Refusal(CODES.invalidData);
      return ok({ cryptoPass: 'cGFzcw==', activateCode: 'Y29kZQ==', wrappedKey: 'a2V5' });
    },
  },
];

const cardsOf = (customer: Customer): Card[] =>
  memory(customer, 'cards', () =>
    customer.hasCards ? [newCard(customer, 1, String(STOLEN)), newCard(customer, 2, ACTIVE)] : [],
  );

function newCard(customer: Customer, cardIndex: number, cardStatus: number | string): Card {
  const last = String((Number(customer.walletNumber) * 7 + cardIndex * 1379) % 10000);
  const end = last.padStart(4, '0');
  const now = new Date();
  const month = String(now.getMonth() + 1).padStart(2, '0');
  return {
    cardIndex,
    cardNumber: `484783001652${end}`,
    maskedCardNumber: `4847 83** **** ${end}`,
    expiryDateMonthYear: `${month}/${(now.getFullYear() + VALID_FOR) % 100}`,
    nickname: '',
    linkedName: { embossingName: fullName(customer).toUpperCase() },
    cardStatus,
    cardStatusDesc: '',
    cvv2: String(100 + (Number(`${end}${cardIndex}`) % 900)),
  };
}

function named({ customer }: Call, index: unknown): Card {
  const card = cardsOf(customer).find(({ cardIndex }) => String(cardIndex) === String(index));
  if (!card) throw new Refusal(CODES.invalidData);
  return card;
}

/** The PIN is checked and not kept: without a machine or a shop nobody asks for it here. */
function takePin({ customer, session, body }: Call, purpose: string): void {
  if (!PIN.test(session.open(body['cardPinCode']))) throw new Refusal(CODES.invalidData);
  takeCode(purpose, customer, body['otpRef'], body['otp']);
}

export default family;
