import { Component, input } from '@angular/core';
import { LIST_SHEET_PARTS, ListSheet } from '../picker/list-sheet';
import { CodeDescItem, readCodeDesc } from './code-desc-item';
import { PaySearchFilterPipe } from './search-filter.pipe';

/** The full-screen list of `pay-input-list`. */
@Component({
  selector: 'pay-list-modal',
  imports: LIST_SHEET_PARTS,
  templateUrl: '../picker/list-sheet.html',
  styleUrl: '../picker/list-sheet.scss',
})
export class PayListModalComponent<T extends CodeDescItem> extends ListSheet<T> {
  /** Without one the list asks to choose. */
  override readonly title = input<string | null>();
  /** Classes for the layer. */
  override readonly theme = input('');

  protected readonly filter = new PaySearchFilterPipe();
  protected readonly read = readCodeDesc;
}
