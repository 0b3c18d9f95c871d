import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

/** A section's title with the link to the whole list, on a dark ground. */
@Component({
  selector: 'qo-show-all',
  imports: [TranslatePipe],
  template: `
    <h2>{{ title() | translate }}</h2>
    <button type="button" (click)="navigateTo()">
      <span>{{ allTitle() | translate }}</span>
    </button>
  `,
  styleUrl: './show-all.component.scss',
  host: { '[attr.title]': 'null' },
})
export class ShowAllComponent {
  private readonly router = inject(Router);

  /** The section's name. */
  readonly title = input('');
  /** The words of the link. */
  readonly allTitle = input('');
  /** The address of the whole list. */
  readonly redirectTo = input('');

  navigateTo(): void {
    if (this.redirectTo()) void this.router.navigate([this.redirectTo()]);
  }
}
