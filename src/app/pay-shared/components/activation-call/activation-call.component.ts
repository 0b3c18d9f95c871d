import { Component, computed, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';
import { environment } from '../../../../environments/environment';

/** Asks the customer to call the bank, which then activates the wallet. */
@Component({
  selector: 'pay-activation-call',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './activation-call.component.html',
  styles: ':host { display: contents; }',
})
export class ActivationCallComponent {
  private readonly isArabic = inject(LocaleService).isArabic;

  readonly later = output();

  protected readonly callCentre = environment.CALL_CENTRE;
  protected readonly callCentreDigits = computed(() =>
    this.isArabic() ? inArabicDigits(this.callCentre) : this.callCentre,
  );
}

function inArabicDigits(number: string): string {
  return number.replace(/\d/g, (digit) => '٠١٢٣٤٥٦٧٨٩'[+digit]);
}
