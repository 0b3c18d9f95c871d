import { Component, input, output } from '@angular/core';
import { BottomOverlayComponent } from '@quorvin-mobile/ui';

/** The choice of the language, readable in both. */
@Component({
  selector: 'pay-language-sheet',
  imports: [BottomOverlayComponent],
  template: `
    <qo-bottom-overlay title="اللغة / Language" [show]="show()" (closed)="closed.emit()">
      <ul class="rows">
        @for (language of languages; track language.code) {
          <li>
            <button
              class="row"
              type="button"
              [lang]="language.code"
              (click)="chosen.emit(language.code)"
            >
              <span class="row-text">{{ language.name }}</span>
            </button>
          </li>
        }
      </ul>
    </qo-bottom-overlay>
  `,
})
export class LanguageSheetComponent {
  /** Opens and closes the sheet. */
  readonly show = input.required<boolean>();
  readonly chosen = output<string>();
  readonly closed = output();

  protected readonly languages = [
    { name: 'العربية', code: 'ar' },
    { name: 'English', code: 'en' },
  ];
}
