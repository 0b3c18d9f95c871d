import { exceeds, formatAmount, formatShort, product, readAmount, share, sum } from './money';

it.each([
  { text: '1,5', amount: undefined },
  { text: '1,000', amount: '1000' },
  { text: '1,234,567.25', amount: '1234567.25' },
  { text: '12,34,567', amount: undefined },
  { text: '1234,567', amount: undefined },
  { text: '0,125', amount: undefined },
  { text: '١٬٢٣٤٫٥', amount: '1234.5' },
  { text: '۱۲٫۵', amount: '12.5' },
  { text: '1e3', amount: undefined },
  { text: '1.5.1', amount: undefined },
  { text: '-.5', amount: '-0.5' },
  { text: '12.', amount: '12' },
  { text: '.', amount: undefined },
  { text: ' ', amount: undefined },
  { text: '10 SAR', amount: undefined },
])('reads $text as $amount', ({ text, amount }) => {
  expect(readAmount(text)?.toFixed()).toBe(amount);
});

it.each([
  { amount: 2.01, persons: 2, each: '1.01' },
  { amount: '250', persons: 3, each: '83.33' },
  { amount: '250', persons: 0, each: '250' },
  { amount: 'none', persons: 2, each: '0' },
])('gives each of $persons $each of $amount', ({ amount, persons, each }) => {
  expect(share(amount, persons).toFixed()).toBe(each);
});

it('multiplies exactly', () => {
  expect(product(0.57, 100).toNumber()).toBe(57);
  expect(product('4.35', '100').toNumber()).toBe(435);
  expect(product(undefined, 100).toNumber()).toBe(0);
});

it.each([
  { amounts: ['60.6', '40.7'], total: '101.30' },
  { amounts: [0.1, 0.2, null, ''], total: '0.30' },
  { amounts: ['1,000', '2.5'], total: '1,002.50' },
  { amounts: ['8250.755'], total: '8,250.76' },
])('adds $amounts exactly to $total', ({ amounts, total }) => {
  expect(formatAmount(sum(amounts))).toBe(total);
});

it.each([
  { amount: '100.01', limit: '100', answer: true },
  { amount: 100, limit: '100.00', answer: false },
  { amount: 'abc', limit: 100, answer: false },
])('$amount exceeds $limit: $answer', ({ amount, limit, answer }) => {
  expect(exceeds(amount, limit)).toBe(answer);
});

it.each([
  { amount: 1234.5, shown: '1,234.5' },
  { amount: '1500.00', shown: '1,500' },
  { amount: 0.0005, shown: '0.001' },
  { amount: -1234567.25, shown: '-1,234,567.25' },
  { amount: undefined, shown: '' },
])('shows $amount as $shown where no fixed decimals are wanted', ({ amount, shown }) => {
  expect(formatShort(amount)).toBe(shown);
});
