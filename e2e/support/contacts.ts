/** One person as the phone's address book hands them on. */
export type PhoneContact = {
  id: string;
  displayName?: string;
  phoneNumbers: { type: string; value: string }[];
};

const FIRST = ['ريم', 'ماجد', 'هند', 'يوسف', 'نورة', 'Salem', 'Aisha', 'Omar', 'Lina', 'Faris'];
const FAMILY = ['الساير', 'النخيلي', 'الوادي', 'Alharbi', 'Alotaibi', 'Alqahtani'];

const MARKS = { start: '\u202a', end: '\u202c', blank: '\u00a0' };

/** How people write a number that ends in the given eight digits; some of them are no mobile number. */
const WAYS: ((digits: string) => string[])[] = [
  (digits) => [`05${digits}`],
  (digits) => [`+9665${digits}`],
  (digits) => [`009665${digits}`],
  (digits) => [`05-${digits.slice(0, 4)}-${digits.slice(4)}`],
  (digits) => [`(05${digits[0]}) ${digits.slice(1, 4)} ${digits.slice(4)}`],
  (digits) => [`+966 5${digits[0]} ${digits.slice(1, 4)} ${digits.slice(4)}`],
  (digits) => [`${MARKS.start}+966${MARKS.blank}5${digits}${MARKS.end}`],
  (digits) => [arabicDigits(`05${digits}`)],
  (digits) => [`05${digits}`, `+9665${digits}`, `011${digits.slice(1)}`],
  (digits) => [`011${digits.slice(1)}`],
  (digits) => [`+96611${digits.slice(1)}`],
  (digits) => [`+9715${digits}`],
  () => ['920000000'],
  () => ['*900#'],
  () => [''],
  () => [],
];

const arabicDigits = (text: string): string =>
  text.replace(/\d/g, (digit) => String.fromCharCode(0x660 + Number(digit)));

/** 120 persons with every way of writing a number; a few have no name or an unusual one. */
export const PHONE_CONTACTS: PhoneContact[] = Array.from({ length: 120 }, (_, index) => {
  const numbers = WAYS[index % WAYS.length](String(50000000 + index * 7));
  const name = `${FIRST[index % FIRST.length]} ${FAMILY[index % FAMILY.length]}`;
  const unusual = ['', '<b>Bold</b>', `${name} `.repeat(8)][index / 20 - 1];
  return {
    id: String(index + 1),
    displayName: index ? (unusual ?? name) : undefined,
    phoneNumbers: numbers.map((value) => ({ type: 'MOBILE', value })),
  };
});
