import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

export type PageTabItem = {
  /** As the router reports addresses, with a leading slash. */
  route: string;
  /** A file of `assets/images/tabs`, without its ending. */
  icon: string;
  label: string;
};

/** Leads between addresses and marks the current one. */
@Component({
  selector: 'qo-page-tabbar',
  imports: [TranslatePipe],
  template: `
    @for (tab of TABS(); track tab.route) {
      <button
        type="button"
        [attr.aria-current]="tab.route === address() ? 'page' : null"
        (click)="goToTab(tab)"
      >
        <img [src]="'assets/images/tabs/' + tab.icon + '.svg'" alt="" />
        {{ tab.label | translate }}
      </button>
    }
  `,
  styleUrl: './qo-page-tabbar.component.scss',
  host: { role: 'navigation' },
})
export class QoPageTabbarComponent {
  private readonly router = inject(Router);

  /** The addresses, from the start of the line. */
  readonly TABS = input<PageTabItem[]>();

  protected readonly address = computed(() =>
    this.router.lastSuccessfulNavigation()?.finalUrl?.toString(),
  );

  goToTab({ route }: PageTabItem): void {
    void this.router.navigate([route]);
  }
}
