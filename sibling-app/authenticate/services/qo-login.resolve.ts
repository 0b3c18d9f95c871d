/*
 * Fetches the login preparation before the login screen opens, and turns every failure into null.
 */
import { inject, Injectable } from '@angular/core';
import { Resolve } from '@angular/router';
import { catchError, defaultIfEmpty, Observable, of } from 'rxjs';
import { PrepareLoginReply, QoLoginService } from './qo-login.service';

/** The login opens in any case: its button prepares anew. */
@Injectable()
export class QoLoginResolve implements Resolve<PrepareLoginReply | null> {
  private readonly service = inject(QoLoginService);

  resolve(): Observable<PrepareLoginReply | null> {
    // The router gives up a navigation whose resolver fails or ends without a value; each operator
    // covers one of these cases.
    return this.service.prepareLogin().pipe(
      catchError(() => of(null)),
      defaultIfEmpty(null),
    );
  }
}
