import { TestBed } from '@angular/core/testing';
import { XhrHost } from '../pay-xhr/xhr-host';
import { RecordingHost } from '../testing/frame';
import { CertificateCheck, CertificateChecker } from './certificate-check';

const ORIGIN = 'https://bank.example';

it.each([
  {
    message: 'CONNECTION_NOT_SECURE',
    told: ['customer forgotten', 'login', 'error: CONNECTION NOT SECURE'],
  },
  { message: 'CONNECTION_FAILED: no route', told: [] },
])('$message leads to $told', ({ message, told }) => {
  const host = new RecordingHost();
  TestBed.configureTestingModule({ providers: [{ provide: XhrHost, useValue: host }] });
  const checked: string[] = [];
  const certificateChecker: CertificateChecker = {
    check: (_, failed, ...expected) => {
      checked.push(...expected);
      failed(message);
    },
  };
  Object.assign(window, { certificateChecker });
  const service = TestBed.inject(CertificateCheck);
  service.checkCertificate('', '');
  service.checkCertificate(ORIGIN, 'AB CD');
  expect(checked).toEqual([ORIGIN, 'AB CD']);
  expect(host.told).toEqual(told);
  delete (window as { certificateChecker?: object }).certificateChecker;
});
