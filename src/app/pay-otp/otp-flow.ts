import { Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';

/** The usual answer to a request that has a code sent. */
export type CodeSent = { otpRef: string };

/**
 * How one flow uses the code screen. A feature keeps its flow in its own service and hands it to
 * `OtpService`; everything that flows have in common happens there.
 */
export interface OtpFlow<Answer = unknown, Sent = unknown> {
  /** Has the bank send a code: the first one and, after the countdown, another one. */
  sendCode(): Observable<Reply<Sent>>;
  /**
   * Sends the typed code. `sent` is the bank's answer to the last `sendCode`. Where money may move,
   * the request carries the call option `movesMoney`.
   */
  confirm(otp: string, sent: Reply<Sent>): Observable<Reply<Answer>>;
  /** Keeps what the next screen shows, and answers its address. */
  confirmed(reply: Reply<Answer>): string;
  /**
   * The answer to `confirm` is lost, and the money may have moved: empties the order, so that nobody
   * sends it again. The customer is on the way to the transactions.
   */
  unconfirmed?(): void;
  /** Whether the bank said yes, to either request. `succeeded` when absent. */
  success?(reply: Reply): boolean;
  /** Whether the bank has sent a code, for a flow in which `success` does not tell. */
  codeIsSent?(reply: Reply<Sent>): boolean;
  /** The number that the code went to, when it is not the customer's own. */
  sentTo?(sent: Reply<Sent>): string | undefined;
  /** A refused code closes the code screen. Otherwise the customer may correct it. */
  closesWhenRefused?: boolean;
}
