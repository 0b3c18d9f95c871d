import { HttpClient, HttpErrorResponse, HttpHeaders, HttpResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import {
  BehaviorSubject,
  catchError,
  EMPTY,
  filter,
  finalize,
  identity,
  mergeMap,
  Observable,
  of,
  share,
  Subject,
  switchMap,
  takeUntil,
  tap,
  throwError,
  throwIfEmpty,
  timeout,
} from 'rxjs';
import { AuthenticateTokenService } from '../auth-token.service';
import { CustomerSession } from '../customer-session';
import { LocaleService } from '../modules/translation/services/locale.service';
import { NetworkService } from '../network.service';
import { CertificateCheck } from '../phone/certificate-check';
import { SpinnerService } from '../spinner.service';
import { ANSWER_TAKES_AT_MOST, newKey } from './one-request';
import { XHRTOKEN } from './pay-xhr.module';
import { PaymentMark, UnconfirmedPayment } from './payment-mark';
import { isOrder, isRefused, isReply, ReplyAlerts } from './reply-alerts';
import { Reply, STATUSCODE, succeeded } from './pay-xhr-response.status';
import { XhrHost } from './xhr-host';

/** How a request shows on the screen. */
export type CallManner = {
  /** The busy overlay; on when absent. */
  spinEnabled?: boolean;
  /** The offline check and the alerts for refused requests; as `spinEnabled` when absent. */
  showErrorsMsg?: boolean;
  /** For what the customer has not asked for: when it fails, they read of nothing but the end of the session. */
  isSilent?: boolean;
};

/**
 * `movesMoney` is true for every request after which money may have moved, or others may be asked for it.
 * When its answer is lost, or says neither yes nor no, "try again" could pay twice: the customer is led to
 * the transactions, and the stream fails with `UnconfirmedPayment`. When the page ends before the answer,
 * the next one tells it.
 */
type Method =
  | { method: 'GET'; movesMoney?: boolean }
  /** "POST" when absent. */
  | { method?: 'POST' | 'PUT' | 'DELETE' | ''; movesMoney: boolean };

export type CallOptions = CallManner &
  Method & {
    /** The service path, without a leading slash. */
    endPoint?: string;
    body?: object;
    /** Whether the bank said yes; no error message follows then. `succeeded` when absent. */
    success?: (reply: Reply) => boolean;
    /**
     * Text key: what the customer is told when the answer is lost and "try again" would mislead. The
     * stream then fails with `UnconfirmedPayment`, too, and the caller leads to where the outcome shows:
     * also after a payment that the transactions don't list.
     */
    whenLost?: string;
    /** Address of that place, for such a payment: after a reload there is no caller to lead on. */
    shownAt?: string;
    /**
     * For the question how a payment has ended: whether this reply tells it, whatever its HTTP status.
     * Any other counts as lost. Without `movesMoney` the customer is told nothing of that.
     */
    tellsEnd?: (reply: Reply, httpStatus: number) => boolean;
    authToken?: string;
    /** A complete address in place of the bank's own. */
    baseURL?: string;
    lang?: string;
  };

/** For what a screen loads while it can already be used: no busy overlay, and the alerts stay. */
export const IN_BACKGROUND = { spinEnabled: false, showErrorsMsg: true } as const;

/** The one door to the wallet's back end. It never repeats a request. */
@Service()
export class PayXhrService {
  private readonly http = inject(HttpClient);
  private readonly token = inject(AuthenticateTokenService);
  private readonly session = inject(CustomerSession);
  private readonly spinner = inject(SpinnerService);
  private readonly network = inject(NetworkService);
  private readonly certificates = inject(CertificateCheck);
  private readonly locale = inject(LocaleService);
  private readonly alerts = inject(ReplyAlerts);
  private readonly mark = inject(PaymentMark);
  private readonly host = inject(XhrHost);

  readonly CONFIG = inject(XHRTOKEN);
  /** A payment has gone through, or may have. */
  readonly moneyMoved = new Subject<void>();
  readonly isSessionExpired = new BehaviorSubject<boolean | null>(null);

  /**
   * Delivers at most one reply, whatever its envelope says, and ends. It ends without one when the
   * phone is offline, the bank is under maintenance or the session ends meanwhile: release locks when
   * the stream ends, not only on a reply.
   */
  call<T = unknown>(wanted: CallOptions): Observable<Reply<T>> {
    const { spinEnabled = true, showErrorsMsg = spinEnabled } = wanted;
    const options = { ...wanted, spinEnabled, showErrorsMsg };
    if (showErrorsMsg && this.network.checkOfflineRejection()) return EMPTY;
    const answer = this.send<T>(options);
    const secure = options.baseURL ? of(true) : this.certificates.isSecure();
    if (spinEnabled) this.spinner.start();
    const reply = answer.pipe(
      // A reply on its way to a screen still arrives there, when a login drops the answers of all others.
      mergeMap((response) => of(this.take(response, options))),
      catchError((failure: HttpErrorResponse) => this.fail<T>(failure, options)),
    );
    const isPayment = options.movesMoney && options.method !== 'GET';
    return secure.pipe(
      takeUntil(this.session.answersDropped),
      filter(Boolean),
      switchMap(() => (isPayment ? this.mark.during(options, reply) : reply)),
      finalize(() => {
        if (spinEnabled) this.spinner.stop();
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
    key = '',
  ): { headers: HttpHeaders; observe: 'response'; cache: 'no-store'; body?: object } {
    const { appVersion } = this.host;
    const language = lang || (baseURL ? 'en' : this.locale.getCurrentLanguage());
    const headers = new HttpHeaders({
      ...(appVersion && { app_version: appVersion }),
      'Content-Type': 'application/json',
      'Accept-Language': language,
      Authorization: token || (baseURL ? '' : this.token.TOKEN$.value),
      ...(key && { 'Idempotency-Key': key }),
    });
    const filled = body && Object.keys(body).length > 0;
    return { headers, observe: 'response', cache: 'no-store', ...(filled && { body }) };
  }

  private send<T>(options: CallOptions): Observable<HttpResponse<Reply<T>>> {
    const { endPoint = '', body, baseURL, lang, authToken, spinEnabled } = options;
    const method = options.method || 'POST';
    // When a connection breaks, the browser sends a request again by itself. The bank knows it by this key.
    const key = method === 'GET' ? '' : newKey();
    const requestOptions = this.getRequestOptions(authToken, body, baseURL, lang, key);
    const noAnswer = () => new HttpErrorResponse({ statusText: 'No answer' });
    // The timeout of HttpClient does not reach a request that the phone itself sends.
    const patience = { first: ANSWER_TAKES_AT_MOST, with: () => throwError(noAnswer) };
    const givenUp = new Subject<void>();
    return this.http
      .request<Reply<T>>(method, this.getRequestURL(endPoint, baseURL), requestOptions)
      .pipe(
        isOrder(options) || spinEnabled ? timeout(patience) : identity,
        // A screen that gives up cancels its request. The end of the session does not: the bank hears of a logout.
        takeUntil(givenUp),
        share({ resetOnRefCountZero: false }),
        takeUntil(this.session.answersDropped),
        tap({ unsubscribe: () => givenUp.next() }),
        isOrder(options) ? throwIfEmpty(noAnswer) : identity,
      );
  }

  private take<T>(response: HttpResponse<Reply<T>>, options: CallOptions): Reply<T> {
    const { baseURL, movesMoney, showErrorsMsg, tellsEnd, success = succeeded } = options;
    const { body, headers, status } = response;
    if (!isReply(body)) throw this.unreadable(response);
    const isDone = success(body);
    const isClear = tellsEnd
      ? tellsEnd(body, status)
      : isDone || isRefused(body) || !isOrder(options);
    if (!isClear) throw this.unreadable(response);
    if ((movesMoney || tellsEnd) && isDone) this.moneyMoved.next();
    const token = headers.get('Authorization');
    if (succeeded(body)) {
      if (token && !baseURL) this.token.keep(token);
    } else if (showErrorsMsg && !isDone && body.status.code !== STATUSCODE.SUCCESS) {
      this.alerts.handleErrors(body);
    }
    return body;
  }

  private fail<T>(failure: HttpErrorResponse, options: CallOptions): Observable<Reply<T>> {
    const ending = this.alerts.handleFailure(failure, options);
    if (ending === 'told') {
      const { error, headers, status } = failure;
      const response = new HttpResponse({ body: error as Reply<T>, headers, status });
      return of(this.take(response, options));
    }
    // A refused session says nothing about the order: the browser's own copy of it carries a token that is used up.
    const { movesMoney, whenLost } = options;
    const read = ending && isOrder(options) && this.alerts.tellUnconfirmed({ whenLost });
    if (ending === 'refused' || ending === 'maintenance') {
      this.isSessionExpired.next(true);
      this.session.end();
      this.host.openLogin();
    }
    if (read) {
      if (movesMoney) this.moneyMoved.next();
      throw new UnconfirmedPayment(this.session.isOpen, read);
    }
    if (ending === 'maintenance') return EMPTY;
    throw failure;
  }

  private unreadable({ body, headers, status, url }: HttpResponse<unknown>): HttpErrorResponse {
    return new HttpErrorResponse({
      error: body,
      headers,
      status,
      statusText: 'Unreadable reply',
      url: url ?? undefined,
    });
  }
}
