import { afterPick, emptyForm } from './moi-form';

it('lists that hang on each other in a circle keep the choice that was just made', () => {
  const item = { code: '1', desc: 'One' };
  const list = (integrationTagName: string, parentIndex: string) => ({
    label: '',
    type: 'listOfValue',
    requiredInPaymentOrRefund: 'both' as const,
    integrationTagName,
    parentIndex,
  });
  const form = emptyForm([list('A', 'C'), list('B', 'A'), list('C', 'B'), list('D', '')], 'refund');
  const filled = form.map((field) => ({ ...field, valueChecked: item, lovList: [item] }));
  const left = afterPick(filled, 'A', item).filter(({ valueChecked }) => valueChecked);
  expect(left.map(({ integrationTagName }) => integrationTagName)).toEqual(['A', 'D']);
});
