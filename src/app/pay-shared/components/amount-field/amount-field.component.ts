import { booleanAttribute, Component, input, output } from '@angular/core';
import { QoInputComponent } from '@quorvin-mobile/ui';
import { RIYAL } from '../rows/detail-row';

/** How much, in riyals: a number, or the empty text. */
@Component({
  selector: 'pay-amount-field',
  imports: [QoInputComponent],
  template: `
    <qo-input
      fieldStyle="AMOUNT"
      newInputmode="decimal"
      required
      formValidity
      isQuorvinPay
      defValMidPos
      [DefVal]="riyal"
      [name]="name()"
      [label]="label()"
      [disabled]="disabled()"
      [inputModel]="amount()"
      (inputModelChange)="amountChange.emit($event)"
    />
  `,
  styles: ':host { display: contents; }',
})
export class AmountFieldComponent {
  readonly name = input('');
  readonly label = input('Home.latest-trx.amount');
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly amount = input<number | string>();
  readonly amountChange = output<number | string>();

  protected readonly riyal = RIYAL;
}
