import { codeInMessage } from './code-in-message';

it.each([
  ['Your code is 4821. FA+9qCX9VSu', '4821'],
  ['رمز التفعيل:٤٨٢١', '4821'],
  ['4821 pays 1,500.00 SAR on 14-02-2026, card ending *12345', '4821'],
  ['Paying 1500.00 SAR with code 0567 9876 FA+9qCX9VSu 9876', undefined],
  ['Pay 1500 SAR with 4821', undefined],
  ['Your code is 482', undefined],
])('the code in "%s" is %s', (message, code) => {
  expect(codeInMessage(message, 'FA+9qCX9VSu')).toBe(code);
});

it('leaves out a mark that holds four digits', () => {
  expect(codeInMessage('<#> 4821 is your code FA+/1234/XY', 'FA+/1234/XY')).toBe('4821');
});
