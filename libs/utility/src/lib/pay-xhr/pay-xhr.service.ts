import { HttpClient, HttpErrorResponse, HttpHeaders, HttpResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { BehaviorSubject, catchError, EMPTY, finalize, mergeMap, Observable, of } from 'rxjs';
import { AuthenticateTokenService } from '../auth-token.service';
import { CustomerSession } from '../customer-session';
import { LocaleService } from '../modules/translation/services/locale.service';
import { NetworkService } from '../network.service';
import { SpinnerService } from '../spinner.service';
import { XHRTOKEN } from './pay-xhr.module';
import { isReply, ReplyAlerts } from './reply-alerts';
import { Reply, STATUSCODE, succeeded } from './pay-xhr-response.status';
import { XhrHost } from './xhr-host';

export type CallOptions = {
  /** "POST" when absent. */
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE' | '';
  /** The service path, without a leading slash. */
  endPoint?: string;
  body?: object;
  /** The busy overlay; on when absent. */
  spinEnabled?: boolean;
  /** The offline check and the alerts for refused requests; as `spinEnabled` when absent. */
  showErrorsMsg?: boolean;
  /**
   * For every request after which money may have moved. When its answer is lost, "try again" could pay
   * twice: the customer is led to the transactions, and the stream fails with `UnconfirmedPayment`.
   */
  movesMoney?: boolean;
  authToken?: string;
  /** A complete address in place of the bank's own. */
  baseURL?: string;
  lang?: string;
};

/** For what a screen loads while it can already be used: no busy overlay, and the alerts stay. */
export const IN_BACKGROUND = { spinEnabled: false, showErrorsMsg: true } as const;

/** Nobody here knows whether the bank has paid. The customer has been told. */
export class UnconfirmedPayment extends Error {}

/** The one door to the wallet's back end. It never repeats a request. */
@Service()
export class PayXhrService {
  private readonly http = inject(HttpClient);
  private readonly token = inject(AuthenticateTokenService);
  private readonly session = inject(CustomerSession);
  private readonly spinner = inject(SpinnerService);
  private readonly network = inject(NetworkService);
  private readonly locale = inject(LocaleService);
  private readonly alerts = inject(ReplyAlerts);
  private readonly host = inject(XhrHost);
  /** The open requests that started the busy overlay. */
  private readonly spinning = new Set<object>();

  readonly CONFIG = inject(XHRTOKEN);
  readonly isSessionExpired = new BehaviorSubject<boolean | null>(null);

  /**
   * Delivers at most one reply, whatever its envelope says, and ends. It ends without one when the
   * phone is offline, the bank is under maintenance or the session has ended meanwhile: release
   * locks when the stream ends, not only on a reply.
   */
  call<T = unknown>(options: CallOptions): Observable<Reply<T>> {
    const { method, endPoint = '', body, baseURL = '', lang = '' } = options;
    const { spinEnabled = true, showErrorsMsg = spinEnabled } = options;
    if (showErrorsMsg && this.network.checkOfflineRejection()) return EMPTY;

    const request = {};
    const session = this.session.number;
    const requestOptions = this.getRequestOptions(options.authToken, body, baseURL, lang);
    if (spinEnabled) {
      this.spinning.add(request);
      this.spinner.start();
    }
    let answered = false;
    const answer = (): boolean => {
      answered = true;
      this.release(request, spinEnabled);
      return session === this.session.number;
    };

    return this.http
      .request<Reply<T>>(method || 'POST', this.getRequestURL(endPoint, baseURL), requestOptions)
      .pipe(
        mergeMap((response) => {
          if (!answer()) return EMPTY;
          if (!isReply(response.body)) throw this.unreadable(response);
          this.take(response as HttpResponse<Reply<T>>, showErrorsMsg);
          return of(response.body);
        }),
        catchError((failure: HttpErrorResponse) => {
          if (!answered && !answer()) return EMPTY;
          return this.fail(failure, !!options.movesMoney);
        }),
        // A screen that gave up on its request must not leave the overlay behind.
        finalize(() => {
          if (!answered && this.spinning.has(request)) this.release(request, true);
        }),
      );
  }

  getRequestURL(endPoint: string, baseURL = ''): string {
    return baseURL || this.CONFIG.BACKEND_URL + endPoint;
  }

  getRequestOptions(
    token = '',
    body?: object,
    baseURL = '',
    lang = '',
  ): { headers: HttpHeaders; observe: 'response'; body?: object } {
    const { appVersion } = this.host;
    const language = lang || (baseURL ? 'en' : this.locale.getCurrentLanguage());
    const headers = new HttpHeaders({
      ...(appVersion && { app_version: appVersion }),
      'Content-Type': 'application/json',
      'Accept-Language': language,
      Authorization: token || (baseURL ? '' : this.token.TOKEN$.value),
    });
    const filled = body && Object.keys(body).length > 0;
    return { headers, observe: 'response', ...(filled && { body }) };
  }

  /** A silent reply may stop what a screen has started, but never the overlay of another request. */
  private release(request: object, spinEnabled: boolean): void {
    if (
      spinEnabled ? this.spinning.delete(request) : this.spinner.spinnersCount > this.spinning.size
    )
      this.spinner.stop();
  }

  private take(response: HttpResponse<Reply>, showErrorsMsg: boolean): void {
    const token = response.headers.get('Authorization');
    if (succeeded(response.body!)) {
      if (token) this.token.keep(token);
    } else if (showErrorsMsg && response.body!.status.code !== STATUSCODE.SUCCESS) {
      this.alerts.handleErrors(response.body!);
    }
  }

  private fail(failure: HttpErrorResponse, movesMoney: boolean): Observable<never> {
    const ending = this.alerts.handleFailure(failure, movesMoney);
    if (ending === 'unconfirmed') throw new UnconfirmedPayment();
    if (ending) {
      if (ending === 'refused') this.token.forget();
      this.isSessionExpired.next(true);
      this.spinning.clear();
      this.spinner.forceHide();
      this.session.end();
      this.host.openLogin();
    }
    if (ending === 'maintenance') return EMPTY;
    throw failure;
  }

  private unreadable({ headers, status, url }: HttpResponse<unknown>): HttpErrorResponse {
    return new HttpErrorResponse({
      error: null,
      headers,
      status,
      statusText: 'Unreadable reply',
      url: url ?? undefined,
    });
  }
}
