import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { CustomerSession } from './customer-session';

const STORED_TOKEN = 'app-token';

/** The one way to the session token, in memory and in the tab. The token is opaque. */
@Service()
export class AuthenticateTokenService {
  private readonly session = inject(CustomerSession);

  readonly TOKEN$ = new BehaviorSubject('');

  constructor() {
    this.session.ended.subscribe(() => this.forget());
  }

  setToken(token: string): void {
    this.TOKEN$.next(token);
  }

  /** Before a prepare-login: the bank starts a new session, so late answers of the old one no longer count. */
  resetToken(): void {
    this.session.dropAnswers();
    this.setToken('');
  }

  /** After a reload in a browser takes up the token of this tab; false when there is none. */
  restore(): boolean {
    // Earlier versions kept it where every tab found it, also the one of the next customer.
    localStorage.removeItem(STORED_TOKEN);
    const stored = sessionStorage.getItem(STORED_TOKEN);
    if (stored) this.setToken(stored);
    return !!stored;
  }

  keep(token: string): void {
    this.setToken(token);
    sessionStorage.setItem(STORED_TOKEN, token);
  }

  private forget(): void {
    this.setToken('');
    sessionStorage.removeItem(STORED_TOKEN);
  }
}
