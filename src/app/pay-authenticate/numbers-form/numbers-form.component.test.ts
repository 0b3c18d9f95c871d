import { TestBed } from '@angular/core/testing';
import { provideFrame } from '../../../../libs/utility/src/lib/testing/frame';
import { NumbersFormComponent } from './numbers-form.component';

const RIGHT = { mobileNumber: '0512345678', poiNumber: '2123456789' };

it.each([
  { typed: RIGHT, ready: true },
  { typed: { ...RIGHT, mobileNumber: '0412345678' }, ready: false },
  { typed: { ...RIGHT, mobileNumber: '051234567' }, ready: false },
  { typed: { ...RIGHT, poiNumber: '3123456789' }, ready: false },
  { typed: { mobileNumber: RIGHT.mobileNumber, poiNumber: '' }, ready: false },
])('is ready for $typed: $ready, whichever is typed last', async ({ typed, ready }) => {
  TestBed.configureTestingModule({ providers: provideFrame() });
  for (const order of [0, 1]) {
    const form = TestBed.createComponent(NumbersFormComponent);
    form.componentRef.setInput('button', 'Next');
    await form.whenStable();
    const page = form.nativeElement as HTMLElement;
    const fields = [...page.querySelectorAll('input')];
    const entries = [typed.mobileNumber, typed.poiNumber].map((text, index) => ({ text, index }));
    for (const { text, index } of order ? entries.reverse() : entries) {
      fields[index].value = text;
      fields[index].dispatchEvent(new Event('input'));
    }
    await form.whenStable();
    expect(page.querySelector('button[type=submit]')?.hasAttribute('disabled')).toBe(!ready);
  }
});
