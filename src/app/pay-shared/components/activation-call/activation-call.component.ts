import { Component, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { environment } from '../../../../environments/environment';

/** Asks the customer to call the bank, which then activates the wallet. */
@Component({
  selector: 'pay-activation-call',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './activation-call.component.html',
  styles: ':host { display: contents; }',
})
export class ActivationCallComponent {
  readonly later = output();

  protected readonly callCentre = environment.CALL_CENTRE;
}
