import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { CodeBoxesComponent } from '../../pay-shared/components/code-boxes/code-boxes.component';
import { cardOfNewPin } from '../card-guards';
import { CardOtpFlows } from '../services/card-otp-flows';

/** Takes a PIN twice: the one of a new card, or one that replaces another. */
@Component({
  selector: 'pay-cardpin',
  standalone: false,
  templateUrl: './pay-cardpin.component.html',
  styleUrl: './pay-cardpin.component.scss',
})
export class PayCardPinComponent {
  private readonly otp = inject(OtpService);
  private readonly flows = inject(CardOtpFlows);
  private readonly route = inject(ActivatedRoute);

  protected readonly cardIndex = cardOfNewPin(this.route.snapshot.queryParamMap);
  /** Until it has been typed again. */
  protected readonly firstPin = signal('');
  protected readonly passNotMatched = signal(false);

  protected async set(boxes: CodeBoxesComponent): Promise<void> {
    const pin = boxes.code();
    if (!this.firstPin()) {
      this.passNotMatched.set(false);
      this.begin(boxes, pin);
    } else if (pin !== this.firstPin()) {
      this.passNotMatched.set(true);
      this.begin(boxes);
    } else {
      const { flows, cardIndex } = this;
      await this.otp.start(
        cardIndex ? flows.newPin(pin, cardIndex) : flows.newCard(pin),
        this.route,
      );
      // The flow has it now, and forgets it when the code screen closes.
      if (this.otp.otpManageData()) this.forget(boxes);
    }
  }

  protected begin(boxes: CodeBoxesComponent, firstPin = ''): void {
    this.forget(boxes, firstPin);
    boxes.focus(0);
  }

  private forget(boxes: CodeBoxesComponent, firstPin = ''): void {
    this.firstPin.set(firstPin);
    boxes.fill('');
  }
}
