import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AlertService, PayAlertService } from '@quorvin-mobile/ui';
import {
  Amount,
  DEBUG_LOG,
  DeviceService,
  exceeds,
  openStore,
  requestRating,
} from '@quorvin-mobile/utility';
import { environment } from '../../../environments/environment';

const DAY = 86_400_000;
/** On these days after the last answer the dashboard asks for a rating. */
const RATING_DAYS = [120, 240, 360];

/** Date texts, the check before a payment, and the question for a rating. */
@Service()
export class PayHelperService {
  private readonly translate = inject(TranslateService);
  private readonly dialogs = inject(AlertService);
  private readonly toasts = inject(PayAlertService);
  private readonly device = inject(DeviceService);
  private readonly log = inject(DEBUG_LOG);
  /** Made once, and not before the first time is written: that takes longer than a whole page of times. */
  private clock?: Intl.DateTimeFormat;

  /** The given moment, or now, in the phone's own way of writing the time: 5-3-2024 | 3:05 PM */
  getDateTime(isoDate?: string): string {
    const moment = isoDate ? new Date(isoDate) : new Date();
    if (isNaN(moment.getTime())) return '';
    this.clock ??= new Intl.DateTimeFormat(navigator.language, {
      timeStyle: 'short',
      numberingSystem: 'latn',
    });
    const time = this.clock.format(moment);
    const date = [moment.getDate(), moment.getMonth() + 1, moment.getFullYear()].join('-');
    return `${date} | ${time.replace('\u202f', ' ')}`;
  }

  /** Now: 05-03-2024 | 1:09 PM */
  getFullDate(): string {
    const now = new Date();
    const [day, month] = [now.getDate(), now.getMonth() + 1].map(twoDigits);
    return `${day}-${month}-${now.getFullYear()} | ${this.formatTimeAMPM()}`;
  }

  formatTimeAMPM(): string {
    const now = new Date();
    const hours = now.getHours();
    return `${hours % 12 || 12}:${twoDigits(now.getMinutes())} ${hours < 12 ? 'AM' : 'PM'}`;
  }

  /** True means too little. An unreadable amount passes: the bank decides. */
  checkBalance(amount: Amount, balance: Amount): boolean {
    return exceeds(amount || 0, balance || 0);
  }

  /** For the result screen of a payment that succeeded: a good moment to ask comes soon. */
  noteSuccess(): void {
    if (localStorage.getItem('firstAppLaunch') === 'true')
      localStorage.setItem('isSuccessTrs', 'true');
  }

  askAfterSuccess(): void {
    if (this.succeededSinceLaunch()) this.RatinPopUp();
  }

  /** The dashboard asks on certain days as well. */
  askOnDashboard(): void {
    const lastAnswer = Date.parse(localStorage.getItem('LaunchTime') ?? '');
    const days = Math.floor((Date.now() - lastAnswer) / DAY);
    if (RATING_DAYS.includes(days) || this.succeededSinceLaunch()) this.RatinPopUp();
  }

  RatinPopUp(): void {
    const [message, title, yes, no] = [
      'Rate.rateUs',
      'Rate.popUpHeader',
      'Rate.yes',
      'Rate.no',
    ].map((key) => this.translate.instant(key) as string);
    this.dialogs.showAlert(message, title, yes, no, '#7aabde', null, true).subscribe((answer) => {
      if (!answer) return;
      localStorage.setItem('firstAppLaunch', 'false');
      localStorage.setItem('isSuccessTrs', 'false');
      localStorage.setItem('LaunchTime', String(new Date()));
      if (answer === 'accepted') this.rate().catch(this.log);
      else
        this.toasts.success(this.translate.instant('Rate.thanksMsg') as string, {
          autoClose: true,
          keepAfterRouteChange: true,
        });
    });
  }

  private succeededSinceLaunch(): boolean {
    return ['firstAppLaunch', 'isSuccessTrs'].every((key) => localStorage.getItem(key) === 'true');
  }

  private async rate(): Promise<void> {
    const { IOS_APP_ID, PACKAGE_NAME } = environment;
    await requestRating().catch(() => openStore(this.device.isIOS() ? IOS_APP_ID : PACKAGE_NAME));
  }
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
