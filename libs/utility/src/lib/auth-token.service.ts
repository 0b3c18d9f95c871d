import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { CustomerSession } from './customer-session';

const STORED_TOKEN = 'app-token';

/** The one way to the session token, in memory and on the phone. The token is opaque. */
@Service()
export class AuthenticateTokenService {
  private readonly session = inject(CustomerSession);

  readonly TOKEN$ = new BehaviorSubject('');

  setToken(token: string): void {
    this.TOKEN$.next(token);
  }

  /** Before a prepare-login: the bank starts a new session, so late answers of the old one no longer count. */
  resetToken(): void {
    this.session.dropAnswers();
    this.setToken('');
  }

  /** Takes up the token of the last run; false when there is none. */
  restore(): boolean {
    const stored = localStorage.getItem(STORED_TOKEN);
    if (stored) this.setToken(stored);
    return !!stored;
  }

  keep(token: string): void {
    this.setToken(token);
    localStorage.setItem(STORED_TOKEN, token);
  }

  forget(): void {
    this.setToken('');
    localStorage.removeItem(STORED_TOKEN);
  }
}
