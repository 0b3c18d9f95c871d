import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AlertAnswer, AlertService, PayAlertService } from '@quorvin-mobile/ui';
import { filter, Observable, take } from 'rxjs';

/** The first four are text keys. */
export type Question = {
  message: string;
  title: string;
  yes: string;
  no: string;
  /** Of the button that says yes. */
  colour?: string;
  showStar?: boolean;
};

/** What the customer is told and asked by text keys. */
@Service()
export class CustomerMessages {
  private readonly dialogs = inject(AlertService);
  private readonly toasts = inject(PayAlertService);
  private readonly translate = inject(TranslateService);

  /** For a while, also over the next screen. */
  tell(kind: 'success' | 'error', key: string): void {
    this.toasts[kind](this.text(key), { autoClose: true, keepAfterRouteChange: true });
  }

  /** Gives one answer, or none when the session ends before it. */
  ask({ message, title, yes, no, colour, showStar }: Question): Observable<AlertAnswer> {
    const [text, head, accept, decline] = [message, title, yes, no].map((key) => this.text(key));
    return this.dialogs.showAlert(text, head, accept, decline, colour, null, showStar).pipe(
      filter((answer) => answer !== null),
      take(1),
    );
  }

  private text(key: string): string {
    return this.translate.instant(key) as string;
  }
}
