import { exceeds, formatAmount, formatShort, sum } from './money';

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
