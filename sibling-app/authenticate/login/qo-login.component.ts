/*
 * Takes the customer's name and password and leads on to the dashboard or the second factor. The
 * resolver's reply, or null if it failed, fills in the remembered user name and ticks the box
 * beside it. A submit fetches a new preparation, enciphers the password with the key from it,
 * sends the login and leaves the next step to the service.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { LocaleService, patch, XhrService } from '@quorvin-mobile/utility';
import { EMPTY, Observable, switchMap } from 'rxjs';
import { PAGES } from '../../constants/pages';
import { getEncryptedValue } from '../../shared/encoding/cipher';
import { REGISTER_PAGE, VOREL_WEB_HOST } from '../register-page';
import { PrepareLoginReply, QoLoginService } from '../services/qo-login.service';

/** User name and password; what else proves the customer comes after them. */
@Component({
  selector: 'qo-login',
  standalone: false,
  templateUrl: './qo-login.component.html',
  styleUrl: './qo-login.component.scss',
})
export class QoLoginComponent {
  private readonly service = inject(QoLoginService);
  private readonly xhr = inject(XhrService);
  private readonly destroyed = inject(DestroyRef);
  private readonly prepareLogin = inject(ActivatedRoute).snapshot.data[
    'prepareLogin'
  ] as PrepareLoginReply | null;

  protected readonly locale = inject(LocaleService);
  protected readonly forgotUser = '/forget-username/enter-iqama-id';
  protected readonly forgotPass = ['/', PAGES.AUTHENTICATE, PAGES.FORGOT_PASSWORD];
  protected readonly register = inject(VOREL_WEB_HOST) + REGISTER_PAGE;

  /** As typed: the password is enciphered on its way out. */
  protected readonly loginForm = signal({
    username: this.prepareLogin?.response?.username ?? '',
    password: '',
    rememberMe: !!this.prepareLogin?.response?.username,
  });
  /**
   * True at first, so that nothing is marked as missing before the first submit.
   */
  protected readonly formValidity = signal(true);
  protected readonly showPasswordStatus = signal(false);

  protected fromChange(
    value: string | boolean,
    name: 'username' | 'password' | 'rememberMe',
  ): void {
    patch(this.loginForm, { [name]: value });
  }

  protected submitLoginForm(): void {
    // The guard spans the whole chain from the preparation to the next screen, not just one
    // request.
    this.service
      .once(() => this.service.prepareLogin().pipe(switchMap((reply) => this.login(reply))))
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({ error: () => undefined });
  }

  protected updateLanguage(): void {
    void this.locale.changeLanguage(this.locale.otherLanguage());
  }

  private login({ response }: PrepareLoginReply): Observable<unknown> {
    // Checked once the preparation has answered; an empty name or password ends the chain here,
    // before any login request.
    if (!this.checkFormValidity()) return EMPTY;
    // Read only now, so what was typed while the preparation was under way still counts.
    const form = this.loginForm();
    const password = getEncryptedValue(form.password, response?.passwordEncryptionKey);
    // Without a usable key there is no cipher text. Going on would send a login without a proper
    // password, so the customer gets the general error instead.
    if (!password) {
      this.xhr.handleErrors();
      return EMPTY;
    }
    // The cipher text stands after the spread and so replaces the typed password; the user name
    // and `rememberMe` go along as they are.
    return this.service
      .login({ endPoint: 'login', body: { ...form, password } })
      .pipe(switchMap((reply) => this.service.goOn(reply)));
  }

  private checkFormValidity(): boolean {
    const { username, password } = this.loginForm();
    this.formValidity.set(!!username && !!password);
    return this.formValidity();
  }
}
