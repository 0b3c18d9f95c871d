import { Pipe, PipeTransform } from '@angular/core';
import { Amount, formatAmount, formatShort } from './money';

/** How an amount is shown: 8,250.50 */
@Pipe({ name: 'amount' })
export class AmountPipe implements PipeTransform {
  transform(amount: Amount | null | undefined): string {
    return formatAmount(amount);
  }
}

/** How the balance and the limits are shown: 8,250.75 and 20,000 */
@Pipe({ name: 'shortAmount' })
export class ShortAmountPipe implements PipeTransform {
  transform(amount: Amount | null | undefined): string {
    return formatShort(amount);
  }
}
