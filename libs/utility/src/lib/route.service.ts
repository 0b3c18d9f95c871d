import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import {
  ActivationEnd,
  Data,
  Event,
  GuardsCheckEnd,
  NavigationEnd,
  NavigationStart,
  Params,
  Router,
} from '@angular/router';
import { BehaviorSubject } from 'rxjs';
import { BroadcastService } from './broadcast';
import { LocaleService } from './modules/translation/services/locale.service';
import { DEBUG_LOG } from './phone/log';
import { Animations_Triggers } from './routing/enums/animations-triggers-enums';

type HistoryEntry = { id: number; url: string; resolvedData: Data; queryParams: Params };

const CLEARED: HistoryEntry[] = [];

/** The addresses visited in this run, and the side from which each next page slides in. */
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

  private entries: HistoryEntry[] = [];
  private index = 0;
  private start = new NavigationStart(0, '');
  private resolvedData: Data = {};
  private queryParams: Params = {};
  private isBack = false;

  /** Called once, when somebody listens on the broadcast bus. */
  init(): void {
    this.router.events.subscribe((event) => this.follow(event));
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
      this.start = event;
      if (this.history === CLEARED) this.history = this.entries = [];
      if (event.navigationTrigger === 'popstate') this.announce(false);
    } else if (event instanceof GuardsCheckEnd) {
      // Before the page changes: the slide needs to know its side by then.
      if (event.shouldActivate && this.start.navigationTrigger === 'imperative')
        this.announce(true);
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

  private record({ id, urlAfterRedirects: url }: NavigationEnd): void {
    const { navigationTrigger, restoredState } = this.start;
    if (navigationTrigger === 'imperative') {
      const { resolvedData, queryParams } = this;
      const kept = this.entries.slice(0, this.index + 1);
      this.entries = [...kept, { id, url, resolvedData, queryParams }];
      this.index = kept.length;
    } else if (navigationTrigger === 'popstate') {
      const restored = this.entries.findIndex((entry) => entry.id === restoredState?.navigationId);
      this.index = Math.max(0, restored);
      if (restored >= 0)
        this.entries = this.entries.map((entry, at) =>
          at === restored ? { ...entry, id } : entry,
        );
    }
    this.resolvedData = {};
    this.queryParams = {};
    this.history = this.entries;
    this.previousUrl$.next(this.entries[this.index - 1]?.url ?? null);
    this.currentUrl$.next(this.entries[this.index]?.url ?? null);
    this.log(this.history);
  }
}
