import { isAnswered, keepAnswers } from './answers';
import { DynamicFieldDescriptor, DynamicValues } from './field-descriptor';

const name = { index: 'NAME', type: 'alphaNoDigits', minWidth: 2, maxWidth: 10 };
const number = { index: 'NUMBER', type: 'number', minWidth: 3, maxWidth: 5 };
const address = { index: 'BEN.ADDRESS', type: 'text' };
const relation = { index: 'RELATION', type: 'listOfValueWithOtherOption', minWidth: 3 };
const other = { code: 'other', desc: 'Other' };

it.each<{ field: DynamicFieldDescriptor; value?: DynamicValues[string]; passes: boolean }>([
  { field: { ...name, required: true }, passes: false },
  { field: name, passes: true },
  { field: { ...name, required: true }, value: 'Abu Bakr', passes: true },
  { field: name, value: 'Ali 2', passes: false },
  { field: name, value: 'A', passes: false },
  { field: name, value: 'Abdulrahman', passes: false },
  { field: number, value: '0123', passes: true },
  { field: number, value: '12', passes: false },
  { field: { ...address, required: true }, value: '12 Beach Road', passes: true },
  { field: address, value: 'Road, 12', passes: false },
  { field: { index: 'JOB', type: 'text' }, value: 'نجار', passes: true },
  { field: { index: 'BORN', type: 'date', maxWidth: 8 }, value: '1990-04-17', passes: true },
  { field: { ...relation, required: true }, passes: false },
  { field: relation, value: { code: '01', desc: 'Me' }, passes: true },
  { field: relation, value: other, passes: false },
  { field: relation, value: { ...other, textValue: 'Un' }, passes: false },
  { field: relation, value: { ...other, textValue: 'Uncle' }, passes: true },
  { field: { ...relation, minWidth: undefined }, value: other, passes: false },
  { field: { index: 'SIGNED', type: 'signature', required: true }, passes: true },
])('$value in $field passes: $passes', ({ field, value, passes }) => {
  expect(isAnswered(field, { [field.index!]: value })).toBe(passes);
});

it('keeps of the answers what another description of the form still takes', () => {
  const list = (...codes: string[]) => ({
    type: 'listOfValue',
    lovList: codes.map((code) => ({ code, desc: `new ${code}` })),
  });
  const fields = [
    { index: 'TEXT', type: 'text' },
    { index: 'HALF TYPED', type: 'number', minWidth: 3 },
    { index: 'OFFERED', ...list('1', '2') },
    { index: 'GONE', ...list('2') },
    { index: 'PARENT', ...list('1'), hasDepend: true },
    { index: 'LIST NOW', ...list('1') },
    { index: 'TEXT NOW', type: 'text' },
  ];
  const chosen = { code: '1', desc: 'old 1' };
  const values = {
    TEXT: 'Leila',
    'HALF TYPED': '12',
    OFFERED: chosen,
    GONE: chosen,
    PARENT: chosen,
    'LIST NOW': '1',
    'TEXT NOW': chosen,
    'ASKED NO MORE': 'x',
  };
  expect(keepAnswers(fields, values)).toEqual({
    TEXT: 'Leila',
    OFFERED: { code: '1', desc: 'new 1' },
  });
});
