import { booleanAttribute, Component, input } from '@angular/core';
import { kitTexts, OPTIONAL } from '../kit-texts';
import { CodeDescItem, readCodeDesc } from '../pay-list-modal/code-desc-item';
import { PayListModalComponent } from '../pay-list-modal/pay-list-modal.component';
import { PickerBoxComponent } from '../picker/picker-box.component';
import { PickerField } from '../picker/picker-field';

/** A choice from a list of values that the back end delivered. */
@Component({
  selector: 'pay-input-list',
  imports: [PayListModalComponent, PickerBoxComponent],
  templateUrl: './pay-input-list.component.html',
  styles: ':host { display: block; }',
  host: { '[attr.title]': 'null' },
})
export class PayInputListComponent<T extends CodeDescItem> extends PickerField<T> {
  /** The list's own title; without one it asks to choose. */
  readonly title = input<string | null>();
  /** Keeps the list closed; the tap still reaches the screen, which may open a list of its own. */
  readonly disabled = input(false, { transform: booleanAttribute });

  protected readonly read = readCodeDesc;
  protected readonly optional = kitTexts(OPTIONAL);
}
