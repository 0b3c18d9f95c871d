/*
 * Sends the requests of the registration and keeps in signals what its screens pass on. The
 * methods write none of these signals: the screens store replies and entries themselves. One
 * request depends on that, as `registerMobileSecAuth` takes its transaction from `mobileAuthData`.
 */
import { inject, Service, signal } from '@angular/core';
import { endpoint, Reply, XhrService } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { AuthenticationInfo } from '../authenticate/services/authentication-info';

/** What follows from the bank's record of a customer. */
export const CifActions = {
  CreatePassword: 'CREATE_PASSWORD',
  NewRegisteration: 'NEW_REGISTRATION',
} as const;

/** The requests of the registration, and what its screens hand to each other. */
@Service()
export class RegisterationService {
  private readonly xhr = inject(XhrService);

  readonly idNumber = signal('');
  readonly mobileNumber = signal('');
  /**
   * Must hold the authentication of the current registration before `registerMobileSecAuth` is
   * called; while it is empty, that request carries no ids.
   */
  readonly mobileAuthData = signal<AuthenticationInfo>({});
  readonly userDetails = signal<object>({});
  readonly requestObj = signal<object>({});
  readonly cifRes = signal<object>({});
  /** The next code belongs to a new password, not to a login. */
  readonly registerationPassVerification = signal(false);

  getCifVerification(idNumber: string): Observable<Reply> {
    const endPoint = endpoint`registration/cif-verification/${idNumber}`;
    return this.xhr.call({ method: 'GET', endPoint });
  }

  registerMobile(mobileNumber: string): Observable<Reply> {
    // Expects the number without the prefix: "500000000" is sent as "966500000000". A prefix or
    // leading zero already there would stay in.
    const body = { mobileNumber: `966${mobileNumber}` };
    return this.xhr.call({ endPoint: 'registration/register-mobile', body });
  }

  registerMobileSecAuthDummy(): Observable<Reply> {
    return this.xhr.call({ endPoint: 'registration/iam/callback', body: {} });
  }

  registerMobileSecAuth(info: string): Observable<Reply> {
    const {
      functionId,
      transactionId,
      preferredAuthenticationMethod: type,
    } = this.mobileAuthData();
    const endPoint = 'registration/register-mobile/second-level-authentication';
    // `info` is the customer's proof, and `type` names the method it belongs to, taken from the
    // stored authentication.
    return this.xhr.call({ endPoint, body: { functionId, transactionId, info, type } });
  }

  createCif(body: object): Observable<Reply> {
    return this.xhr.call({ endPoint: 'registration/open-cif', body });
  }

  createPassword(password: string, confirmedPassword: string): Observable<Reply> {
    // The two entries are not compared here; both go to the back end.
    const body = { password, confirmedPassword };
    return this.xhr.call({ endPoint: 'registration/create-password', body });
  }
}
