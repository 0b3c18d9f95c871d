import { booleanAttribute, Component, computed, input } from '@angular/core';
import { ListModalComponent } from '../list-modal/list-modal.component';
import { readTextValue, TextValueItem } from '../list-modal/text-value-item';
import { PickerBoxComponent } from '../picker/picker-box.component';
import { PickerField } from '../picker/picker-field';

/** A choice from a list of texts with codes, or a text of the screen's own that opens nothing. */
@Component({
  selector: 'qo-input-list',
  imports: [ListModalComponent, PickerBoxComponent],
  templateUrl: './input-list.component.html',
  styles: ':host { display: block; }',
})
export class InputListComponent<T extends TextValueItem> extends PickerField<T> {
  /** Opens no list: the screen answers the tap, and hands in what was chosen. */
  readonly cancelSearchModal = input(false, { transform: booleanAttribute });
  /** What such a field shows. */
  readonly outterValue = input<string | null>();

  protected readonly read = readTextValue;
  protected readonly value = computed(() => {
    if (this.cancelSearchModal()) return this.outterValue() ?? '';
    return this.displayCodeValue() ? this.shown().code : this.shown().text;
  });

  override openModal(isOpen: boolean): void {
    if (!this.cancelSearchModal()) super.openModal(isOpen);
  }
}
