import { readDate, writeDate } from './calendar-date';

it.each([
  { typed: '05/03/2024', date: '2024-03-05' },
  { typed: '2024-03-05', date: '2024-03-05' },
  { typed: '٠٥/٠٣/٢٠٢٤', date: '2024-03-05' },
  { typed: '29.02.2024', date: '2024-02-29' },
  { typed: '29/02/2023', date: undefined },
  { typed: '31/04/2024', date: undefined },
  { typed: '2024-03-1', date: undefined },
  { typed: '2024-00-10', date: undefined },
  { typed: 'tomorrow', date: undefined },
  { typed: '', date: undefined },
])('reads "$typed" as $date', ({ typed, date }) => {
  const read = readDate(typed);
  expect(read && writeDate(read, 'YYYY-MM-DD')).toBe(date);
});
