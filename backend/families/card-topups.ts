import { randomUUID } from 'node:crypto';
import Big from 'big.js';
import type { Customer } from '../bank/customer.ts';
import type { Call, Family, Page } from '../bank/family.ts';
import { book, type Movement } from '../bank/ledger.ts';
import { CODES, ok, Refusal, SUCCESS, type Reply } from '../bank/reply.ts';
import { takeSwitch } from '../bank/switches.ts';
import { cardsOf, type Card } from './topup-cards.ts';

type CheckOut = {
  customer: Customer;
  amount: string;
  cardBrand: string;
  /** Only a saved card is known before the payment. */
  card?: Card;
  checkoutId: string;
  redirectUrl: string;
  transactionRefNumber: string;
  /** The customer has paid: from here on the card may be charged, whatever becomes of their page. */
  isCharging?: boolean;
  /** Unset until the gateway reports how the payment has ended. */
  outcome?: Reply;
};

type CardEntries = { number?: string; createRegistration?: string };

const PATH = 'cards-management/v1/:walletNumber';
const FEES = { feeAmount: '2.00', vatAmount: '0.30', bankFeeAmount: '1.00', bankVatAmount: '0.15' };
const NO_FEES = { feeAmount: '0', vatAmount: '0', bankFeeAmount: '0', bankVatAmount: '0' };

const checkOuts: CheckOut[] = [];

const feesFor = (cardBrand: string) => (cardBrand.startsWith('mada') ? NO_FEES : FEES);
export const gatewayFor = (amount: string | number) =>
  new Big(amount).toFixed(2).endsWith('.99') ? 'CLICKPAY' : 'HYPERPAY';

/** What a top-up costs, and which gateway takes it. Also for cards that pay by Apple Pay, such as "mada_apay". */
export const quote = ({ query }: Call): Reply =>
  ok({ ...feesFor(query['card-brand']), paymentGateway: gatewayFor(query['amount']) });

/** Fills the wallet. The fees are the card's. */
export function topUp(customer: Customer, cardBrand: string, amount: string): Movement {
  const { feeAmount, vatAmount, bankFeeAmount, bankVatAmount } = feesFor(cardBrand);
  return book(customer, {
    transactionType: 'CR',
    transactionRequestType: `CIN_CARD_${cardBrand.toUpperCase().replace('MASTERCARD', 'MASTER')}`,
    amount,
    fees: feeAmount,
    vat: vatAmount,
    bankFeesAmount: Number(bankFeeAmount),
    bankVatAmount: Number(bankVatAmount),
  });
}

const family: Family = [
  { method: 'GET', path: `${PATH}/fees/hyperpay-topup`, answer: quote },
  {
    method: 'POST',
    path: `${PATH}/credit-topup/check-out`,
    answer: ({ customer, body, language }) => {
      const { amount, cardBrand, cardRegistrationId } = body as Record<string, string>;
      const card = cardsOf(customer).find((one) => one.registrationId === cardRegistrationId);
      if ((cardRegistrationId && !card) || !new Big(amount).gt(0))
        throw new Refusal(CODES.invalidData);
      const paymentGateway = gatewayFor(amount);
      const id = randomUUID();
      const checkOut: CheckOut = {
        customer,
        amount,
        cardBrand,
        card,
        checkoutId: `check-out-${id}`,
        redirectUrl:
          paymentGateway === 'CLICKPAY' ? `/gateway/clickpay/${id}?language=${language}` : id,
        transactionRefNumber: `payment-${id}`,
      };
      checkOuts.push(checkOut);
      const { checkoutId, redirectUrl, transactionRefNumber } = checkOut;
      return ok({ paymentGateway, checkoutId, redirectUrl, transactionRefNumber });
    },
  },
  {
    method: 'GET',
    path: `${PATH}/credit-topup/:reference/status`,
    answer: ({ customer, params: { reference } }) => {
      const checkOut = checkOuts.find(
        (one) =>
          one.customer === customer &&
          [one.checkoutId, one.redirectUrl, one.transactionRefNumber].includes(reference),
      );
      if (!checkOut) throw new Refusal(CODES.unknownRequest, 'ERROR', 404);
      if (!checkOut.outcome && checkOut.isCharging) throw new Refusal(CODES.paymentUnderWay);
      // Whoever reads that nothing was paid may pay anew: this check-out charges no card any more.
      checkOut.outcome ??= new Refusal(CODES.cardNotCharged).reply;
      return checkOut.outcome;
    },
  },
];

/** False when a switch leaves the gateway hanging over this payment: the next report ends it. */
function charge(page: string, checkOut: CheckOut, type: Reply['status']['type']): boolean {
  checkOut.isCharging = true;
  if (takeSwitch(page, checkOut.customer.walletNumber)?.do === 'hang') return false;
  settle(checkOut, type);
  return true;
}

/** The gateway's report. Money moves here, once, and not when somebody asks for the outcome. */
function settle(checkOut: CheckOut, type: Reply['status']['type']): void {
  if (checkOut.outcome) return;
  checkOut.outcome = new Refusal(CODES.cardNotCharged).reply;
  if (type === 'ERROR') return;
  const { customer, amount, cardBrand } = checkOut;
  try {
    const { transactionRefNumber } = topUp(customer, cardBrand, amount);
    const { feeAmount, vatAmount } = feesFor(cardBrand);
    checkOut.outcome = {
      status: { ...SUCCESS, type },
      response: {
        transactionId: transactionRefNumber,
        totalTransactionAmount: new Big(amount).toFixed(2),
        feeAmount,
        vatAmount,
      },
    };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}

function payByCard(
  page: string,
  checkOut: CheckOut,
  { number = '', createRegistration }: CardEntries,
): boolean {
  const { customer, card, cardBrand } = checkOut;
  const lastDigits = card?.lastDigits ?? number.replace(/\D/g, '').slice(-4);
  const isOver = charge(page, checkOut, lastDigits.endsWith('0') ? 'ERROR' : 'SUCCESS');
  if (!card && createRegistration && checkOut.outcome?.status.type === 'SUCCESS')
    cardsOf(customer).push({
      registrationId: randomUUID(),
      cardBrand: cardBrand.toUpperCase(),
      lastDigits,
      embossingName: `${customer.firstName} ${customer.familyName}`.toUpperCase(),
    });
  return isOver;
}

const findByForm = (id?: string): CheckOut | undefined =>
  checkOuts.find(({ redirectUrl }) => redirectUrl === id);

/** Draws the card form into the page, and says in the gateway's two messages that the payment has ended. */
const widget = (id: string, isSaved: boolean): string => `{
  const form = document.querySelector('form.paymentWidgets');
  const texts = document.documentElement.lang === 'ar'
    ? { number: 'رقم البطاقة', cvv: 'رمز الأمان', pay: 'ادفع' }
    : { number: 'Card number', cvv: 'Security code', pay: 'Pay' };
  const field = (name) => '<label>' + texts[name] +
    '<input name="' + name + '" dir="ltr" inputmode="numeric" autocomplete="off" required></label>';
  if (form) {
    form.innerHTML = '<div class="wpwl-form-card">' + (${isSaved} ? '' : field('number')) +
      field('cvv') + '<button class="wpwl-button">' + texts.pay + '</button></div>';
    form.addEventListener('submit', async (event) => {
      event.preventDefault();
      await fetch('/gateway/cards/v1/${id}/payment', {
        method: 'POST',
        body: new URLSearchParams(new FormData(form)),
      });
      postMessage('{"result":true}', location.origin);
      postMessage({ method: 'asyncRedirect' }, location.origin);
    });
    wpwlOptions.onReady();
  }
}`;

/** How a customer may leave the second gateway. "stay" pays and leads nowhere. */
const WAYS = {
  SUCCESS: { ar: 'ادفع', en: 'Pay' },
  WARNING: { ar: 'ادفع، قيد المراجعة', en: 'Pay, under review' },
  ERROR: { ar: 'ارفض', en: 'Decline' },
  stay: { ar: 'ادفع وابق هنا', en: 'Pay and stay here' },
};

export const pages: Page[] = [
  {
    method: 'GET',
    path: '/gateway/cards/v1/paymentWidgets.js',
    answer: (request, reply) => {
      const checkOut = findByForm((request.query as Record<string, string>)['checkoutId']);
      if (!checkOut) return reply.code(404).send();
      return reply.type('text/javascript').send(widget(checkOut.redirectUrl, !!checkOut.card));
    },
  },
  {
    method: 'POST',
    path: '/gateway/cards/v1/:id/payment',
    answer: (request, reply) => {
      const checkOut = findByForm((request.params as Record<string, string>)['id']);
      if (!checkOut) return reply.code(404).send();
      const isOver = payByCard(request.url, checkOut, request.body as CardEntries);
      return isOver ? reply.send() : reply.hijack();
    },
  },
  {
    method: 'GET',
    path: '/gateway/clickpay/:id',
    answer: (request, reply) => {
      const { language } = request.query as Record<string, string>;
      const texts = language === 'en' ? 'en' : 'ar';
      const { id } = request.params as Record<string, string>;
      const buttons = Object.entries(WAYS).map(
        ([way, text]) =>
          `<button name="way" value="${way}" formaction="${way === 'stay' ? 'paid' : 'result'}"
            style="font: inherit">${text[texts]}</button>`,
      );
      return reply.type('text/html; charset=utf-8').send(`<!doctype html>
        <html lang="${texts}" dir="${texts === 'ar' ? 'rtl' : 'ltr'}">
        <meta name="viewport" content="width=device-width">
        <title>ClickPay</title>
        <body style="font: 18px system-ui"><h1>ClickPay</h1>
        <form style="display: grid; gap: 1em">
          <input type="hidden" name="id" value="${encodeURIComponent(id)}">
          ${buttons.join('')}
        </form>`);
    },
  },
  ...['result', 'paid'].map((end): Page => ({
    method: 'GET',
    path: `/gateway/clickpay/${end}`,
    answer: (request, reply) => {
      const { id, way } = request.query as Record<string, string>;
      const checkOut = checkOuts.find((one) => one.transactionRefNumber === `payment-${id}`);
      if (!checkOut) return reply.code(404).send();
      const type = way === 'stay' ? 'SUCCESS' : (way as Reply['status']['type']);
      if (!charge(request.url, checkOut, type)) return reply.hijack();
      return reply.type('text/html; charset=utf-8').send('<!doctype html><h1>✓</h1>');
    },
  })),
];

export default family;
