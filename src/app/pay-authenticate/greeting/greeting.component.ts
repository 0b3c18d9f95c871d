import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent, IconComponent, SymbolDirective } from '@quorvin-mobile/ui';
import { RouteService } from '@quorvin-mobile/utility';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { storedText } from '../../pay-shared/services/stored-text';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** The bar of the login and its menu: it greets whoever logged in last on this phone. */
@Component({
  selector: 'pay-greeting',
  imports: [IconButtonComponent, IconComponent, RouterLink, SymbolDirective, TranslatePipe],
  template: `
    <header class="header">
      @if (leadsTo() === 'menu') {
        <a class="icon-button" [routerLink]="menu" [attr.aria-label]="'Login.menu' | translate">
          <qo-icon name="menu" />
        </a>
      } @else {
        <button qoIcon="back" aria-label="Header.back" (click)="route.returnTo(login)"></button>
      }
      <p>
        {{ 'Login.welcome' | translate }} <bdi>{{ userName }}</bdi>
      </p>
      <svg class="mark" qoSymbol="mark"></svg>
    </header>
  `,
  styles: `
    :host {
      display: contents;
    }

    .header {
      grid-template-columns: auto 1fr auto;
      color: var(--text);
      background: var(--surface-welcome);
    }

    bdi {
      font-weight: 700;
    }

    .mark {
      --mark-tail: #fff;
    }
  `,
})
export class GreetingComponent {
  protected readonly route = inject(RouteService);
  readonly leadsTo = input.required<'menu' | 'login'>();
  protected readonly menu = address(PAGES.AUTHENTICATE, PAGES.SIDE_MENU);
  protected readonly login = address(PAGES.AUTHENTICATE, PAGES.LOGIN);
  protected readonly userName =
    storedText(LOCALSTORAGEENUM.USER_FIRST_EN_NAME) || storedText(LOCALSTORAGEENUM.MOBILENUMBER);
}
