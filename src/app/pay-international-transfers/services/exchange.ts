import { Amount, formatAmount, readAmount } from '@quorvin-mobile/utility';
import type { Network } from './foreign-beneficiary';
import type { TransferQuote } from './transfer-order';

type Rate = NonNullable<ReturnType<typeof readAmount>>;

/** How much foreign money a riyal buys. The quote is the one for this amount in riyals; nothing without a rate. */
export function rateOf(
  network: Network,
  { exchangeRate, principleAmount }: TransferQuote,
  riyals: Amount,
): Rate | undefined {
  const [rate, arriving] = [readAmount(exchangeRate), readAmount(principleAmount)];
  if (network === 'western-union') return rate?.gt(0) ? rate : undefined;
  // The direct network writes riyals for a unit of foreign money with four decimals: too few when it is worth little.
  if (rate?.gt(1)) return readAmount(1)!.div(rate);
  return arriving?.gt(0) ? arriving.div(readAmount(riyals)!) : undefined;
}

/** By the unit that gives more than one: 1 SAR = 74.30 PKR, 1 USD = 3.75 SAR */
export const writeRate = (rate: Rate, currency: string): string =>
  rate.gte(1) ? exchange(1, 'SAR', rate, currency) : exchange(1, currency, rate, currency);

/** What an amount in riyals or in foreign money comes to: 1000 INR = 37.74 SAR */
export function exchange(typed: Amount, from: string, rate: Rate, currency: string): string {
  const amount = readAmount(typed)!;
  const [other, to] = from === 'SAR' ? [amount.times(rate), currency] : [amount.div(rate), 'SAR'];
  return `${amount.toFixed()} ${from} = ${formatAmount(other)} ${to}`;
}
