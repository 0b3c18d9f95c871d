/*
 * Starts a small Angular app that frames the catalogue pages with links, two language buttons, an
 * alert element and a label naming the components under the pointer. The same `pages` array feeds
 * the router and the links, so a new top-level route gets its link without further work. Pointer
 * events bubble up to the document, `nameParts` turns their target into text, and the `pointedAt`
 * signal redraws the label.
 */
import { provideHttpClient } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  importProvidersFrom,
  inject,
  signal,
} from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter, RouterLink, RouterOutlet } from '@angular/router';
import {
  provideMissingTranslationHandler,
  provideTranslateLoader,
  provideTranslateService,
} from '@ngx-translate/core';
import { OTP_COUNTER, PayAlertModule, QoAlertToken } from '@quorvin-mobile/ui';
import {
  CustomLoader,
  DEBUG_LOG,
  LocaleConfigService,
  LocaleService,
  MissingText,
  XhrHost,
  XhrModule,
  XHRTOKEN,
} from '@quorvin-mobile/utility';
import { VOREL_WEB_HOST } from '../../sibling-app/authenticate/register-page';
import { PayXhrHost } from '../../src/app/pay-shared/services/xhr-host.service';
import { LANGUAGES } from '../../src/app/pay-utility/constants/language.const';
import { pages } from './pages';

/** Every control in its states, for the browser tests. `?founding` in the address shows the second palette. */
@Component({
  selector: 'pay-catalogue',
  imports: [PayAlertModule, RouterLink, RouterOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <nav>
      @for (page of pages; track page.path) {
        <a class="link" [routerLink]="page.path" queryParamsHandling="preserve">{{ page.path }}</a>
      }
      <button class="link" type="button" (click)="locale.changeLanguage('ar')">ar</button>
      <button class="link" type="button" (click)="locale.changeLanguage('en')">en</button>
    </nav>
    <pay-alert />
    <router-outlet />
    <aside dir="ltr" aria-hidden="true">{{ pointedAt() }}</aside>
  `,
  host: { '(document:pointerover)': 'nameParts($event)' },
  styles: `
    :host {
      position: relative;
      display: block;
      max-inline-size: var(--size-column);
      margin-inline: auto;
    }
    nav {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--space-3);
      padding-inline: var(--space-4);
    }
    aside {
      position: fixed;
      inset-block-end: 0;
      inset-inline-start: 0;
      z-index: 1;
      padding-inline: var(--space-2);
      background: var(--text);
      color: var(--surface-card);
      font-size: 0.75rem;
      pointer-events: none;
    }
  `,
})
class CatalogueComponent {
  protected readonly locale = inject(LocaleService);
  /**
   * A template reads class members, not imports, hence this field.
   */
  protected readonly pages = pages;
  /** The parts of the kit under the pointer, the outermost first. */
  protected readonly pointedAt = signal('');

  protected nameParts({ target }: Event): void {
    const parts: string[] = [];
    // Climbs from the target to the root and puts each match in front, which turns the walk from
    // inside out into outermost first. A plain button in qo-button in pay-terms gives
    // pay-catalogue, pay-terms, qo-button.
    for (let part = target as Element | null; part; part = part.parentElement)
      if (/^(qo|pay|orva)-/.test(part.localName)) parts.unshift(part.localName);
    // The frame's own element surrounds each page and would head each label, so it is dropped: the
    // example ends as "pay-terms › qo-button". Setting an equal string does not notify, so moving
    // about within one part redraws nothing.
    this.pointedAt.set(parts.filter((name) => name !== 'pay-catalogue').join(' › '));
  }
}

// Read once per load, before the app starts. The links preserve the query, so the palette also
// survives a reload on another page.
document.body.classList.toggle('founding-theme', location.search.includes('founding'));

// The backend addresses have no host, so requests go to the origin that serves the catalogue.
// `useExisting` makes both host tokens yield one instance, where `useClass` would build a second
// one with its own state.
bootstrapApplication(CatalogueComponent, {
  providers: [
    provideHttpClient(),
    provideRouter(pages),
    provideTranslateService({
      loader: provideTranslateLoader(CustomLoader),
      missingTranslationHandler: provideMissingTranslationHandler(MissingText),
    }),
    { provide: DEBUG_LOG, useValue: console.debug },
    { provide: LocaleConfigService, useValue: LANGUAGES },
    { provide: OTP_COUNTER, useValue: 120 },
    { provide: QoAlertToken, useValue: { closeOnEscape: true, animationDuration: 300 } },
    { provide: XHRTOKEN, useValue: { BACKEND_URL: '/quorvinpay/' } },
    { provide: XhrHost, useExisting: PayXhrHost },
    importProvidersFrom(XhrModule.forRoot({ BACKEND_URL: '/quorvinpay/vorel/' })),
    { provide: VOREL_WEB_HOST, useValue: '/gateway/' },
  ],
}).catch((error: unknown) => console.error(error));
