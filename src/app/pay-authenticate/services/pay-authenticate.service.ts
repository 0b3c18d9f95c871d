import { inject, Injector, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PayAlertService } from '@quorvin-mobile/ui';
import {
  CustomerSession,
  endpoint,
  isAccepted,
  PayXhrService,
  Reply,
  succeeded,
} from '@quorvin-mobile/utility';
import {
  catchError,
  concatMap,
  EMPTY,
  filter,
  from,
  map,
  Observable,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { loadsAnew } from '../../missing-code';
import { CodeSent } from '../../pay-otp/otp-flow';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { LoginReply, SignInReply } from './login-reply';
import { PreparedLogin, PrepareLoginService } from './prepare-login.service';
import { SavedLoginService } from './saved-login.service';

/** Values that travel encrypted, by the names of the body's members. */
type Secrets = Record<string, string | undefined>;
type Encrypted<S extends Secrets> = Record<keyof S, string>;
type CodeTyped = { otp: string; otpRef?: string };

/** What one prepare-login has answered: secrets can be sent with it until the next one. */
type Transaction = Partial<PreparedLogin> & { transactionId?: string };

const TRANSACTION = 'transaction';

/** A reload in a browser keeps the session, so it keeps what belongs to it. */
const storedTransaction = (): Transaction =>
  JSON.parse(sessionStorage.getItem(TRANSACTION) ?? '{}') as Transaction;

/** Every request about getting in: login, passcode, this phone's binding, a dormant or expired wallet. */
@Service()
export class PayAuthenticateService {
  private readonly xhr = inject(PayXhrService);
  private readonly start = inject(PrepareLoginService);
  private readonly shared = inject(PaySharedDataService);
  private readonly session = inject(CustomerSession);
  private readonly savedLogin = inject(SavedLoginService);
  private readonly toasts = inject(PayAlertService);
  private readonly translate = inject(TranslateService);
  private readonly injector = inject(Injector);

  private transaction = storedTransaction();

  /** What the renewal screen is about; an expired identity goes before a dormant wallet. */
  readonly renewActivate = this.session.state<'renewId' | 'activateWallet' | undefined>(
    () => undefined,
  );
  /** After a logout the biometric prompt no longer opens by itself in this run. */
  disableBioAfterLogOut = false;

  /**
   * Opens a fresh transaction with its key: the first step of every login, sign-in and new passcode.
   * The stream ends without a value when the bank refuses; the customer has been told then.
   */
  quorvinPayPrepareLogin(passes: (reply: Reply) => boolean = isAccepted): Observable<unknown> {
    // The secret follows as soon as the bank has answered.
    this.loadEncryption().catch(() => undefined);
    return this.start.quorvinPayPrepareLogin(true).pipe(
      filter((reply) => passes(reply)),
      tap(({ authentication, response }) => {
        this.transaction = { ...response, transactionId: authentication?.transactionId };
        sessionStorage.setItem(TRANSACTION, JSON.stringify(this.transaction));
      }),
    );
  }

  /** With an identity number it binds this phone and sends a code, with a passcode it logs in. */
  quorvinPaylogin(secrets: { username: string; poi: string }): Observable<Reply<CodeSent>>;
  quorvinPaylogin(secrets: { username: string; password: string }): Observable<Reply<LoginReply>>;
  quorvinPaylogin(secrets: Secrets): Observable<Reply> {
    return this.post('authentication/v1/login', secrets);
  }

  confirmQPLogin(code: CodeTyped): Observable<Reply<SignInReply>> {
    return this.post('authentication/v1/login/otp', {}, code);
  }

  prepareResetPassword(secrets: {
    poiNumber?: string;
    mobileNumber?: string;
  }): Observable<Reply<CodeSent & { walletNumber: string }>> {
    return this.post('core-management/v1/user/forget-password/prepare', secrets);
  }

  confirmResetPassword(
    secrets: { mobileNumber?: string; poiNumber?: string; passCode?: string },
    code: CodeTyped,
  ): Observable<Reply> {
    const { walletNumber } = this.shared.walletInfo();
    const plain = { ...code, migratePassword: true, walletNumber };
    return this.post(
      'core-management/v1/user/forget-password/confirm',
      secrets,
      plain,
      'ResetPasscode.unconfirmed',
    ).pipe(concatMap((reply) => this.takeNewPasscode(reply, secrets)));
  }

  changePassword(secrets: {
    oldPassword: string;
    passCode: string;
    mobileNumber?: string;
  }): Observable<Reply> {
    const { walletNumber } = this.shared.walletInfo();
    return this.post(
      endpoint`core-management/v1/user/${walletNumber}/change-password`,
      secrets,
      {},
      'ResetPasscode.unconfirmed',
    ).pipe(concatMap((reply) => this.takeNewPasscode(reply, secrets)));
  }

  prepareActivateWallet(): Observable<Reply<CodeSent>> {
    return this.callWallet('reactivate/prepare');
  }

  confirmaActivateWallet(code: CodeTyped): Observable<Reply> {
    return this.callWallet('reactivate/confirm', code);
  }

  prepareRenewId(): Observable<Reply<CodeSent>> {
    return this.callWallet('renewId/prepare');
  }

  /** The bank expects this mobile number as it was typed. */
  ConfirmRenewId(code: CodeTyped & { mobileNumber?: string }): Observable<Reply> {
    return this.callWallet('renewId/confirm', code);
  }

  /** The customer does not wait for the answer. */
  quorvinPaylogout(): Observable<Reply> {
    return this.xhr.call({
      endPoint: 'authentication/v1/quorvinpay/logout',
      spinEnabled: false,
      movesMoney: false,
    });
  }

  /** Unbinds this phone from the wallet whose number is stored on it. */
  deLinkDevice(): Observable<Reply> {
    const walletNumber = localStorage.getItem(LOCALSTORAGEENUM.WALLETNUMBER) ?? '';
    return this.xhr.call({
      endPoint: endpoint`core-management/v1/wallet/${walletNumber}/delink-device`,
      body: { deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
    });
  }

  /**
   * Posts encrypted and plain members together with the transaction that their key belongs to. No money
   * moves by it: a payment has `sendEncrypted`.
   */
  post<T>(
    endPoint: string,
    secrets: Secrets,
    plain: object = {},
    whenLost?: string,
  ): Observable<Reply<T>> {
    return this.sendEncrypted(secrets, (encrypted) => {
      const authentication = { transactionId: this.transaction.transactionId };
      const deviceInfo = this.shared.deviceInfo();
      const body = { ...plain, ...encrypted, authentication, deviceInfo };
      return this.xhr.call<T>({ endPoint, body, whenLost, movesMoney: false });
    });
  }

  /**
   * The one way in which a secret leaves the phone. When one of them cannot be encrypted, the
   * customer is told, nothing is sent and the stream ends without a value.
   */
  sendEncrypted<S extends Secrets, R>(
    secrets: S,
    send: (encrypted: Encrypted<S>) => Observable<R>,
  ): Observable<R> {
    return from(this.loadEncryption()).pipe(
      map(({ encryptSync }) => {
        const { passwordEncryptionPrefix: prefix, passwordEncryptionKey: key } = this.transaction;
        const members = Object.entries(secrets).map(([name, value]) => [
          name,
          !!value && encryptSync(value, prefix, key),
        ]);
        const complete = members.every(([, value]) => value);
        return complete && (Object.fromEntries(members) as Encrypted<S>);
      }),
      catchError(() => of(false as const)),
      switchMap((encrypted) => (encrypted ? send(encrypted) : this.refuse())),
    );
  }

  private async loadEncryption() {
    try {
      return await import('../../pay-shared/services/rsa-encryption');
    } catch (error) {
      void loadsAnew(this.injector);
      throw error;
    }
  }

  private refuse(): Observable<never> {
    this.toasts.error(this.translate.instant('API_ERRORS.ERR_E430210') as string, {
      autoClose: true,
    });
    return EMPTY;
  }

  private callWallet<T>(step: string, members: object = {}): Observable<Reply<T>> {
    const wallet = endpoint`core-management/v1/wallet/${this.shared.walletInfo().walletNumber}/`;
    const body = { ...members, deviceInfo: this.shared.deviceInfo() };
    return this.xhr.call<T>({ endPoint: wallet + step, body, movesMoney: false });
  }

  /** The next screen opens when the saved login is right again. */
  private async takeNewPasscode(
    reply: Reply,
    { mobileNumber = '', passCode = '' }: { mobileNumber?: string; passCode?: string },
  ): Promise<Reply> {
    if (succeeded(reply))
      await this.savedLogin.passcodeChanged({ mobileNumber, passCode }).catch(() => undefined);
    return reply;
  }
}
