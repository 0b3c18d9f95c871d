import { Pipe, PipeTransform } from '@angular/core';
import { Amount, formatAmount, formatShort } from './money';

/** Money, wherever it stands: 1,234.50 */
@Pipe({ name: 'amount' })
export class AmountPipe implements PipeTransform {
  transform(amount: Amount | null | undefined): string {
    return formatAmount(amount);
  }
}

/** For limits alone, which are round: 20,000 */
@Pipe({ name: 'shortAmount' })
export class ShortAmountPipe implements PipeTransform {
  transform(amount: Amount | null | undefined): string {
    return formatShort(amount);
  }
}
