import { Component, inject, signal } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { PayPageOverlayComponent } from '@quorvin-mobile/ui';
import { OtpService } from '../../../pay-otp/pay-otp.service';

/** Stands at the end of every screen that has a code sent: shows the code screen while its route is open. */
@Component({
  selector: 'pay-otp-sheet',
  imports: [PayPageOverlayComponent, RouterOutlet],
  template: `
    <pay-page-overlay title="Otp.Otpnewheader" [show]="open()" (closed)="close()">
      <router-outlet (activate)="open.set(true)" />
    </pay-page-overlay>
  `,
})
export class OtpSheetComponent {
  private readonly otp = inject(OtpService);
  protected readonly open = signal(false);

  /** At once: the code screen itself goes only with the step back that follows. */
  protected close(): void {
    this.open.set(false);
    this.otp.close();
  }
}
