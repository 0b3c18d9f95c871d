/*
 * Binds the described form to its field types, its transport and the lists with an entry "other".
 * A choice is stored in the screen's object and then passed to getLOV, which empties and refills
 * the field that hangs on it. Own words are added to the stored choice, and a message about them
 * waits until the field is left or the screen finds its form invalid.
 */
import { Component, inject, signal } from '@angular/core';
import { PayXhrService, Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { FieldFocusDirective } from '../components/qo-input/field-focus';
import { QoInputComponent } from '../components/qo-input/qo-input.component';
import { DatePickerComponent } from '../datepicker/datepicker.component';
import { kitTexts, REQUIRED } from '../kit-texts';
import { PayInputListComponent } from '../pay-input-list/pay-input-list.component';
import type { CodeDescItem } from '../pay-list-modal/code-desc-item';
import { answerKey, choicesOf, hasOwnWords, isOther } from './answers';
import { DescribedForm } from './described-form';
import { ChosenEntry, DynamicFieldDescriptor, FieldNames } from './field-descriptor';

/** The form of an international beneficiary, as the back end describes it. */
@Component({
  selector: 'pay-dynamic-fields',
  imports: [DatePickerComponent, FieldFocusDirective, PayInputListComponent, QoInputComponent],
  templateUrl: './pay-dynamic-fields.component.html',
  styleUrl: './pay-dynamic-fields.component.scss',
})
export class PayDynamicFieldsComponent extends DescribedForm<DynamicFieldDescriptor, ChosenEntry> {
  private readonly xhr = inject(PayXhrService);
  /** Fields whose own words the customer has begun, and left. */
  private readonly left = signal<ReadonlySet<DynamicFieldDescriptor>>(new Set());

  /**
   * DROPDOWN/TEXT has no entry here: controlOf settles it by the field's list before it looks
   * here.
   */
  protected readonly controls = {
    [FieldNames.alphaNoDigits]: 'text',
    [FieldNames.text]: 'text',
    [FieldNames.number]: 'number',
    [FieldNames.date]: 'date',
    [FieldNames.listOfValue]: 'list',
    [FieldNames.listOfValueWithOtherOption]: 'list',
    [FieldNames.enumeration]: 'list',
  } as const;

  protected readonly requiredText = kitTexts(REQUIRED);

  protected ask(path: string): Observable<Reply<CodeDescItem[]>> {
    return this.xhr.call({ method: 'GET', endPoint: path });
  }

  protected keyOf(field: DynamicFieldDescriptor): string {
    return answerKey(field);
  }

  /**
   * Once a list has been asked for, it counts even when empty, so the field never falls back to
   * its first choices.
   */
  protected listOf(field: DynamicFieldDescriptor): CodeDescItem[] | undefined {
    return this.isDependent(field) ? this.lovsOf(field) : choicesOf(field);
  }

  protected isOther(field: DynamicFieldDescriptor): boolean {
    return isOther(field, this.entryOf(field));
  }

  /**
   * The new entry replaces the old one whole, own words included.
   */
  protected fieldChange(entry: ChosenEntry, field: DynamicFieldDescriptor): void {
    this.store(field, entry);
    this.getLOV(field, entry.code);
  }

  /** The customer's own words in place of a list's entry: English letters and spaces. */
  protected otherChange(box: HTMLInputElement, field: DynamicFieldDescriptor): void {
    // Anything but A to Z and spaces goes: "Uncle 7!" becomes "Uncle ". An entry must have been
    // chosen before.
    const textValue = box.value.replace(/[^A-Za-z ]/g, '');
    if (textValue !== box.value) box.value = textValue;
    // A copy: the entry itself belongs to the list
    this.store(field, { ...this.entryOf(field)!, textValue });
  }

  protected leave(field: DynamicFieldDescriptor): void {
    // A new Set, because a signal does not notice a change inside the old one.
    this.left.update((fields) => new Set(fields).add(field));
  }

  protected isToldOf(field: DynamicFieldDescriptor): boolean {
    // A form found invalid tells at once; otherwise the field must have been left.
    if (this.formValidity() && !this.left().has(field)) return false;
    return !hasOwnWords(field, this.entryOf(field));
  }
}
