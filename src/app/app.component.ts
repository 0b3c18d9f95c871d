import { Component, inject, OnInit, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  AuthenticateTokenService,
  DeviceService,
  LocaleService,
  patch,
  SpinnerService,
  StorageService,
} from '@quorvin-mobile/utility';
import { noFooterRoutes } from './no-footer-routes';
import { PrepareLoginService } from './pay-authenticate/services/prepare-login.service';
import { LOCALSTORAGEENUM } from './pay-shared/enums/local-storage.keys.enum';
import { PAY_THEMES } from './pay-shared/enums/pay-themes.enum';
import { PAY_THEMES_IMAGES } from './pay-shared/enums/pay-themes.const';
import { PaySharedDataService } from './pay-shared/services/pay-shared-data.service';

const BROWSER_VERSION = '2.0.0';

@Component({
  selector: 'quorvin-pay-ws-root',
  standalone: false,
  templateUrl: './app.component.html',
  styleUrl: './app.component.scss',
})
export class AppComponent implements OnInit {
  private readonly device = inject(DeviceService);
  private readonly login = inject(PrepareLoginService);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly token = inject(AuthenticateTokenService);
  protected readonly shared = inject(PaySharedDataService);
  protected readonly direction = toSignal(inject(LocaleService).direction$);
  protected readonly busy = toSignal(inject(SpinnerService).visible$);
  /** Without it the bottom navigation would flash before the first screen. */
  protected readonly started = this.router.lastSuccessfulNavigation;
  protected readonly hideFooter = signal(false);

  constructor() {
    this.describeDevice();
  }

  ngOnInit(): void {
    localStorage.removeItem(LOCALSTORAGEENUM.POINUMBER);
    this.checkActiveTheme();
    const walletNumber = localStorage.getItem(LOCALSTORAGEENUM.WALLETNUMBER);
    if (walletNumber) patch(this.shared.walletInfo, { walletNumber });
    this.followAddress();
    if (this.device.isWeb()) {
      patch(this.shared.payAppVars, { appVersion: BROWSER_VERSION });
      this.onPrepareLogin();
    }
  }

  private describeDevice(): void {
    const { device } = this;
    const deviceName = device.getDeviceManufacturer();
    patch(this.shared.deviceInfo, {
      deviceId: [device.getDeviceUUID(), deviceName, device.getModel()].join(','),
      deviceName,
      platform: device.isIOS() ? 'IOS' : 'ANDROID',
    });
    if (device.isWeb()) {
      const isBiometricOn = this.storage.get<boolean>(LOCALSTORAGEENUM.BIOMETRIC_ON);
      patch(this.shared.payAppVars, { isBiometricOn });
    }
  }

  private checkActiveTheme(): void {
    if (localStorage.getItem(LOCALSTORAGEENUM.APP_THEME) !== PAY_THEMES.FOUNDING) return;
    document.body.classList.add('founding-theme');
    this.shared.activeTheme.set(PAY_THEMES.FOUNDING);
    this.shared.activeThemeImgs.set(PAY_THEMES_IMAGES.FOUNDING);
  }

  private followAddress(): void {
    this.router.events.subscribe((event) => {
      if (!('url' in event)) return;
      const path = event.url.split(/[;?]/)[0];
      if (path) this.hideFooter.set(noFooterRoutes.has(path.slice(1)));
    });
  }

  private onPrepareLogin(): void {
    if (!this.token.restore())
      this.login.quorvinPayPrepareLogin().subscribe({ error: () => undefined });
  }
}
