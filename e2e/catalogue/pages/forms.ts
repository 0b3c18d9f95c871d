/*
 * Shows two forms built from field descriptions, one above the other, and prints what they hold.
 * The first takes its fields from a computed list that is rebuilt when the language changes, the
 * second from a fixed list. Each form is handed a plain object of the page as its model. One press
 * of the button turns the shared validity flag to false and writes both objects as JSON to the
 * output.
 */
import { Component, computed, inject, signal } from '@angular/core';
import {
  DynamicFieldDescriptor,
  DynamicFieldsComponent,
  DynamicValues,
  FieldDescriptor,
  PayDynamicFieldsComponent,
  TextValueItem,
} from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';

const RELATIONS = [
  { code: 'FATHER', desc: 'Father' },
  { code: 'other', desc: 'Other' },
];

/** Both forms that the back end describes. */
@Component({
  imports: [DynamicFieldsComponent, PayDynamicFieldsComponent],
  template: `
    <div class="screen-inset">
      <pay-dynamic-fields
        [formFields]="fields()"
        [inputModel]="values"
        [formValidity]="validity()"
      />
      <button class="button" type="button" (click)="check()">next</button>
      <dynamic-fields [formFields]="twin" [inputModel]="twinValues" [formValidity]="validity()" />
      <output>{{ result() }}</output>
    </div>
  `,
})
export class FormsPage {
  private readonly locale = inject(LocaleService);
  protected readonly values: DynamicValues = {};
  protected readonly twinValues: Record<string, string | TextValueItem | undefined> = {};
  protected readonly validity = signal(true);
  protected readonly result = signal('');

  /**
   * Labels are paired with fields by position: index 3 joins 'Relation' to BEN.RELATION. A field
   * added or moved here needs the same change in both word lists, or the labels after it shift.
   */
  protected readonly fields = computed<DynamicFieldDescriptor[]>(() => {
    const words = this.locale.isArabic()
      ? ['الاسم الأول', 'الهاتف', 'تاريخ الميلاد', 'صلة القرابة', 'البنك', 'الفرع']
      : ['First name', 'Telephone', 'Date of birth', 'Relation', 'Bank', 'Branch'];
    // The type leaves out the label, which the map below adds. BEN.BANK points to its dependent
    // field through dependantLov, whose 'BRANCH' has to equal the fieldName of the last field, not
    // its index.
    const fields: Omit<DynamicFieldDescriptor, 'label'>[] = [
      { index: 'BEN.NAME', type: 'alphaNoDigits', required: true },
      { index: 'BEN.PHONE', type: 'number', minWidth: 5, maxWidth: 12 },
      { index: 'BEN.BIRTH', type: 'date', required: true },
      {
        index: 'BEN.RELATION',
        type: 'listOfValueWithOtherOption',
        required: true,
        lovList: RELATIONS,
        minWidth: 3,
        maxWidth: 20,
      },
      {
        index: 'BEN.BANK',
        type: 'listOfValue',
        required: true,
        lovList: [{ code: 'A', desc: 'Alpha Bank' }],
        hasDepend: true,
        dependantLov: 'BRANCH',
      },
      { index: 'BEN.BRANCH', type: 'DROPDOWN/TEXT', required: true, fieldName: 'BRANCH' },
    ];
    return fields.map((field, index) => ({ ...field, label: words[index] }));
  });

  protected readonly twin: FieldDescriptor[] = [
    { fieldStyle: 'TEXT', fieldLabel: 'Name', fieldName: 'name', mandatory: true },
    { fieldStyle: 'DATE', fieldLabel: 'Date', fieldName: 'date' },
    {
      fieldStyle: 'DROPDOWN',
      fieldLabel: 'Country',
      fieldName: 'country',
      lovs: [{ code: 'EG', desc: 'Egypt' }],
      hasDepend: true,
      dependantLov: 'city',
    },
    { fieldStyle: 'DROPDOWN/TEXT', fieldLabel: 'City', fieldName: 'city' },
  ];

  /**
   * The models are plain objects and not signals, so the text is a snapshot: later input shows
   * only after another press.
   */
  protected check(): void {
    this.validity.set(false);
    this.result.set(JSON.stringify([this.values, this.twinValues]));
  }
}
