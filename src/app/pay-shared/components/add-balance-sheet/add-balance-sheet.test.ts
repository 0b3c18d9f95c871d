import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { patch } from '@quorvin-mobile/utility';
import { provideFrame, startIn } from '../../../../../libs/utility/src/lib/testing/frame';
import { SavedCardsService } from '../../../pay-add-balance/service/saved-cards.service';
import { BevolaService } from '../../../pay-bevola/services/bevola.service';
import { BalanceService } from '../../services/balance.service';
import { PaySharedDataService } from '../../services/pay-shared-data.service';
import { AddBalanceSheetComponent } from './add-balance-sheet.component';

const IBAN = 'SA4420000001234567891234';
const CARD = { registrationId: '7', cardBrand: 'VISA', lastDigits: '1111', embossingName: 'Reem' };
const [NEW, STORED] = ['hyper-pay-add', 'APPLEPAY_SAVED_CARDS'];

it.each([
  { duringPayment: false, tier: 'G', cards: [], leadsTo: [NEW, 'iban-method', 'bevola'] },
  { duringPayment: false, tier: 'X', cards: undefined, leadsTo: [NEW, 'iban-method', 'bevola'] },
  { duringPayment: true, tier: 'G', cards: [], leadsTo: [NEW, 'iban-method'] },
  { duringPayment: true, tier: 'VOREL', cards: [CARD], leadsTo: [STORED, 'iban-method'] },
  {
    duringPayment: true,
    tier: undefined,
    cards: [CARD],
    leadsTo: [STORED, 'iban-method', 'quorvin-account-method'],
  },
])('for tier $tier, during a payment $duringPayment, leads to $leadsTo', (given) => {
  startIn('en');
  TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter([])] });
  const opened = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletTier: given.tier });
  TestBed.inject(SavedCardsService).list.set(given.cards);
  TestBed.inject(BevolaService).isActive.set(true);
  const sheet = TestBed.createComponent(AddBalanceSheetComponent);
  sheet.componentRef.setInput('duringPayment', given.duringPayment);
  TestBed.tick();

  const page = sheet.nativeElement as HTMLElement;
  page.querySelectorAll<HTMLElement>('.row').forEach((row) => row.click());
  expect(opened.mock.calls.map(([url]) => String(url).split('/').at(-1))).toEqual(given.leadsTo);
  expect(page.querySelectorAll('qo-copy-button')).toHaveLength(given.duringPayment ? 0 : 1);
  TestBed.inject(BalanceService).viban.set(IBAN);
  TestBed.tick();
  expect(page.querySelector('small')!.textContent.trim()).toBe(IBAN);
});
