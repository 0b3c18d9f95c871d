import { booleanAttribute, Component, inject, input } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { IconButtonComponent } from '../../icon/icon-button.component';
import { BACK, kitTexts } from '../../kit-texts';

/** The sibling application's header. What the screen places inside stands at its end. */
@Component({
  selector: 'qo-page-header',
  imports: [IconButtonComponent],
  template: `
    <button qoIcon="back" [aria-label]="back()" (click)="goBack()"></button>
    <h1>{{ title() }}</h1>
    <ng-content />
  `,
  styleUrl: './qo-page-header.component.scss',
  host: { '[class.bg-color]': 'hasBgColor()', '[attr.title]': 'null' },
})
export class QoPageHeaderComponent {
  private readonly route = inject(RouteService);

  readonly title = input<string>();
  readonly hasBgColor = input(false, { transform: booleanAttribute });

  protected readonly back = kitTexts(BACK);

  goBack(): void {
    this.route.stepBack();
  }
}
