import { TestBed } from '@angular/core/testing';
import { AlertService, PayAlertService } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';
import { provideFrame, startIn } from '../../../../libs/utility/src/lib/testing/frame';
import { CustomerMessages } from './customer-messages.service';

it('shows a name as it is written, also where the host draws markup', () => {
  startIn('en');
  TestBed.configureTestingModule({ providers: [provideFrame()] });
  TestBed.inject(LocaleService);
  const asked = vi.spyOn(TestBed.inject(AlertService), 'showAlert');
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'success');
  const messages = TestBed.inject(CustomerMessages);
  const message = 'Local_transfers.alert-text';
  const values = { name: 'Reem <i>Al Sayer</i>' };

  messages.ask({ message, title: message, yes: 'OK', no: 'CANCEL', values });
  expect(asked.mock.lastCall?.[0]).toBe('Do you want to delete Reem <i>Al Sayer</i>?');
  messages.tell('success', message, values);
  expect(told.mock.lastCall?.[0]).toContain('Reem &#60;i&#62;Al Sayer');
});
