import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import {
  ActivationEnd,
  Data,
  Event,
  GuardsCheckEnd,
  NavigationCancel,
  NavigationCancellationCode,
  NavigationEnd,
  NavigationError,
  NavigationStart,
  Params,
  Router,
} from '@angular/router';
import { BehaviorSubject } from 'rxjs';
import { BroadcastService } from './broadcast';
import { LocaleService } from './modules/translation/services/locale.service';
import { DEBUG_LOG } from './phone/log';
import { Animations_Triggers } from './routing/enums/animations-triggers-enums';

type HistoryEntry = {
  /** Of each navigation that has ended there: after quick steps the browser may still hold an earlier one. */
  ids: number[];
  url: string;
  /** The address that was asked for; a route may have redirected it. */
  asked: string;
  resolvedData: Data;
  queryParams: Params;
};

const CLEARED: HistoryEntry[] = [];
/** In the history of every browser. */
const MOST_ENTRIES = 50;

/** `info` of a navigation that slides like a step back. */
const LEADS_BACK = 'leads back';

/** The state of the entry that an arrow leaves ahead: the screen before it once more, where Forward must not end. */
type Spare = { spareOf?: string };

let close: (() => void) | undefined;
let isReturning = false;
let shownUrl = '';

/** The browser's Back then closes this layer, and the screen beneath stays, until the returned function is called. */
export function closesOnBack(layer: () => void): () => void {
  close = layer;
  return () => (close = undefined);
}

// From the start: only the first listener can keep a step from the router.
addEventListener('popstate', (event) => {
  const spareOf = (event.state as Spare | null)?.spareOf;
  if (spareOf) {
    event.stopImmediatePropagation();
    isReturning = spareOf === shownUrl;
    history.back();
    return;
  }
  if (isReturning) {
    isReturning = false;
    // Else an arrow has led on meanwhile, and the browser no longer returns.
    if (new URL(shownUrl, location.href).href === location.href) event.stopImmediatePropagation();
    return;
  }
  if (!close) return;
  event.stopImmediatePropagation();
  isReturning = true;
  history.forward();
  close();
});

/** The browser's history as far as this run knows it, and the side from which each next page slides in. */
@Service()
export class RouteService {
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly broadcast = inject(BroadcastService);
  private readonly locale = inject(LocaleService);
  private readonly log = inject(DEBUG_LOG);

  history: HistoryEntry[] = [];
  readonly previousUrl$ = new BehaviorSubject<string | null>(null);
  readonly currentUrl$ = new BehaviorSubject<string | null>(null);
  /** For a screen that steps back in its own way. */
  customBackAction = false;
  /** Where the steps under way are meant to end: frames inside a page have entries of their own in the history. */
  returnsTo?: string;

  private entries: HistoryEntry[] = [];
  private index = 0;
  private start = new NavigationStart(0, '');
  private isRedirected = false;
  private resolvedData: Data = {};
  private queryParams: Params = {};
  private isBack = false;

  /** Called once, when somebody listens on the broadcast bus. */
  init(): void {
    this.router.events.subscribe((event) => this.follow(event));
  }

  /** Opens an earlier screen again, without a new entry in the history: where it was, or in place of the current one. */
  returnTo(url: string): void {
    if (!this.stepBackTo(url))
      void this.router.navigateByUrl(url, { replaceUrl: true, info: LEADS_BACK });
  }

  /** As many steps back as lead to the address. Answers false, and does nothing, where the history lacks it. */
  stepBackTo(url: string): boolean {
    // A second tap would go as many steps again.
    if (this.returnsTo) return true;
    const visited = this.entries.slice(0, this.index).map((entry) => leadsTo(entry, url));
    const at = visited.lastIndexOf(true);
    if (at < 0) return false;
    this.returnsTo = this.entries[at].url;
    // Steps of frames inside the page count, too: from one more entry on top, the page itself steps for certain.
    const spare: Spare = { spareOf: this.entries[this.index].url };
    this.location.go(this.location.path(true), '', spare);
    // The browser forgets what lies far behind, but Firefox counts it until a moment later.
    const reach = Math.min(history.length, MOST_ENTRIES) - 1;
    this.location.historyGo(Math.max(at - this.index - 1, -reach));
    return true;
  }

  /** Once more when a Back of this very moment takes its place: nobody would learn of the payment. */
  async openReceipt(url: string, replaceUrl = false): Promise<void> {
    const isOpened = await this.router.navigateByUrl(url, { replaceUrl });
    if (isOpened === false) await this.router.navigateByUrl(url, { replaceUrl });
  }

  stepBack(): void {
    this.log(this.previousUrl$.value);
    this.isBack = true;
    this.location.back();
  }

  backAction(): void {
    if (!this.customBackAction) this.stepBack();
  }

  /** What the screen at the address had received, for the first question after a step back. */
  findHistory(url: string): Data | false {
    const { isBack } = this;
    this.isBack = false;
    const found = isBack && this.history.find((entry) => entry.url === url);
    return found ? found.resolvedData : false;
  }

  /** Takes effect with the next navigation. */
  clearCache(): void {
    this.history = CLEARED;
  }

  private follow(event: Event): void {
    if (event instanceof NavigationStart) {
      // Led on by a guard, a step back stays one
      if (!this.isRedirected) this.start = event;
      this.isRedirected = false;
      if (this.history === CLEARED) this.forget();
      if (event.navigationTrigger === 'popstate') {
        this.announce(false);
        this.moveTo(event);
      }
    } else if (event instanceof GuardsCheckEnd) {
      // Before the page changes: the slide needs to know its side by then.
      if (event.shouldActivate && this.start.navigationTrigger === 'imperative')
        this.announce(this.router.currentNavigation()?.extras.info !== LEADS_BACK);
    } else if (event instanceof NavigationCancel) {
      this.isRedirected = event.code === NavigationCancellationCode.Redirect;
    } else if (event instanceof NavigationError) {
      this.returnsTo = undefined;
    } else if (event instanceof ActivationEnd) {
      const { data, queryParams } = event.snapshot;
      if (Object.keys(data).length) this.resolvedData = data;
      if (Object.keys(queryParams).length) this.queryParams = queryParams;
    } else if (event instanceof NavigationEnd) {
      this.record(event);
    }
  }

  /** In Arabic the next page comes from the left. */
  private announce(onwards: boolean): void {
    const fromTheRight = onwards === (this.locale.direction$.value === 'ltr');
    const { FORWARD_ROUTING, BACKWARD_ROUTING } = Animations_Triggers;
    this.broadcast.send({ key: fromTheRight ? FORWARD_ROUTING : BACKWARD_ROUTING });
  }

  /** The browser stands there already, whatever becomes of the navigation. Entries from before a reload are unknown. */
  private moveTo({ restoredState, url }: NavigationStart): void {
    const id = restoredState?.navigationId ?? 0;
    this.index = this.entries.findIndex((entry) => entry.ids.includes(id) && entry.url === url);
    if (this.index < 0) this.forget();
  }

  private forget(): void {
    this.history = this.entries = [];
    this.index = 0;
  }

  private record({ id, url: asked, urlAfterRedirects: url }: NavigationEnd): void {
    const { resolvedData, queryParams } = this;
    const current = this.entries[this.index];
    const stays = current?.url === url;
    const entry = stays
      ? { ...current, ids: [...current.ids, id] }
      : { ids: [id], url, asked, resolvedData, queryParams };
    const inPlace = !current || stays || this.router.currentNavigation()?.extras.replaceUrl;
    if (!inPlace) this.index++;
    const ahead = inPlace ? this.entries.slice(this.index + 1) : [];
    this.entries = [...this.entries.slice(0, this.index), entry, ...ahead];
    this.resolvedData = {};
    this.queryParams = {};
    this.returnsTo = undefined;
    this.history = this.entries;
    this.previousUrl$.next(this.entries[this.index - 1]?.url ?? null);
    this.currentUrl$.next(url);
    shownUrl = url;
    this.log(this.history);
  }
}

function leadsTo({ url, asked }: HistoryEntry, wanted: string): boolean {
  return [url, url.split(/[;?#]/)[0], asked].includes(wanted);
}
