import { inject, Service } from '@angular/core';
import {
  Amount,
  dayOf,
  DEBUG_LOG,
  DeviceService,
  exceeds,
  LocaleService,
  openStore,
  requestRating,
  twoDigits,
  writeDate,
} from '@quorvin-mobile/utility';
import { environment } from '../../../environments/environment';
import { CustomerMessages, Question } from './customer-messages.service';

const DAY = 86_400_000;
/** On these days after the last answer the dashboard asks for a rating. */
const RATING_DAYS = [120, 240, 360];

/** Date texts, the check before a payment, and the question for a rating. */
@Service()
export class PayHelperService {
  private readonly messages = inject(CustomerMessages);
  private readonly device = inject(DeviceService);
  private readonly log = inject(DEBUG_LOG);
  private readonly locale = inject(LocaleService);

  /** The given moment, or now: 5-3-2024 | 3:05 PM */
  getDateTime(isoDate?: string): string {
    const moment = isoDate ? new Date(isoDate) : new Date();
    if (isNaN(moment.getTime())) return '';
    const date = [moment.getDate(), moment.getMonth() + 1, moment.getFullYear()].join('-');
    return `${date} | ${this.formatTimeAMPM(moment)}`;
  }

  /** Now: 05-03-2024 | 1:09 PM */
  getFullDate(): string {
    const now = new Date();
    return `${writeDate(dayOf(now), 'DD-MM-YYYY')} | ${this.formatTimeAMPM(now)}`;
  }

  /** In the wallet's language, whatever the phone's is. */
  formatTimeAMPM(moment: Date): string {
    const hours = moment.getHours();
    const [morning, afternoon] = this.locale.isArabic() ? ['ص', 'م'] : ['AM', 'PM'];
    const half = hours < 12 ? morning : afternoon;
    return `${hours % 12 || 12}:${twoDigits(moment.getMinutes())} ${half}`;
  }

  /** True means too little. What is unknown or unreadable passes: the bank decides. */
  checkBalance(amount: Amount, balance?: Amount): boolean {
    return exceeds(amount, balance ?? '');
  }

  /** Called by the receipt of a payment that succeeded: soon is a good moment to ask for a rating. */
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
    const question: Question = {
      message: 'Rate.rateUs',
      title: 'Rate.popUpHeader',
      yes: 'Rate.yes',
      no: 'Rate.no',
      colour: 'var(--action)',
      showStar: true,
    };
    this.messages.ask(question).subscribe((answer) => {
      localStorage.setItem('firstAppLaunch', 'false');
      localStorage.setItem('isSuccessTrs', 'false');
      localStorage.setItem('LaunchTime', String(new Date()));
      if (answer === 'accepted') this.rate().catch(this.log);
      else this.messages.tell('success', 'Rate.thanksMsg');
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
