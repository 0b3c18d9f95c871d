/*
 * Draws a grid with one entry for each key of the icon table.
 */
import { Component } from '@angular/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { IconName, ICONS } from '../../../libs/ui/src/lib/icon/icons';

/** Every icon with its name. */
@Component({
  imports: [IconComponent],
  template: `
    @for (name of names; track name) {
      <p><qo-icon [name]="name" />{{ name }}</p>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(9rem, 1fr));
      gap: var(--space-3);
      padding: var(--space-4);
    }

    p {
      display: flex;
      gap: var(--space-2);
    }
  `,
})
export class IconsPage {
  /**
   * Object.keys is typed as string[], hence the cast. An icon added to ICONS appears here without
   * a change to the page.
   */
  protected readonly names = Object.keys(ICONS) as IconName[];
}
