import { booleanAttribute, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RouteService } from '@quorvin-mobile/utility';
import { IconButtonComponent } from '../../icon/icon-button.component';
import { BACK, kitTexts } from '../../kit-texts';

/** The sibling application's header. What the screen places inside stands at its end. */
@Component({
  selector: 'qo-page-header',
  imports: [IconButtonComponent, TranslatePipe],
  template: `
    <button qoIcon="back" [aria-label]="back()" (click)="goBack()"></button>
    @if (title()) {
      <h1>{{ title() | translate }}</h1>
    }
    <ng-content />
  `,
  styleUrl: './qo-page-header.component.scss',
  host: { '[class.bg-color]': 'hasBgColor()', '[attr.title]': 'null' },
})
export class QoPageHeaderComponent {
  private readonly route = inject(RouteService);

  /** The name of the screen, unless its content begins with that. */
  readonly title = input('');
  /** Deep blue behind it; else it shows the ground on which it stands. */
  readonly hasBgColor = input(false, { transform: booleanAttribute });

  protected readonly back = kitTexts(BACK);

  goBack(): void {
    this.route.stepBack();
  }
}
