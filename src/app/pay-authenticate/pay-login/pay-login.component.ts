/*
 * Turns four typed digits or a recognised customer's saved login into the same credentials for one
 * login call. Both ways meet in `onPrepareLogin`, which runs the preparation, then the login, and
 * ends in `startOver` whatever the outcome. `underWay` locks out a second attempt in between. A
 * refused biometric login is noted on SavedLoginService, which stops the prompt from opening by
 * itself.
 */
import { HttpErrorResponse } from '@angular/common/http';
import {
  Component,
  DestroyRef,
  effect,
  inject,
  Injector,
  OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { QoKeyboardComponent } from '@quorvin-mobile/ui';
import { Biometrics, NativeStore, succeeded } from '@quorvin-mobile/utility';
import { finalize, firstValueFrom, switchMap } from 'rxjs';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { storedText } from '../../pay-shared/services/stored-text';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayAuthenticateService } from '../services/pay-authenticate.service';
import { Credentials, PayLoginService } from '../services/pay-login.service';
import { SavedLoginService } from '../services/saved-login.service';

/**
 * The order counts: `verifyBiometric` takes the translated texts apart by position.
 */
const PROMPT = [
  'Login.biometric-description',
  'Login.biometric-fallback',
  'Login.biometric-cancel',
];

/** Login with the passcode, or with a fingerprint or a face in its place. */
@Component({
  selector: 'orva-pay-login',
  standalone: false,
  templateUrl: './pay-login.component.html',
  styleUrl: './pay-login.component.scss',
})
export class PayLoginComponent implements OnInit {
  private readonly authentication = inject(PayAuthenticateService);
  private readonly login = inject(PayLoginService);
  private readonly savedLogin = inject(SavedLoginService);
  private readonly router = inject(Router);
  private readonly injector = inject(Injector);
  private readonly biometrics = inject(Biometrics);
  private readonly settings = inject(NativeStore);
  private readonly translate = inject(TranslateService);
  private readonly destroyed = inject(DestroyRef);
  private readonly keyboard = viewChild.required(QoKeyboardComponent);
  /** From the fourth digit, or a recognised finger, until the bank has answered. */
  private underWay = false;

  protected readonly forgetPassword = address(PAGES.AUTHENTICATE, PAGES.FORGETPASSWORD);
  protected readonly CODE = signal<string[]>([]);
  protected readonly isBiometricOn = signal(false);

  async ngOnInit(): Promise<void> {
    const on = (await this.settings.get(LOCALSTORAGEENUM.BIOMETRIC_ON)) === 'true';
    this.isBiometricOn.set(on);
    // Holds back the automatic prompt only; `isBiometricOn` is already set and stays on.
    const opensByItself = !this.authentication.disableBioAfterLogOut && !this.savedLogin.refused;
    if (on && opensByItself) await this.verifyBiometric();
  }

  protected updateCode(digits: string[]): void {
    if (this.underWay) return;
    this.CODE.set(digits);
    // Three digits only update `CODE`; a fourth, as in 1, 2, 3, 4, sends '1234'.
    if (digits.length !== 4) return;
    const mobileNumber = storedText(LOCALSTORAGEENUM.MOBILENUMBER);
    this.onPrepareLogin({ mobileNumber, password: digits.join('') });
  }

  protected async verifyBiometric(): Promise<void> {
    const texts = (await firstValueFrom(this.translate.get(PROMPT))) as Record<string, string>;
    const [description, fallback, cancel] = PROMPT.map((key) => texts[key]);
    const answer = await this.biometrics.verify({ description, fallback, cancel });
    const record = answer === 'recognised' ? await this.savedLogin.read() : null;
    // 'failed' leaves `isBiometricOn` as it is. Any other answer without a record, even
    // 'recognised' with nothing saved, turns it off for this screen, while the stored setting
    // stays.
    if (record)
      this.onPrepareLogin({ mobileNumber: record.mobileNumber, password: record.passCode }, true);
    else if (answer !== 'failed') this.isBiometricOn.set(false);
  }

  private onPrepareLogin(credentials: Credentials, isBiometric = false): void {
    // `verifyBiometric` waits several times before it gets here, so the screen may be gone or a
    // fourth digit typed meanwhile.
    if (this.underWay || this.destroyed.destroyed) return;
    this.underWay = true;
    // A mistyped passcode says nothing about the saved one, so only a biometric attempt leaves a
    // mark.
    const noteRefusal = (refused: boolean): void => {
      if (isBiometric && refused) this.savedLogin.refused = true;
    };
    this.authentication
      .quorvinPayPrepareLogin(succeeded)
      .pipe(
        switchMap(() => this.login.login(credentials)),
        takeUntilDestroyed(this.destroyed),
        finalize(() => this.startOver()),
      )
      .subscribe({
        next: (reply) => noteRefusal(!succeeded(reply)),
        // Only a 401 counts as a refusal. A lost connection arrives with status 0 and leaves the
        // saved login usable.
        error: ({ status }: HttpErrorResponse) => noteRefusal(status === 401),
      });
  }

  /** A login that has succeeded is left as it is: the next page comes. */
  private startOver(): void {
    // Called from `finalize`, outside an injection context, hence the explicit injector.
    const waiting = effect(
      () => {
        // Reading the signal makes the effect run again when the navigation ends, so a page that
        // fails to open still gives the keyboard back.
        if (this.router.currentNavigation()) return;
        this.underWay = false;
        this.CODE.set([]);
        this.keyboard().emptyNumbers();
        // One reset is enough; left alive, the effect would wipe the digits after later
        // navigations too.
        waiting.destroy();
      },
      { injector: this.injector },
    );
  }
}
