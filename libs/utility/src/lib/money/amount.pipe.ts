import { Pipe, PipeTransform } from '@angular/core';
import { Amount, formatAmount } from './money';

/** How every amount is shown: 8,250.75 */
@Pipe({ name: 'amount' })
export class AmountPipe implements PipeTransform {
  transform(amount: Amount | null | undefined): string {
    return formatAmount(amount);
  }
}
