import { Component } from '@angular/core';
import { LIST_SHEET_PARTS, ListSheet } from '../picker/list-sheet';
import { SearchFilterPipe } from './search-filter.pipe';
import { readTextValue, TextValueItem } from './text-value-item';

/** The full-screen list of `qo-input-list`. */
@Component({
  selector: 'qo-list-modal',
  imports: LIST_SHEET_PARTS,
  templateUrl: '../picker/list-sheet.html',
  styleUrl: '../picker/list-sheet.scss',
})
export class ListModalComponent<T extends TextValueItem> extends ListSheet<T> {
  protected readonly filter = new SearchFilterPipe();
  protected readonly read = readTextValue;
}
