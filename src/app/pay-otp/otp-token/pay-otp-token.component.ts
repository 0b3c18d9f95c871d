import { Component, DestroyRef, inject } from '@angular/core';
import { CodeBoxesComponent } from '../../pay-shared/components/code-boxes/code-boxes.component';
import { OtpService } from '../pay-otp.service';

/** Takes the six digits of a bank token in place of the four that come by SMS, for the same flows. */
@Component({
  selector: 'orva-otpToken',
  standalone: false,
  templateUrl: './pay-otp-token.component.html',
  styleUrl: './pay-otp-token.component.scss',
})
export class OtptokenComponent {
  protected readonly otp = inject(OtpService);

  constructor() {
    inject(DestroyRef).onDestroy(() => this.otp.close());
  }

  protected async confirm(boxes: CodeBoxesComponent, code: string): Promise<void> {
    if (await this.otp.confirm(code)) boxes.startAgain();
  }
}
