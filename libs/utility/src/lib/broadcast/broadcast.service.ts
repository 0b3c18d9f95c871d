import { Service } from '@angular/core';
import { Observable, Subject } from 'rxjs';

export type BroadcastMessage = { key: string };

/** A bus without memory: a listener sees only what is sent after it subscribed. */
@Service()
export class BroadcastService {
  private readonly messages = new Subject<BroadcastMessage | undefined>();

  send(message: BroadcastMessage): void {
    this.messages.next(message);
  }

  get(): Observable<BroadcastMessage | undefined> {
    return this.messages.asObservable();
  }

  clear(): void {
    this.messages.next(undefined);
  }
}
