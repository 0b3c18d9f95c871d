import {
  booleanAttribute,
  Component,
  DestroyRef,
  inject,
  input,
  OnInit,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { LocaleService } from '@quorvin-mobile/utility';
import { filter, fromEvent, interval, map, merge, switchMap, take } from 'rxjs';
import { CLOSE, kitTexts } from '../kit-texts';
import { Alert, AlertType } from './alert.model';
import { PayAlertService } from './pay-alert.service';

/** Eight words can be read in these milliseconds. */
const CLOSES_AFTER = 3000;
const WORDS = 8;
const FADES_FOR = 250;
/** A screen reader drops what it is saying as soon as the focus moves on. */
const FOCUS_RESTS = 250;

const LOOKS: Record<AlertType, string> = {
  [AlertType.Success]: 'alert alert-success',
  [AlertType.Error]: 'alert alert-danger',
  [AlertType.Info]: 'alert alert-info',
  [AlertType.Warning]: 'alert alert-warning',
};

/** Shows the toasts of one channel over every screen. */
@Component({
  selector: 'pay-alert',
  standalone: false,
  templateUrl: './pay-alert.component.html',
  styleUrl: './pay-alert.component.scss',
})
export class AlertComponent implements OnInit {
  private readonly toasts = inject(PayAlertService);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);

  /** The channel whose toasts it shows. */
  readonly id = input('default-alert');
  /** False takes toasts away at once. */
  readonly fade = input(true, { transform: booleanAttribute });
  readonly alerts = signal<Alert[]>([]);
  /** What screen readers have been told, once the focus rested. They hear nothing from behind a dialog. */
  protected readonly heard = toSignal(
    merge(toObservable(this.alerts), this.router.events, fromEvent(document, 'focusin')).pipe(
      switchMap(() =>
        interval(FOCUS_RESTS).pipe(
          filter(() => this.isCalm()),
          take(1),
        ),
      ),
      map(() => this.alerts()),
    ),
    { initialValue: [] },
  );
  protected readonly direction = toSignal(inject(LocaleService).direction$);
  protected readonly closeText = kitTexts(CLOSE);
  /** What stood when the customer last pressed something: it goes with the next screen, or with a success. */
  private old: Alert[] = [];
  /** What stays over the navigation that has begun. */
  private crossing: Alert[] = [];

  ngOnInit(): void {
    this.toasts
      .onAlert(this.id())
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe((alert) => (alert.message ? this.show(alert) : settle(this.keep())));
    this.router.events.pipe(takeUntilDestroyed(this.destroyed)).subscribe((event) => {
      if (event instanceof NavigationStart) this.crossing = this.keep();
      // Only now: another navigation may have taken over, or a guard may have led on.
      if (event instanceof NavigationEnd) {
        settle(this.crossing);
        // What the customer has left behind with its screen has its time too, however long it is.
        for (const alert of this.crossing)
          if (alert.autoClose && this.heard().includes(alert)) this.closeInTime(alert);
      }
    });
    merge(...['click', 'input'].map((press) => fromEvent(document, press, { capture: true })))
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(() => (this.old = this.alerts()));
  }

  removeAlert(alert: Alert): void {
    if (!this.alerts().includes(alert)) return;
    if (!this.fade()) {
      this.drop(alert);
      return;
    }
    alert.fade = true;
    this.alerts.update((alerts) => [...alerts]);
    setTimeout(() => this.drop(alert), FADES_FOR);
  }

  cssClass(alert?: Alert): string {
    if (!alert) return '';
    const look = LOOKS[alert.type ?? AlertType.Info];
    return ['alert', 'alert-dismissable', look, ...(alert.fade ? ['fade'] : [])].join(' ');
  }

  protected isUrgent(alert: Alert): boolean {
    return alert.type === AlertType.Error || alert.type === AlertType.Warning;
  }

  private isCalm(): boolean {
    return !this.router.currentNavigation() && !document.querySelector('dialog[open]');
  }

  /** Several requests that fail together say the same: it is shown once, for as long as the last one takes. */
  private show(alert: Alert): void {
    const { type, message } = alert;
    const isSame = (other: Alert): boolean =>
      !other.fade && other.type === type && other.message === message;
    const shown = this.alerts().find(isSame);
    alert.keepAfterRouteChange ||= shown?.keepAfterRouteChange;
    const old = type === AlertType.Success ? this.old : [];
    const others = this.alerts().filter((other) => other === shown || !old.includes(other));
    this.alerts.set(
      shown ? others.map((other) => (other === shown ? alert : other)) : [...others, alert],
    );
    const isLong = message!.split(/\s+/).length > WORDS;
    if (alert.autoClose && !(isLong && this.isUrgent(alert))) this.closeInTime(alert);
  }

  private closeInTime(alert: Alert): void {
    const needs = alert.message!.split(/\s+/).length / WORDS;
    setTimeout(() => this.removeAlert(alert), CLOSES_AFTER * Math.max(1, needs));
  }

  /** Takes all others away. */
  private keep(): Alert[] {
    const kept = this.alerts().filter(
      (alert) => alert.keepAfterRouteChange && !this.old.includes(alert),
    );
    this.alerts.set(kept);
    return kept;
  }

  private drop(alert: Alert): void {
    this.alerts.update((alerts) => alerts.filter((other) => other !== alert));
  }
}

/** A kept toast outlives exactly one navigation, or one clear. */
function settle(kept: Alert[]): void {
  for (const alert of kept) delete alert.keepAfterRouteChange;
}
