import { afterPick, emptyForm, isComplete } from './moi-form';

const item = { code: '1', desc: 'One' };
const list = (integrationTagName: string, parentIndex: string) => ({
  label: '',
  type: 'listOfValue',
  requiredInPaymentOrRefund: 'both' as const,
  required: true,
  integrationTagName,
  parentIndex,
});

it('lists that hang on each other in a circle keep the choice that was just made', () => {
  const form = emptyForm([list('A', 'C'), list('B', 'A'), list('C', 'B'), list('D', '')], 'refund');
  const filled = form.map((field) => ({ ...field, valueChecked: item, lovList: [item] }));
  const left = afterPick(filled, 'A', item).filter(({ valueChecked }) => valueChecked);
  expect(left.map(({ integrationTagName }) => integrationTagName)).toEqual(['A', 'D']);
});

it.each([
  { answer: 'is due', change: {}, goesOn: false },
  { answer: 'has brought items', change: { lovList: [item], isEmpty: false }, goesOn: false },
  { answer: 'has brought none', change: { lovList: [], isEmpty: true }, goesOn: true },
])('a required list whose answer $answer lets the customer go on: $goesOn', (given) => {
  const form = emptyForm(
    [list('Region', ''), list('City', 'Region'), list('Office', 'City')],
    'payment',
  );
  const picked = afterPick(form, 'Region', item);
  const answered = picked.map((field) =>
    field.integrationTagName === 'City' ? { ...field, ...given.change } : field,
  );
  expect(isComplete(answered)).toBe(given.goesOn);
  expect(isComplete(afterPick(answered, 'Region', item))).toBe(false);
});
