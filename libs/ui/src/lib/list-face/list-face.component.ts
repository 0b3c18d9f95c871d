import { Component, input, Resource } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';
import { IconName } from '../icon/icons';

/** How far a list has come, as `rxResource` and `AskedList` tell it. */
export type Loading = Pick<Resource<unknown>, 'isLoading' | 'error'> & { reload(): unknown };

/** Stands in place of a list that is loading, has failed or is empty. */
@Component({
  selector: 'qo-list-face',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (list().isLoading()) {
      <ul class="rows" aria-busy="true" [attr.aria-label]="'General_Text.loading' | translate">
        @for (row of [1, 2, 3]; track row) {
          <li class="row row-loading"></li>
        }
      </ul>
    } @else if (list().error()) {
      <div class="notice" role="alert">
        <qo-icon name="error" />
        <p>{{ failed() | translate }}</p>
        <button class="button button-quiet" type="button" (click)="list().reload()">
          {{ 'General_Text.try-again' | translate }}
        </button>
      </div>
    } @else {
      <div class="notice">
        <qo-icon [name]="icon()" />
        <p>{{ empty() | translate }}</p>
      </div>
    }
  `,
  styles: ':host { display: block; }',
})
export class ListFaceComponent {
  readonly list = input.required<Loading>();
  /** Says what could not be loaded. */
  readonly failed = input.required<string>();
  /** Says that there is nothing yet, where that can be. */
  readonly empty = input('');
  /** The icon over the empty list. */
  readonly icon = input<IconName>('info');
}
