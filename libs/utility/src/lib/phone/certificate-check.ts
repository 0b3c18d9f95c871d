import { inject, Service } from '@angular/core';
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
  private readonly log = inject(DEBUG_LOG);

  checkCertificate(origin: string, fingerprint: string): void {
    const { certificateChecker } = window as { certificateChecker?: CertificateChecker };
    if (!origin || !fingerprint) return;
    certificateChecker?.check(
      (message) => this.successCallback(message),
      (message) => this.errorCallback(message),
      origin,
      fingerprint,
    );
  }

  private successCallback(message: string): void {
    this.log(message);
  }

  /** Only a wrong certificate counts: a check that could not be made says nothing about the connection. */
  private errorCallback(message: string): void {
    if (message !== 'CONNECTION_NOT_SECURE') return;
    this.host.forgetCustomer();
    this.host.openLogin();
    this.host.toast('error', 'CONNECTION NOT SECURE', true);
  }
}
