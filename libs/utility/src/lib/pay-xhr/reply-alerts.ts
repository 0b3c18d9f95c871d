import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AsyncSubject, filter, finalize, Observable, switchMap } from 'rxjs';
import { LocaleService } from '../modules/translation/services/locale.service';
import { DEBUG_LOG } from '../phone/log';
import { Lost, PaymentMark } from './payment-mark';
import { isAccepted, Reply, STATUSTYPE } from './pay-xhr-response.status';
import type { CallOptions } from './pay-xhr.service';
import { isLock, RefusalTexts } from './refusal-texts';
import { XhrHost } from './xhr-host';

const GENERAL = 'E430210';
const CODE_USED = 'E430123';
const PAYMENT_UNDER_WAY = 'E200058';
const ATTEMPTS_USED_UP = 'E430185';
const UPDATE_REQUIRED = 'E430995';
const MAINTENANCE = 'EC100001';
const SESSION_ENDED = 'E430999';
/** HTTP 401 doesn't say which entry is meant: not every screen asks for a passcode. */
const WRONG_ENTRY = 'data.invalid';
const NOT_THE_OWNER = 'ECW90000';
const UNCONFIRMED_BEFORE = 'API_ERRORS.UNCONFIRMED_BEFORE';
const REFUSED_LOGINS_BEFORE_RESET = 6;

/**
 * The first two end the session; an order is unconfirmed then, too. "told": the bank has told the end of
 * the payment that it was asked about.
 */
export type Ending = 'refused' | 'maintenance' | 'unconfirmed' | 'told';

export function isReply(body: unknown): body is Reply {
  // The "status" of a proxy's own answer is the HTTP status, a number.
  const status = (body as Partial<Reply> | null)?.status;
  return !!status && typeof status === 'object';
}

/**
 * The bank has done nothing. A code that begins with "I" is a remark about something that it may have done;
 * and a bank that does not know the browser's copy of a confirmation says that its code has been used: by
 * the first one, which may have paid.
 */
export const isRefused = (reply: Reply): boolean => {
  const code = reply.status.code || '';
  const isUnclear = /^(I|$)/.test(code) || [CODE_USED, PAYMENT_UNDER_WAY].includes(code);
  return !isAccepted(reply) && !isUnclear;
};

/** When its answer is lost, "try again" would mislead: the customer is told where to look. */
export const isOrder = ({ movesMoney, whenLost }: CallOptions): boolean =>
  !!(movesMoney || whenLost);

/** Timeout and conflict speak of a request that may have been taken. */
function isRefusal({ status, error }: HttpErrorResponse): boolean {
  const unclear = status < 400 || status >= 500 || [408, 409].includes(status);
  return !unclear && isReply(error) && isRefused(error);
}

/** What the customer is told when the bank refuses a request or does not answer. */
@Service()
export class ReplyAlerts {
  private readonly host = inject(XhrHost);
  private readonly locale = inject(LocaleService);
  private readonly translate = inject(TranslateService);
  private readonly refusals = inject(RefusalTexts);
  private readonly mark = inject(PaymentMark);
  private readonly log = inject(DEBUG_LOG);
  private updateDialogIsOpen = false;
  /** For each text that waits for the customer's OK. */
  private readonly unread = new Map<string, Observable<unknown>>();

  handleErrors({ status }: Reply): void {
    const { type, code, desc } = status;
    if (code === 'data.invalid' || isLock(code))
      // How long the wallet stays locked is worth more than a glance.
      this.host.toast('error', this.refusals.textOf(code), isLock(code));
    else if (code === UPDATE_REQUIRED && type !== STATUSTYPE.WARNING) this.showUpdateAppAlert();
    else if (code) this.displayAlertMessage(code, type === STATUSTYPE.WARNING ? 'warn' : 'error');
    else if (desc) this.host.toast('error', desc);

    const refusedLogin = code === ATTEMPTS_USED_UP && type !== STATUSTYPE.WARNING;
    if (refusedLogin && this.host.countFailedLogin() >= REFUSED_LOGINS_BEFORE_RESET)
      this.host.openForgottenPasscode();
  }

  handleFailure(failure: HttpErrorResponse, options: CallOptions): Ending | undefined {
    const { movesMoney, tellsEnd, baseURL, isSilent } = options;
    const code = isReply(failure.error) ? failure.error.status.code : undefined;
    if (code === MAINTENANCE) {
      const english = this.locale.getCurrentLanguage() === 'en';
      const message = english ? 'The app is under maintenance' : 'التطبيق تحت الصيانة حالياً';
      this.host.toast('error', message);
      return 'maintenance';
    }
    // Another host knows nothing of the session.
    if (failure.status === 403 && !baseURL) {
      this.host.toast('error', this.text(SESSION_ENDED));
      return 'refused';
    }
    if (tellsEnd && isReply(failure.error) && tellsEnd(failure.error, failure.status))
      return 'told';
    if (isSilent || (tellsEnd && !movesMoney)) return undefined;
    // A question that was refused tells nothing about the payment.
    if (tellsEnd || (isOrder(options) && !isRefusal(failure))) return 'unconfirmed';
    if (failure.status === 401) this.host.toast('error', this.text(WRONG_ENTRY));
    else if (code === NOT_THE_OWNER) this.host.toast('error', this.text(NOT_THE_OWNER));
    else this.host.toast('error', this.text(GENERAL));
    return undefined;
  }

  /** Once the customer is inside: an earlier page may have ended while the bank was paying. */
  tellLeftBehind(): void {
    this.mark.takeOver((lost) => this.tellUnconfirmed(lost, UNCONFIRMED_BEFORE));
  }

  /** Nobody knows how an earlier payment has ended. Answers the customer's OK. */
  leadToTransactions(): Observable<unknown> {
    return this.tellUnconfirmed({}, UNCONFIRMED_BEFORE);
  }

  /**
   * Answers the customer's OK. One dialog for all that is found in the same place: at the address `shownAt`,
   * or in the transactions. With `whenLost` alone the caller leads there.
   */
  tellUnconfirmed(
    { whenLost = '', shownAt }: Lost,
    message = 'API_ERRORS.UNCONFIRMED',
  ): Observable<unknown> {
    const open = this.unread.get(whenLost);
    if (open) return open;
    const read = new AsyncSubject<unknown>();
    this.unread.set(whenLost, read);
    if (!whenLost || shownAt) read.subscribe(() => this.host.openOutcome(shownAt));
    // Not `instant`: the first screen may stand before the texts are there.
    this.translate
      .get(whenLost || message)
      .pipe(
        filter(Boolean),
        switchMap((text: string) => this.host.dialog({ message: text })),
        finalize(() => this.unread.delete(whenLost)),
      )
      .subscribe(read);
    return read;
  }

  private displayAlertMessage(code: string, kind: 'error' | 'warn'): void {
    this.host.toast(kind, `${this.refusals.textOf(code)}: ${code}`);
  }

  /** Comes back whenever the customer returns from the store: nothing else works until the update. */
  private showUpdateAppAlert(): void {
    if (this.updateDialogIsOpen) return;
    this.updateDialogIsOpen = true;
    this.host
      .dialog({
        message: this.text(UPDATE_REQUIRED),
        title: this.translate.instant('API_ERRORS.GEN_UPDATE_REQUIRED') as string,
        button: this.translate.instant('Hyper-Pay.ok') as string,
      })
      .subscribe((answer) => {
        this.updateDialogIsOpen = false;
        if (answer !== 'accepted') return;
        this.host.openStorePage().then(
          () => setTimeout(() => this.showUpdateAppAlert(), 10),
          (error: unknown) => this.log(error),
        );
      });
  }

  private text(code: string): string {
    return this.translate.instant(`API_ERRORS.ERR_${code}`) as string;
  }
}
