import { Pipe, PipeTransform } from '@angular/core';
import { itemsContaining } from '../picker/items-containing';
import type { TextValueItem } from './text-value-item';

@Pipe({ name: 'searchFilter' })
export class SearchFilterPipe implements PipeTransform {
  transform<T extends TextValueItem>(
    list: readonly T[] | null | undefined,
    key: string | null | undefined,
  ): readonly T[] | null | undefined {
    return itemsContaining(list, key, ({ text }) => text);
  }
}
