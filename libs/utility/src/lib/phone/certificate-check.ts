import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { Observable, of, share } from 'rxjs';
import { XhrHost } from '../pay-xhr/xhr-host';
import { DEBUG_LOG } from './log';

/** The certificate checker, as its kit in the phone project puts it on the window. */
export type CertificateChecker = {
  check(
    secure: (message: string) => void,
    failed: (message: string) => void,
    origin: string,
    fingerprint: string,
  ): void;
};

/** Compares the bank's certificate with the expected one. A browser has no such kit: nothing is checked there. */
@Service()
export class CertificateCheck {
  private readonly host = inject(XhrHost);
  private readonly translate = inject(TranslateService);
  private readonly log = inject(DEBUG_LOG);
  /** After a wrong certificate: tells whether the connection is right again. */
  private newCheck?: Observable<boolean>;

  /** Once at the start. No request waits for it. */
  checkCertificate(origin: string, fingerprint: string): void {
    const { certificateChecker } = window as { certificateChecker?: CertificateChecker };
    if (!certificateChecker || !origin || !fingerprint) return;
    const check = new Observable<boolean>((outcome) => {
      const end = (isSecure: boolean): void => {
        outcome.next(isSecure);
        outcome.complete();
      };
      certificateChecker.check(
        (message) => {
          this.log(message);
          this.newCheck = undefined;
          end(true);
        },
        (message) => {
          this.log(message);
          const known = !!this.newCheck;
          // A check that could not be made says nothing new about the connection.
          if (message === 'CONNECTION_NOT_SECURE') this.newCheck = check;
          if (this.newCheck) this.warn(!known);
          end(!this.newCheck);
        },
        origin,
        fingerprint,
      );
    }).pipe(share());
    check.subscribe();
  }

  /** Whether a request may leave. */
  isSecure(): Observable<boolean> {
    return this.newCheck ?? of(true);
  }

  /** The first warning stays until it is closed: it comes without a tap. */
  private warn(keepOpen: boolean): void {
    this.translate
      .get('API_ERRORS.NOT_SECURE')
      .subscribe((text: string) => this.host.toast('error', text, keepOpen));
  }
}
