import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideFrame, startIn } from '../../../../../libs/utility/src/lib/testing/frame';
import {
  Beneficiary,
  PayContactsListService,
  PERSONS_FOR,
} from '../../services/pay-contacts-list.service';
import { PersonsFormComponent } from './persons-form.component';

const REEM: Beneficiary = { mobileNumber: '0550001234', nickName: 'Reem' };
const MAJED: Beneficiary = { mobileNumber: '0550005678', amount: 5, notes: 'Taxi' };
const chosen = [REEM, MAJED];

let service: PayContactsListService;

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter([])] });
  service = TestBed.inject(PayContactsListService);
  service.beneficiaries.set(chosen);
});

function open(plainNotes: boolean): HTMLElement {
  const form = TestBed.createComponent(PersonsFormComponent);
  form.componentRef.setInput('page', PERSONS_FOR.transfer);
  form.componentRef.setInput('nextLabel', 'split-bill.send');
  form.componentRef.setInput('plainNotes', plainNotes);
  TestBed.tick();
  return form.nativeElement as HTMLElement;
}

it.each([
  { amount: '', notes: '', kept: '', isReady: false },
  { amount: '0', notes: '', kept: 0, isReady: false },
  { amount: '1,000', notes: '', kept: '', isReady: false },
  { amount: '12.345', notes: '', kept: '', isReady: false },
  { amount: '0.01', notes: '', kept: 0.01, isReady: true },
  { amount: '١٢٫٥', notes: 'Gift_2 هدية', kept: 12.5, isReady: true },
  { amount: '10', notes: 'Hello!', kept: 10, isReady: false },
  { amount: '10', notes: 'Hello!', plainNotes: false, kept: 10, isReady: true },
])('takes "$amount" with the note "$notes": $isReady', (given) => {
  const page = open(given.plainNotes ?? true);
  const fields = page.querySelectorAll('input');
  [given.amount, given.notes].forEach((text, index) => {
    fields[index].value = text;
    fields[index].dispatchEvent(new Event('input'));
  });
  TestBed.tick();
  expect(service.beneficiaries()).toEqual([
    { ...REEM, amount: given.kept, notes: given.notes },
    MAJED,
  ]);
  expect(chosen[0]).toEqual({ mobileNumber: '0550001234', nickName: 'Reem' });
  expect(page.querySelector<HTMLButtonElement>('.foot button')!.disabled).toBe(!given.isReady);
});
