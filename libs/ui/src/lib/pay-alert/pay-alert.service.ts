import { Service } from '@angular/core';
import { filter, Observable, Subject } from 'rxjs';
import { Alert, AlertType } from './alert.model';

const DEFAULT_HOST = 'default-alert';

/** Short messages over the screen. A message may hold simple markup: escape what comes from outside. */
@Service()
export class PayAlertService {
  private readonly bus = new Subject<Alert>();

  onAlert(id = DEFAULT_HOST): Observable<Alert> {
    return this.bus.pipe(filter((alert) => alert.id === id));
  }

  success(message: string, options?: Partial<Alert>): void {
    this.alert(new Alert({ ...options, type: AlertType.Success, message }));
  }

  error(message: string, options?: Partial<Alert>): void {
    this.alert(new Alert({ ...options, type: AlertType.Error, message }));
  }

  info(message: string, options?: Partial<Alert>): void {
    this.alert(new Alert({ ...options, type: AlertType.Info, message }));
  }

  warn(message: string, options?: Partial<Alert>): void {
    this.alert(new Alert({ ...options, type: AlertType.Warning, message }));
  }

  alert(alert: Alert): void {
    alert.id ||= DEFAULT_HOST;
    this.bus.next(alert);
  }

  clear(id = DEFAULT_HOST): void {
    this.bus.next(new Alert({ id }));
  }

  /** Takes away also what was to stay over the next screen, and so outlives one clear. */
  clearAll(id = DEFAULT_HOST): void {
    this.clear(id);
    this.clear(id);
  }
}
