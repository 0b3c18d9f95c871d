import { Component, inject, input, output } from '@angular/core';
import { BottomOverlayComponent, IconComponent } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';

/** The choice of the language, readable in both. */
@Component({
  selector: 'pay-language-sheet',
  imports: [BottomOverlayComponent, IconComponent],
  template: `
    <qo-bottom-overlay title="اللغة / Language" [show]="show()" (closed)="closed.emit()">
      <ul class="rows">
        @for (language of languages; track language.code) {
          <li>
            <button
              class="row"
              type="button"
              [lang]="language.code"
              [attr.aria-current]="language.code === current() || null"
              (click)="chosen.emit(language.code)"
            >
              <span class="row-text">{{ language.name }}</span>
              @if (language.code === current()) {
                <qo-icon name="check" />
              }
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

  protected readonly current = inject(LocaleService).language;
  protected readonly languages = [
    { name: 'العربية', code: 'ar' },
    { name: 'English', code: 'en' },
  ];
}
