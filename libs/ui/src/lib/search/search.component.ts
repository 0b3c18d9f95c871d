import { Component, effect, input, model, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldFocusDirective } from '../components/qo-input/field-focus';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
import { CLEAR, kitTexts } from '../kit-texts';

/** In milliseconds: whoever types on is not interrupted. */
const PAUSE = 1000;
const FOUND = {
  en: (count: number) => (count ? `${count} ${count === 1 ? 'result' : 'results'}` : 'No results'),
  ar: (count: number) => (count ? `عدد النتائج: ${count}` : 'لا توجد نتائج'),
};

/** Narrows the list under it with every letter. */
@Component({
  selector: 'qo-search',
  imports: [FieldFocusDirective, IconButtonComponent, IconComponent, TranslatePipe],
  template: `
    <label>
      <qo-icon name="search" />
      <input
        #box
        qoFieldFocus
        type="search"
        autocapitalize="off"
        autocomplete="off"
        [placeholder]="label() | translate"
        [attr.aria-label]="label() | translate"
        [value]="value()"
        (input)="value.set(box.value)"
        (keydown.enter)="finish($event)"
      />
    </label>
    @if (value()) {
      <button
        qoIcon="clear"
        tabindex="-1"
        [aria-label]="clearText()"
        (mousedown)="$event.preventDefault()"
        (click)="value.set('')"
      ></button>
    }
    <span class="spoken" role="status">{{ told() }}</span>
  `,
  styleUrl: './search.component.scss',
})
export class SearchComponent {
  /** What is searched. */
  readonly label = input.required<string>();
  /** What has been typed. */
  readonly value = model('');
  /** How many entries of the list match; nothing while it loads. */
  readonly found = input<number>();
  protected readonly clearText = kitTexts(CLEAR);
  protected readonly told = signal('');
  private readonly foundText = kitTexts(FOUND);

  constructor() {
    effect((onCleanup) => {
      const count = this.value() ? this.found() : undefined;
      const text = count === undefined ? '' : this.foundText()(count);
      this.told.set('');
      const timer = setTimeout(() => this.told.set(text), PAUSE);
      onCleanup(() => clearTimeout(timer));
    });
  }

  /** Enter closes the phone's keyboard; it must not send the form around the list, nor leave the layer around it. */
  protected finish(event: Event): void {
    event.preventDefault();
    const box = event.target as HTMLElement;
    const layer = box.closest<HTMLElement>('[aria-modal]');
    if (layer) layer.focus({ preventScroll: true });
    else box.blur();
  }
}
