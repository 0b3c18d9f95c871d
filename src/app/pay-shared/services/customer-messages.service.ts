import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AlertAnswer, AlertService, PayAlertService } from '@quorvin-mobile/ui';
import {
  DEBUG_LOG,
  endWhenRefused,
  openPhoneSettings,
  Reply,
  succeeded,
} from '@quorvin-mobile/utility';
import { EMPTY, filter, Observable, switchMap, take, tap } from 'rxjs';
import { escapeMarkup } from './escape-markup';

/** For the `{{…}}` of a text. */
export type TextValues = Record<string, string | number>;

/** The first four are text keys. */
export type Question = {
  message: string;
  title: string;
  yes: string;
  no: string;
  values?: TextValues;
  /** Of the button that says yes: red for what cannot be undone. */
  colour?: 'var(--action)' | 'var(--action-danger)';
  showStar?: boolean;
};

/** What the customer is told and asked by text keys. */
@Service()
export class CustomerMessages {
  private readonly dialogs = inject(AlertService);
  private readonly toasts = inject(PayAlertService);
  private readonly translate = inject(TranslateService);
  private readonly log = inject(DEBUG_LOG);

  /** For a while, also over the next screen. */
  tell(kind: 'success' | 'error', key: string, values?: TextValues): void {
    this.toasts[kind](escapeMarkup(this.text(key, values)), {
      autoClose: true,
      keepAfterRouteChange: true,
    });
  }

  /** Gives one answer, or none when the session ends before it. */
  ask(question: Question): Observable<AlertAnswer> {
    const { message, title, yes, no, values, colour, showStar } = question;
    const texts = [message, title, yes, no].map((key) => this.text(key, values));
    const [text, head, accept, decline] = texts;
    return this.dialogs.showAlert(text, head, accept, decline, colour, null, showStar).pipe(
      filter((answer) => answer !== null),
      take(1),
    );
  }

  /** For what can't be undone. Has a value only when the customer and then the bank have said yes. */
  askBefore(question: Question, request: () => Observable<Reply>): Observable<Reply> {
    return this.ask({ ...question, colour: 'var(--action-danger)' }).pipe(
      switchMap((answer) => (answer === 'accepted' ? request() : EMPTY)),
      filter((reply) => succeeded(reply)),
      endWhenRefused,
    );
  }

  /** For a facility that the phone keeps from the wallet: leads to the settings, where that can be changed. */
  askForPermission(message: string): Observable<AlertAnswer> {
    const question = { message, title: 'PERM_ERR', yes: 'GO_TO_SETTINGS', no: 'CANCEL' };
    return this.ask(question).pipe(
      tap((answer) => {
        if (answer === 'accepted') openPhoneSettings('application').catch(this.log);
      }),
    );
  }

  private text(key: string, values?: TextValues): string {
    return this.translate.instant(key, values) as string;
  }
}
