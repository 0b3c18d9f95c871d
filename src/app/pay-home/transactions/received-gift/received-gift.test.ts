import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { QoAlertModule } from '@quorvin-mobile/ui';
import { provideFrame, startIn } from '../../../../../libs/utility/src/lib/testing/frame';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { TransactionRecord } from '../../services/transaction-record';
import { PayReceivedGiftComponent } from './received-gift.component';

const GIFT = { amount: 100, beneficiaryName: 'Hind', mobileNumber: '0550009012' };

function open(gift: TransactionRecord): HTMLElement {
  TestBed.inject(PayTrxsService).transactionDetails.set({ ...GIFT, ...gift });
  const screen = TestBed.createComponent(PayReceivedGiftComponent);
  screen.detectChanges();
  return screen.nativeElement as HTMLElement;
}

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({
    imports: [QoAlertModule.forRoot({ closeOnEscape: true, animationDuration: 0 })],
    providers: [...provideFrame(), provideRouter([])],
  });
});

it.each([
  { transactionDescription: 'Happy Eid#201', message: 'Happy Eid', picture: 'birthday-cakee.svg' },
  {
    transactionDescription: 'Gate #5, 8 pm#302',
    message: 'Gate #5, 8 pm',
    picture: 'marrige-2.png',
  },
  { transactionDescription: 'Happy Eid#80', message: 'Happy Eid', picture: 'welcome-home-1.png' },
  { transactionDescription: 'Happy Eid#', message: 'Happy Eid', picture: 'cute-girl.svg' },
  { transactionDescription: 'Happy Eid#999', message: 'Happy Eid', picture: undefined },
  { transactionDescription: 'We are #one', message: 'We are #one', picture: undefined },
  { transactionDescription: '<b>Bold</b>', message: '<b>Bold</b>', picture: undefined },
  { transactionDescription: undefined, message: undefined, picture: undefined },
])('$transactionDescription never hides the money', ({ message, picture, ...gift }) => {
  const screen = open(gift);
  expect(screen.querySelector('.letter, .card')?.textContent).toBe(message);
  expect(screen.querySelector('img')?.getAttribute('src')?.split('/').at(-1)).toBe(picture);
  for (const text of ['Hind', '100.00 SAR', 'The amount has been added to your wallet'])
    expect(screen.textContent).toContain(text);
});

it('remembers each opened gift once', () => {
  for (const transactionRefNumber of ['G1', 'G2', 'G1']) open({ transactionRefNumber });
  expect(localStorage.getItem('giftsNo')).toBe('["G1","G2"]');
});
