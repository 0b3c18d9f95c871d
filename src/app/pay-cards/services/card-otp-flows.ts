import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { isAccepted, succeeded } from '@quorvin-mobile/utility';
import { PayAuthenticateService } from '../../pay-authenticate/services/pay-authenticate.service';
import { HomeService } from '../../pay-home/services/home.service';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { CardInfo, PayCardListService } from './pay-card-list.service';
import { CardRecord, DeliveredCard, PayCardService } from './pay-card.service';

const CARDS = address(PAGES.CARDS);
const CARD_LIST = address(PAGES.CARDS, PAGES.CARDLIST);

type CardIndex = CardRecord['cardIndex'];

/** What a code releases or confirms around a digital card. */
@Service()
export class CardOtpFlows {
  private readonly service = inject(PayCardListService);
  private readonly cards = inject(PayCardService);
  private readonly home = inject(HomeService);
  private readonly otp = inject(OtpService);
  private readonly router = inject(Router);
  private readonly authentication = inject(PayAuthenticateService);
  private readonly messages = inject(CustomerMessages);

  /** Opens the sheet with everything that an online shop asks for. */
  details(cardIndex: CardIndex): OtpFlow<CardInfo, CodeSent> {
    return this.release(cardIndex, (info) => this.service.selectedCardInfo.set(info));
  }

  /** Prints the CVV on the back of the card. */
  cvv(cardIndex: CardIndex): OtpFlow<CardInfo, CodeSent> {
    return this.release(cardIndex, (info) => this.home.setCvvCode(info?.cvv));
  }

  newCard(pin: string): OtpFlow<{ cardInfo?: DeliveredCard }, CodeSent> {
    return {
      codeIsSent: succeeded,
      success: isAccepted,
      sendCode: () => this.service.prepareSetCardPinOtp(),
      confirm: (otp, { response }) =>
        this.authentication.sendEncrypted({ cardPinCode: pin }, (secret) =>
          this.service.confirmIssueCard({ ...secret, otp, otpRef: response?.otpRef }),
        ),
      confirmed: ({ response }) => {
        this.messages.tell('success', 'Cards.IssueCard.issued');
        if (response?.cardInfo) {
          this.cards.add(response.cardInfo);
          return CARD_LIST;
        }
        this.cards.forget();
        return CARDS;
      },
      unconfirmed: () => this.cards.forget(),
    };
  }

  newPin(pin: string, cardIndex: CardIndex): OtpFlow<unknown, CodeSent> {
    return {
      codeIsSent: succeeded,
      success: isAccepted,
      sendCode: () => this.service.prepareResetCardPinOtp(cardIndex),
      confirm: (otp, { response }) =>
        this.authentication.sendEncrypted({ cardPinCode: pin }, (secret) =>
          this.service.callResetPinCode(cardIndex, { ...secret, otp, otpRef: response?.otpRef }),
        ),
      confirmed: () => {
        this.messages.tell('success', 'Cards.IssueCard.PIN_CHANGED_SUCCESSFULLY');
        return CARD_LIST;
      },
    };
  }

  private release(
    cardIndex: CardIndex,
    keep: (info?: CardInfo) => void,
  ): OtpFlow<CardInfo, CodeSent> {
    return {
      success: isAccepted,
      sendCode: () => this.service.callPrepareShowCvv(cardIndex),
      confirm: (otp, { response }) =>
        this.service.callConfirmShowCvv(cardIndex, { otp, otpRef: response?.otpRef }),
      confirmed: ({ response }) => {
        // Whoever has closed the code screen meanwhile no longer asks for it.
        if (!this.otp.otpManageData()) return this.currentAddress();
        keep(response);
        return CARD_LIST;
      },
    };
  }

  /** A step back may be under way. */
  private currentAddress(): string {
    const underWay = this.router.currentNavigation()?.extractedUrl;
    return underWay ? this.router.serializeUrl(underWay) : this.router.url;
  }
}
