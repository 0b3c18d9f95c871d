import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { PayXhrService } from '../pay-xhr/pay-xhr.service';
import { provideFrame, RecordingHost, startIn } from '../testing/frame';
import { CertificateCheck, CertificateChecker } from './certificate-check';

const ORIGIN = 'https://bank.example';
const FAILED = 'CONNECTION_FAILED: no route';
const WRONG = 'CONNECTION_NOT_SECURE';
const WARNING =
  'error: The connection to the bank is not secure. Please try again later or over another network';

afterEach(() => delete (window as { certificateChecker?: object }).certificateChecker);

it.each([
  { checks: ['secure'], sent: true, warnings: 0 },
  { checks: [FAILED], sent: true, warnings: 0 },
  { checks: [WRONG, WRONG], sent: false, warnings: 2 },
  { checks: [WRONG, FAILED], sent: false, warnings: 2 },
  { checks: [WRONG, 'secure'], sent: true, warnings: 1 },
])('after the checks $checks a request leaves: $sent', ({ checks, sent, warnings }) => {
  startIn('en');
  localStorage.setItem('mobileNumber', '0500000001');
  const host = new RecordingHost();
  TestBed.configureTestingModule({ providers: provideFrame(host) });
  const outcomes = [...checks];
  const asked: string[] = [];
  const certificateChecker: CertificateChecker = {
    check: (secure, failed, ...expected) => {
      asked.push(expected.join());
      const outcome = outcomes.shift()!;
      (outcome === 'secure' ? secure : failed)(outcome);
    },
  };
  Object.assign(window, { certificateChecker });
  const xhr = TestBed.inject(PayXhrService);
  const service = TestBed.inject(CertificateCheck);
  service.checkCertificate('', '');
  service.checkCertificate(ORIGIN, 'AB CD');

  const ended = vi.fn();
  xhr.call({ endPoint: 'a', movesMoney: true }).subscribe({ complete: ended });
  expect(TestBed.inject(HttpTestingController).match('/bank/a')).toHaveLength(sent ? 1 : 0);
  expect(ended).toHaveBeenCalledTimes(sent ? 0 : 1);
  expect(host.told).toEqual(Array(warnings).fill(WARNING));
  expect(asked).toEqual(checks.map(() => `${ORIGIN},AB CD`));
  expect(localStorage.getItem('mobileNumber')).toBe('0500000001');
});
