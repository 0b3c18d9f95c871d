import { Component, inject } from '@angular/core';
import { BalanceService } from '../../pay-shared/services/balance.service';

/** The account number that fills the wallet by a transfer from any local bank. */
@Component({
  selector: 'orva-iban-method',
  standalone: false,
  templateUrl: './iban-method.component.html',
  styles: '.number { overflow-wrap: anywhere; white-space: normal; }',
})
export class IbanMethodComponent {
  protected readonly ibanNumber = inject(BalanceService).viban;
}
