import { Pipe, PipeTransform } from '@angular/core';
import { toEnglishDigitsOnly } from '@quorvin-mobile/utility';

/** The records with a member that contains the text, in letters of any case and digits of any script. */
@Pipe({ name: 'filter' })
export class FilterPipe implements PipeTransform {
  transform<T extends object>(list: readonly T[], text: string): readonly T[] {
    const wanted = comparable(text);
    return list.filter((record) =>
      Object.values(record).some((value) => comparable(value).includes(wanted)),
    );
  }
}

const comparable = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number'
    ? toEnglishDigitsOnly(String(value)).toLowerCase()
    : '';
