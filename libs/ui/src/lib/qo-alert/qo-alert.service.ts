import {
  ApplicationRef,
  createComponent,
  EnvironmentInjector,
  inject,
  InjectionToken,
  Service,
} from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';
import { BehaviorSubject, Observable } from 'rxjs';
import { kitTexts } from '../kit-texts';
import { QoAlertComponent } from './qo-alert.component';

export type AlertAnswer = 'accepted' | 'declined';
export type QoAlertConfig = { closeOnEscape: boolean; animationDuration: number };

export const QoAlertToken = new InjectionToken<QoAlertConfig>('alertConfig', {
  factory: () => ({ closeOnEscape: true, animationDuration: 300 }),
});

/** Interrupts the customer with a message to acknowledge or a choice between two actions. */
@Service()
export class AlertService {
  private readonly application = inject(ApplicationRef);
  private readonly environmentInjector = inject(EnvironmentInjector);
  private readonly session = inject(CustomerSession);
  private readonly ok = kitTexts({ en: 'OK', ar: 'حسناً' });

  readonly config = inject(QoAlertToken);

  /**
   * Gives null at once and then one answer. Texts come translated. A question ends without an answer
   * when the session does: nobody is there to say yes. A plain message stays until it has been read.
   */
  showAlert(
    message: string,
    title?: string | null,
    button = this.ok(),
    cancel?: string | null,
    primaryBtnColor?: string | null,
    note?: string | null,
    showStar = false,
  ): Observable<AlertAnswer | null> {
    const answer = new BehaviorSubject<AlertAnswer | null>(null);
    const dialog = createComponent(QoAlertComponent, {
      environmentInjector: this.environmentInjector,
    });
    const texts = { message, title, button, cancel, note };
    const record = { ...texts, primaryBtnColor, showStar, ...this.config };
    for (const [field, value] of Object.entries(record)) dialog.setInput(field, value);
    const ending = this.session.ended.subscribe(() => {
      if (!cancel) return;
      dialog.destroy();
      answer.complete();
    });
    dialog.onDestroy(() => ending.unsubscribe());
    dialog.instance.closed.subscribe((result) => {
      dialog.destroy();
      answer.next(result ? 'accepted' : 'declined');
    });
    document.body.append(dialog.location.nativeElement as HTMLElement);
    this.application.attachView(dialog.hostView);
    return answer.asObservable();
  }
}
