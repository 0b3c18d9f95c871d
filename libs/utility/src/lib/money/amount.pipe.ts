import { Pipe, PipeTransform } from '@angular/core';
import { Amount, formatShort } from './money';

/** How the balance and the limits are shown: 8,250.75 and 20,000 */
@Pipe({ name: 'shortAmount' })
export class ShortAmountPipe implements PipeTransform {
  transform(amount: Amount | null | undefined): string {
    return formatShort(amount);
  }
}
