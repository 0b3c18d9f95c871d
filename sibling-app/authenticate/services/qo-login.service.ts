/*
 * Makes the requests of the login and picks the step after a correct password. `goOn` either
 * enters the dashboard at once, asks for the finger, or opens the screen for the code. The
 * biometric way reads a secret from the phone's secure store, has the customer recognised and
 * sends the secret to the back end. Without a secret it switches the transaction to a code, and
 * after a refusal it overwrites the secret with a marker, so that the next login finds none.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  Biometrics,
  DeviceService,
  oneAtATime,
  SecureStore,
  SiblingUser,
  UserInfoService,
  XhrCallOptions,
  XhrService,
} from '@quorvin-mobile/utility';
import { catchError, defer, EMPTY, from, Observable, switchMap } from 'rxjs';
import { CONFIG } from '../../constants/config';
import { PAGES } from '../../constants/pages';
import { AuthenticationInfo, AuthenticationReply, handOver } from './authentication-info';

/** In place of a secret that no longer counts. */
const NOT_REGISTERED = 'not-registered';

export type PrepareLoginReply = AuthenticationReply<{
  /** Whom the back end remembers on this device. */
  username?: string;
  passwordEncryptionKey?: string;
}>;

export type LoginReply = AuthenticationReply<{
  secondLevelAuthenticationEnabled?: boolean;
  personalSettings?: SiblingUser;
}>;

type Transaction = { transactionId?: string; type?: string; functionId?: string };

/** Logs in, and carries the second factor. */
@Service()
export class QoLoginService {
  private readonly xhr = inject(XhrService);
  private readonly device = inject(DeviceService);
  private readonly biometrics = inject(Biometrics);
  private readonly store = inject(SecureStore);
  private readonly user = inject(UserInfoService);
  private readonly router = inject(Router);
  private readonly translate = inject(TranslateService);

  /** For the login and for its code. */
  readonly once = oneAtATime();

  prepareLogin(): Observable<PrepareLoginReply> {
    // An empty device id or platform is replaced by a fixed text, so both fields are always
    // filled.
    const body = {
      codeVersion: this.device.getCodeVersion(CONFIG),
      deviceId: this.device.getDeviceUUID() || 'staticDeviceUUID',
      platform: this.device.getDevicePlatform() || 'staticPlatform',
    };
    return this.xhr.call({ endPoint: 'login/prepare', body });
  }

  login(loginOptions: XhrCallOptions): Observable<LoginReply> {
    return this.xhr.call(loginOptions);
  }

  /** Leads on from a password that was right. */
  goOn(reply: LoginReply): Observable<unknown> {
    // A reply without authentication is read as an empty one, which leaves the method undefined.
    const { response, authentication: AUTH = {} } = reply;
    const { transactionId, functionId, preferredAuthenticationMethod: type } = AUTH;
    // Only an explicit false skips the second factor; a missing flag does not let anybody in.
    if (response?.secondLevelAuthenticationEnabled === false) return this.enter(reply);
    if (type === 'biometric')
      return this.verifyFingerPrint({ transactionId, type, functionId }, AUTH);
    // A method unknown here, or none, ends the chain without a value and the customer stays where
    // he is.
    if (type !== 'smsToken') return EMPTY;
    // Not waited for: the code screen opens whether or not the store has been written.
    void this.resetBiometric();
    return this.openCodeScreen(AUTH);
  }

  /** `replaceUrl` for a screen to which nobody shall step back. */
  enter({ response }: LoginReply, replaceUrl = false): Observable<boolean> {
    // Set before the navigation starts, so that the dashboard finds the user's data when it opens.
    this.user.setUserData(response?.personalSettings);
    return from(this.router.navigate(['/', PAGES.MASTER, PAGES.DASHBOARD], { replaceUrl }));
  }

  /** Without a secret on this phone there is nothing to prove by a finger: a code takes over. */
  verifyFingerPrint(params: Transaction, AUTH: AuthenticationInfo): Observable<unknown> {
    // Deferred, so the secure store is read on subscription and not when the method is called.
    return defer(() => this.secret()).pipe(
      switchMap((info) => {
        if (!info) return this.fallBackToSmsToken(params, AUTH);
        // Whoever is not recognised loses the stored secret, and the chain ends without a
        // navigation.
        return from(this.isRecognised()).pipe(
          switchMap((recognised) =>
            recognised
              ? this.verifyBackEndBioMetricKey({ ...params, info })
              : this.resetBiometric(),
          ),
        );
      }),
    );
  }

  fallBackToSmsToken(
    { transactionId, functionId }: Transaction,
    AUTH: AuthenticationInfo,
  ): Observable<unknown> {
    const body = { transactionId, functionId, authenticationMethod: 'smsToken' };
    // The code screen opens only after the back end has accepted the change of method; a failed
    // request goes to the subscriber instead.
    return this.xhr
      .call({ method: 'PUT', endPoint: 'change-authentication-method', body })
      .pipe(switchMap(() => this.openCodeScreen(AUTH)));
  }

  /** The next login asks for a code. */
  async resetBiometric(): Promise<void> {
    // A failed write is swallowed, since callers do not wait for this promise and a rejection
    // would go unhandled.
    await this.store.set(CONFIG.FINGERPRINT_ID, NOT_REGISTERED).catch(() => undefined);
  }

  verifyBackEndBioMetricKey(body: Transaction & { info: string }): Observable<unknown> {
    return this.xhr.call<LoginReply>({ endPoint: 'login/second-level-authentication', body }).pipe(
      catchError((failure: Partial<LoginReply>) => {
        // The same secret would be refused again at every login.
        if (failure.status?.code === 'invalid_biometric') void this.resetBiometric();
        // Thrown on, so that `enter` is not reached and the subscriber learns of the failure.
        throw failure;
      }),
      switchMap((reply) => this.enter(reply)),
    );
  }

  private openCodeScreen(AUTH: AuthenticationInfo): Observable<boolean> {
    const address = ['/', PAGES.AUTHENTICATE, PAGES.VERIFY_CODE];
    // The address gets just the members that `handOver` picks, not the whole object.
    return from(this.router.navigate(address, { queryParams: handOver(AUTH) }));
  }

  private async secret(): Promise<string | null> {
    // A store that cannot be read counts as one without a secret, which leads to the code.
    const secret = await this.store.get(CONFIG.FINGERPRINT_ID).catch(() => null);
    // The marker must never reach the back end as if it were a secret.
    return secret === NOT_REGISTERED ? null : secret;
  }

  private async isRecognised(): Promise<boolean> {
    const text = (key: string): string => this.translate.instant(key) as string;
    const answer = await this.biometrics.verify({
      description: text('Login.biometric-description'),
      fallback: text('Login.biometric-fallback'),
      cancel: text('Login.biometric-cancel'),
    });
    // Any other answer counts as not recognised.
    return answer === 'recognised';
  }
}
