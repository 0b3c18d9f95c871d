import { Component, computed, DestroyRef, effect, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { RouteService } from '@quorvin-mobile/utility';
import { HomeService } from '../../pay-home/services/home.service';
import { OtpFlow } from '../../pay-otp/otp-flow';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { CardOtpFlows } from '../services/card-otp-flows';
import { CARD_STATUS, hasStatus, PayCardService } from '../services/pay-card.service';

/** The customer's card, and all that can be done with it. */
@Component({
  selector: 'pay-cardlist',
  standalone: false,
  templateUrl: './pay-cardlist.component.html',
})
export class PayCardListComponent {
  private readonly otp = inject(OtpService);
  private readonly home = inject(HomeService);
  private readonly route = inject(ActivatedRoute);
  private readonly url = toSignal(inject(RouteService).currentUrl$);
  protected readonly flows = inject(CardOtpFlows);

  protected readonly card = inject(PayCardService).validCard;
  /** For this visit, however often the card is turned. */
  protected readonly cvv = signal<string | undefined>(undefined);
  protected readonly mayChangePin = computed(() => {
    const card = this.card();
    return !!card && !hasStatus(card, CARD_STATUS.stopped);
  });

  protected readonly transactions = [
    address(PAGES.HOME, PAGES.ALL_TRXS),
    { fromCards: true },
  ] as const;
  protected readonly status = address(PAGES.CARDS, PAGES.CARDSTATUS);
  protected readonly pin = address(PAGES.CARDS, PAGES.CARDPIN);

  constructor() {
    effect(() => {
      // The code screen still covers the card until the step back has been made.
      if (this.otp.otpManageData() || this.url()?.endsWith(PAGES.OTP)) return;
      const released = this.home.getCvvCode();
      if (released) this.cvv.set(released);
    });
    inject(DestroyRef).onDestroy(() => this.home.setCvvCode());
  }

  protected askForCode(flow: OtpFlow): void {
    void this.otp.start(flow, this.route);
  }
}
