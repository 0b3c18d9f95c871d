import { HttpClient, HttpErrorResponse, HttpHeaders, HttpResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import {
  BehaviorSubject,
  catchError,
  defer,
  EMPTY,
  finalize,
  map,
  Observable,
  timeout,
} from 'rxjs';
import { LocaleService } from '../modules/translation/services/locale.service';
import { NetworkService } from '../network.service';
import { ANSWER_TAKES_AT_MOST, newKey } from '../pay-xhr/one-request';
import { Reply, STATUSTYPE } from '../pay-xhr/pay-xhr-response.status';
import type { CallManner, CallOptions } from '../pay-xhr/pay-xhr.service';
import { XhrHost } from '../pay-xhr/xhr-host';
import { SpinnerService } from '../spinner.service';
import { XHRTOKEN } from './xhr-config';

export type XhrCallOptions = CallManner &
  Pick<CallOptions, 'endPoint' | 'body' | 'authToken' | 'baseURL'> & {
    /** "POST" when absent. */
    method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  };

const GENERAL = {
  en: 'Something went wrong. Please try again later',
  ar: 'عذراً، حدث خطأ ما. يرجى المحاولة لاحقاً',
};
/** What the customer is told in any case, by the code of the refusal. */
const REFUSALS: Record<string, typeof GENERAL> = {
  invalid_biometric: {
    en: 'Your fingerprint or face was not recognised',
    ar: 'لم يتم التعرف على بصمتك أو وجهك',
  },
  invalid_otp: {
    en: 'The verification code is not correct, please try again',
    ar: 'رمز التفعيل غير صحيح، يرجى المحاولة مرة أخرى',
  },
};

/** The one door to the back end of the remittance application, whose session is not the wallet's. */
@Service()
export class XhrService {
  private readonly http = inject(HttpClient);
  private readonly host = inject(XhrHost);
  private readonly locale = inject(LocaleService);
  private readonly network = inject(NetworkService);
  private readonly spinner = inject(SpinnerService);
  private token = '';

  readonly CONFIG = inject(XHRTOKEN);
  readonly isSessionExpired = new BehaviorSubject<boolean | null>(null);

  /**
   * Delivers one reply that is a success, or fails after the customer has been told. It ends without
   * either when the phone is offline.
   */
  call<R = Reply>(options: XhrCallOptions): Observable<R> {
    const { spinEnabled = true, showErrorsMsg = spinEnabled, baseURL } = options;
    return defer(() => {
      if (showErrorsMsg && this.network.checkOfflineRejection()) return EMPTY;
      if (spinEnabled) this.spinner.start();
      return this.send<R>(options).pipe(
        map((response) => this.take(response, baseURL)),
        catchError((failure: unknown) => {
          // Another host knows nothing of the session.
          if (isForbidden(failure) && !baseURL) this.isSessionExpired.next(true);
          else this.handleErrors(failure, showErrorsMsg);
          throw failure;
        }),
        finalize(() => {
          if (spinEnabled) this.spinner.stop();
        }),
      );
    });
  }

  getRequestURL(endPoint = '', baseURL = ''): string {
    return baseURL || this.CONFIG.BACKEND_URL + endPoint;
  }

  getRequestOptions({ method, body, authToken, baseURL }: XhrCallOptions): {
    headers: HttpHeaders;
    observe: 'response';
    body?: object;
  } {
    const headers = new HttpHeaders({
      'Content-Type': 'application/json',
      'Accept-Language': baseURL ? 'en' : this.locale.getCurrentLanguage(),
      Authorization: authToken || (baseURL ? '' : this.token),
      // When a connection breaks, the browser sends a request again by itself.
      ...(method !== 'GET' && { 'Idempotency-Key': newKey() }),
    });
    return { headers, observe: 'response', body };
  }

  /** Tells the customer why a request has failed; without a reason, to try again later. */
  handleErrors(failure?: unknown, showErrorsMsg = true): void {
    const status = (failure as Partial<Reply> | undefined)?.status;
    const refusal = status?.type === STATUSTYPE.ERROR && REFUSALS[status.code ?? ''];
    if (refusal) this.tell(refusal);
    else if (showErrorsMsg) this.tell(GENERAL, status?.desc);
  }

  private send<R>(options: XhrCallOptions): Observable<HttpResponse<R>> {
    const { method = 'POST', endPoint, baseURL } = options;
    return this.http
      .request<R>(method, this.getRequestURL(endPoint, baseURL), this.getRequestOptions(options))
      .pipe(timeout(ANSWER_TAKES_AT_MOST));
  }

  private take<R>({ body, headers }: HttpResponse<R>, baseURL?: string): R {
    const status = (body as { status?: Reply['status'] | 'OK' } | null)?.status;
    const isSuccess = status === 'OK' || status?.type === STATUSTYPE.SUCCESS;
    if (!body || !isSuccess) throw body ?? new Error('No reply');
    const token = headers.get('Authorization');
    if (token && !baseURL) this.token = token;
    return body;
  }

  private tell(texts: typeof GENERAL, message?: string): void {
    const language = this.locale.getCurrentLanguage() === 'en' ? 'en' : 'ar';
    this.host.dialog({ message: message || texts[language] });
  }
}

const isForbidden = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse && failure.status === 403;
