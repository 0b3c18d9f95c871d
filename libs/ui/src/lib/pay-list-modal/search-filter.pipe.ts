/*
 * Narrows a list of entries to those whose description contains the key.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { itemsContaining } from '../picker/items-containing';
import type { CodeDescItem } from './code-desc-item';

@Pipe({ name: 'paySearchFilter' })
export class PaySearchFilterPipe implements PipeTransform {
  transform<T extends CodeDescItem>(
    list: readonly T[] | null | undefined,
    key: string | null | undefined,
  ): readonly T[] | null | undefined {
    // Codes are not searched; a missing list comes back as it is.
    return itemsContaining(list, key, ({ desc }) => desc);
  }
}
