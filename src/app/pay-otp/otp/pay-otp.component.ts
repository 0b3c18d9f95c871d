import { Component, computed, DestroyRef, effect, inject, signal, viewChild } from '@angular/core';
import { Countdown, OTP_COUNTER } from '@quorvin-mobile/ui';
import { DEBUG_LOG, hideKeyboardBar, nextSms, patch, smsHash } from '@quorvin-mobile/utility';
import { CodeBoxesComponent } from '../../pay-shared/components/code-boxes/code-boxes.component';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { codeInMessage } from '../code-in-message';
import { OtpService } from '../pay-otp.service';

/** Takes the code that the bank has sent by SMS; complete, it leaves by itself. */
@Component({
  selector: 'orva-otp-number',
  standalone: false,
  templateUrl: './pay-otp.component.html',
  styleUrl: './pay-otp.component.scss',
})
export class OtpComponent {
  private readonly shared = inject(PaySharedDataService);
  private readonly destroyed = inject(DestroyRef);
  private readonly seconds = inject(OTP_COUNTER);
  private readonly log = inject(DEBUG_LOG);
  private readonly boxes = viewChild.required(CodeBoxesComponent);
  private readonly sentAgain = signal(false);

  protected readonly otp = inject(OtpService);
  protected readonly countdown = new Countdown();
  /** For screen readers: what the line of the countdown shows. */
  protected readonly announced = computed(() => {
    if (!this.countdown.left()) return 'Otp.may-resend';
    return this.sentAgain() ? 'Otp.code-sent' : undefined;
  });

  constructor() {
    this.countdown.start(this.seconds);
    this.destroyed.onDestroy(() => this.otp.close());
    hideKeyboardBar().catch(this.log);
    this.readSms().catch(this.log);
    effect(() => {
      if (!this.otp.otpManageData()) this.boxes().fill('');
    });
  }

  protected async confirm(code: string): Promise<void> {
    if (await this.otp.confirm(code)) this.boxes().startAgain();
  }

  protected async reTimer(): Promise<void> {
    if (this.otp.busy()) return;
    this.sentAgain.set(false);
    this.countdown.start(this.seconds);
    // The tapped line goes, and the focus with it
    this.boxes().leave();
    if (!(await this.otp.resend())) return;
    this.readSms().catch(this.log);
    this.sentAgain.set(true);
    this.boxes().startAgain();
  }

  private async readSms(): Promise<void> {
    const hashCode = await smsHash();
    patch(this.shared.deviceInfo, { hashCode });
    const code = codeInMessage(await nextSms(), hashCode);
    if (code && !this.destroyed.destroyed && !this.otp.busy()) this.boxes().fill(code);
  }
}
