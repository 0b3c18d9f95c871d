import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';

/** A section's title with the link to the whole list, on a dark ground. */
@Component({
  selector: 'qo-show-all',
  template: `
    <h2>{{ title() }}</h2>
    <button type="button" (click)="navigateTo()">
      <span>{{ allTitle() }}</span>
    </button>
  `,
  styleUrl: './show-all.component.scss',
  host: { '[attr.title]': 'null' },
})
export class ShowAllComponent {
  private readonly router = inject(Router);

  readonly title = input('');
  readonly allTitle = input('');
  readonly redirectTo = input('');

  navigateTo(): void {
    if (this.redirectTo()) void this.router.navigate([this.redirectTo()]);
  }
}
