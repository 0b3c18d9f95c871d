/*
 * Checks how a search key is matched against names in two scripts.
 */
import { itemsContaining } from './items-containing';

const BANKS = ['Saudi National Bank', 'بنك الرياض', 'Bank 247', 'Alinma'];

// The key is not trimmed: " bank" misses "Bank 247", which starts without a space.
it.each([
  { key: 'BANK', found: ['Saudi National Bank', 'Bank 247'] },
  { key: ' bank', found: ['Saudi National Bank'] },
  { key: 'الرياض', found: ['بنك الرياض'] },
  { key: '٢٤٧', found: [] },
  { key: '', found: BANKS },
])('finds $found.length for "$key"', ({ key, found }) => {
  expect(itemsContaining(BANKS, key, (bank) => bank)).toEqual(found);
});
