import { Observable } from 'rxjs';

export type DialogQuestion = { message: string; title?: string; button?: string };
export type DialogAnswer = 'accepted' | 'declined';

/** What the request layer needs of the layers above it. The root module binds it. */
export abstract class XhrHost {
  abstract readonly appVersion: string | undefined;
  abstract readonly platform: string | undefined;
  /** Whose money the requests move. */
  abstract readonly walletNumber: string | undefined;
  /** Counts one more login that the bank refused for too many attempts; answers the count. */
  abstract countFailedLogin(): number;
  /** The message is text, never markup. */
  abstract toast(kind: 'error' | 'warn', message: string, keepOpen?: boolean): void;
  /** Answers once and completes. */
  abstract dialog(question: DialogQuestion): Observable<DialogAnswer>;
  /** Leads to the login, or to the sign-up where no login has happened on this device yet. */
  abstract openLogin(): void;
  abstract openForgottenPasscode(): void;
  /** Opens this address, or the transactions, where the customer finds what has become of a payment. */
  abstract openOutcome(shownAt?: string): void;
  abstract openStorePage(): Promise<void>;
}
