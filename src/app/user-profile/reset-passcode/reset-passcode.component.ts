import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { oneAtATime, whenDone } from '@quorvin-mobile/utility';
import { PayAuthenticateService } from '../../pay-authenticate/services/pay-authenticate.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

const LENGTH = 4;

/** Replaces the passcode: the current one and the new one are typed in one go. */
@Component({
  selector: 'reset-passcode',
  standalone: false,
  templateUrl: './reset-passcode.component.html',
  styleUrl: './reset-passcode.component.scss',
})
export class ResetPasscodeComponent {
  private readonly authentication = inject(PayAuthenticateService);
  private readonly user = inject(PaySharedDataService).userInfo;
  private readonly router = inject(Router);
  private readonly messages = inject(CustomerMessages);
  private readonly once = oneAtATime();

  protected readonly CODE = signal<string[]>([]);
  protected readonly prevPass = computed(() => this.CODE().slice(0, LENGTH));
  protected readonly newPass = computed(() => this.CODE().slice(LENGTH));
  protected readonly isComplete = computed(() => this.newPass().length === LENGTH);
  /** The box of the last digit, counted through both passcodes. */
  protected readonly currentBox = signal<number | undefined>(undefined);
  protected readonly showHide = signal(false);

  protected updateCode(numbers: string[]): void {
    if (numbers.length) this.currentBox.set(numbers.length - 1);
    this.CODE.set(numbers);
  }

  protected changePassword(): void {
    this.once(() =>
      this.authentication.changePassword({
        oldPassword: this.prevPass().join(''),
        passCode: this.newPass().join(''),
        mobileNumber: this.user().mobileNumber,
      }),
    ).subscribe(
      whenDone(() => {
        this.messages.tell('success', 'UserProfile.EDIT_BIOMETRIC_SUCCESS');
        void this.router.navigateByUrl(address(PAGES.USER_PROFILE));
      }),
    );
  }
}
