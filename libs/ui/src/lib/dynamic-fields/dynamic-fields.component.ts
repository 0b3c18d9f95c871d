/*
 * Adapts the shared described form to the remittance fields: it fetches lists of choices, names
 * the key under which a field's value is kept and turns the items of a list into entries for the
 * picker. Lists arrive as items with code and desc, and prepareList makes entries with value and
 * text of them. A chosen entry goes to fieldChange, which stores it whole and then passes its
 * value on to getLOV.
 */
import { Component, inject } from '@angular/core';
import { Reply, XhrService } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { QoInputComponent } from '../components/qo-input/qo-input.component';
import { InputListComponent } from '../input-list/input-list.component';
import type { TextValueItem } from '../list-modal/text-value-item';
import { DescribedForm } from '../pay-dynamic-fields/described-form';
import type { CodeDescItem } from '../pay-list-modal/code-desc-item';
import { FieldDescriptor, FieldNames } from './field-descriptor';

/** The remittance application's form. Its values are kept by the position of their fields. */
@Component({
  selector: 'dynamic-fields',
  imports: [InputListComponent, QoInputComponent],
  templateUrl: './dynamic-fields.component.html',
  styleUrl: '../pay-dynamic-fields/pay-dynamic-fields.component.scss',
})
export class DynamicFieldsComponent extends DescribedForm<FieldDescriptor, TextValueItem> {
  private readonly xhr = inject(XhrService);
  /**
   * Keyed by the list object itself, not by its content: an equal list in a new array gets entries
   * of its own. The weak keys let prepared entries go once their list is no longer used elsewhere.
   */
  private readonly prepared = new WeakMap<CodeDescItem[], TextValueItem[]>();

  /**
   * Three of the types share the text control. DATE and DROPDOWN/TEXT have no entry, so looking
   * them up here gives undefined.
   */
  protected readonly controls = {
    [FieldNames.alphanumeric]: 'text',
    [FieldNames.text]: 'text',
    [FieldNames.number]: 'text',
    [FieldNames.dropdown]: 'list',
  } as const;

  /**
   * The reply is handed on as it comes, still with code and desc; the change to the picker's
   * entries happens in prepareList.
   */
  protected ask(path: string): Observable<Reply<CodeDescItem[]>> {
    return this.xhr.call({ method: 'GET', endPoint: path });
  }

  /**
   * The third field has the key "2". The search goes by identity, so the field must be the very
   * object from formFields: a copy gives "-1", and without a form the key is "undefined".
   * Reordering the fields changes their keys.
   */
  protected keyOf(field: FieldDescriptor): string {
    return String(this.formFields()?.indexOf(field));
  }

  /** The same list gives the same entries: the picker starts anew with every other one. */
  protected prepareList(list?: CodeDescItem[]): TextValueItem[] | undefined {
    // Only a list that is absent stays undefined; an empty one is prepared and remembered like the
    // others.
    if (!list) return undefined;
    const known = this.prepared.get(list);
    // The code becomes the value and the description the visible text, so { code: 'A', desc: 'B' }
    // turns into { value: 'A', text: 'B' }.
    const items = known ?? list.map(({ code, desc }) => ({ value: code, text: desc }));
    if (!known) this.prepared.set(list, items);
    return items;
  }

  protected fieldChange(entry: TextValueItem, field: FieldDescriptor): void {
    this.store(field, entry);
    this.getLOV(field, entry.value);
  }
}
