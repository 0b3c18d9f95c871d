import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { groundMoved, PayAlertService } from '@quorvin-mobile/ui';
import { CameraRefused, CodeScanner, Crc } from '@quorvin-mobile/utility';
import { catchError, EMPTY, mergeMap, Observable, of } from 'rxjs';
import { environment } from '../../../environments/environment';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { terminalOf } from './atm-code';

/** Finds out before which ATM the customer stands. */
@Service()
export class AtmScanner {
  private readonly scanner = inject(CodeScanner);
  private readonly messages = inject(CustomerMessages);
  private readonly toasts = inject(PayAlertService);
  private readonly translate = inject(TranslateService);
  private readonly crc = inject(Crc);

  /** Tells its terminal. Ends without one when the customer closes the scanner or has been told what is wrong. */
  scan(): Observable<string> {
    // What was wrong with the last code must not stand over the confirmation.
    this.toasts.clear();
    const text = (key: string): string => this.translate.instant(key) as string;
    const codes = this.scanner.scan({
      prompt: text('CashWithdrawal.SCAN_TEXT'),
      closeCaption: text('General_Text.close-btn'),
      refused: text('CAMERA_PERM_ERR'),
      failed: text('API_ERRORS.ERR_E430210'),
      samples: environment.SAMPLE_CODES,
    });
    groundMoved();
    return codes.pipe(
      mergeMap((code) => {
        const terminal = terminalOf(code, this.crc);
        if (terminal) return of(terminal);
        this.messages.tell('error', 'CashWithdrawal.not-atm');
        return EMPTY;
      }),
      catchError((failure: unknown) => this.explain(failure)),
    );
  }

  private explain(failure: unknown): Observable<never> {
    if (failure instanceof CameraRefused)
      this.messages.askForPermission('CAMERA_PERM_ERR').subscribe();
    else this.messages.tell('error', 'API_ERRORS.ERR_E430210');
    return EMPTY;
  }
}
