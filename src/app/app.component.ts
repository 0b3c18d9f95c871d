import { NgComponentOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  effect,
  inject,
  Injector,
  OnInit,
  signal,
  Type,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router, RouterOutlet, UrlTree } from '@angular/router';
import { groundMoved, PayAlertModule } from '@quorvin-mobile/ui';
import {
  AuthenticateTokenService,
  CustomerSession,
  DeviceService,
  installed,
  LocaleService,
  patch,
  ReplyAlerts,
  RouteService,
  StorageService,
  whenAnswered,
} from '@quorvin-mobile/utility';
import { version } from '../../package.json';
import { BusyComponent } from './busy/busy.component';
import { loggedIn } from './guards';
import { AGAIN_AFTER } from './missing-code';
import { noFooterRoutes } from './no-footer-routes';
import { PageNames } from './page-names';
import { PageSlides } from './page-slides';
import { PrepareLoginService } from './pay-authenticate/services/prepare-login.service';
import { LOCALSTORAGEENUM } from './pay-shared/enums/local-storage.keys.enum';
import { PAY_THEMES } from './pay-shared/enums/pay-themes.enum';
import { PaySharedDataService } from './pay-shared/services/pay-shared-data.service';
import { ThemeService } from './pay-shared/services/theme.service';
import { address, PAGES } from './pay-utility/constants/pay-routing-enums';

const DASHBOARD = address(PAGES.HOME, PAGES.HOME).slice(1);

@Component({
  selector: 'quorvin-pay-ws-root',
  imports: [BusyComponent, NgComponentOutlet, PayAlertModule, RouterOutlet],
  templateUrl: './app.component.html',
  styleUrl: './app.component.scss',
  host: {
    '[class.starting]': '!started()',
    '(document:visibilitychange)': 'tellLeftBehind()',
  },
})
export class AppComponent implements OnInit {
  private readonly device = inject(DeviceService);
  private readonly injector = inject(Injector);
  private readonly login = inject(PrepareLoginService);
  private readonly replies = inject(ReplyAlerts);
  private readonly router = inject(Router);
  private readonly session = inject(CustomerSession);
  private readonly storage = inject(StorageService);
  private readonly theme = inject(ThemeService);
  private readonly token = inject(AuthenticateTokenService);
  protected readonly shared = inject(PaySharedDataService);
  protected readonly direction = toSignal(inject(LocaleService).direction$);
  protected readonly started = this.router.lastSuccessfulNavigation;
  private readonly page = computed(() => pathOf(this.started()?.finalUrl));
  private readonly isInside = computed(() =>
    this.router.config.some(
      ({ path, canMatch }) => path === this.page().split('/')[0] && canMatch?.includes(loggedIn),
    ),
  );
  /** Comes and goes together with the page that it belongs to. */
  protected readonly hasNavigation = computed(
    () => !!this.page() && !this.shared.showFooter() && !noFooterRoutes.has(this.page()),
  );
  protected readonly footer = signal<Type<unknown> | null>(null);

  constructor() {
    this.describeDevice();
    // Before the history starts to report: its bus keeps nothing for late listeners.
    inject(PageSlides);
    inject(PageNames);
    inject(RouteService).init();
    afterNextRender(() => void this.loadFooter());
    effect(() => {
      this.started();
      this.hasNavigation();
      groundMoved();
    });
    effect(() => {
      if (this.isInside()) untracked(() => this.tellLeftBehind());
    });
    const firstScreen = effect(() => {
      if (!this.isInside()) return;
      firstScreen.destroy();
      if (this.page() !== DASHBOARD) void this.requireWallet();
    });
  }

  ngOnInit(): void {
    localStorage.removeItem(LOCALSTORAGEENUM.POINUMBER);
    this.checkActiveTheme();
    const walletNumber = localStorage.getItem(LOCALSTORAGEENUM.WALLETNUMBER);
    // Another tab may have let in the next customer since.
    const isOwn = walletNumber === sessionStorage.getItem(LOCALSTORAGEENUM.WALLETNUMBER);
    if (this.session.isOpen && !isOwn) this.session.end();
    if (walletNumber) patch(this.shared.walletInfo, { walletNumber });
    const appVersion = this.device.isWeb() ? version : installed.version;
    patch(this.shared.payAppVars, { appVersion });
    this.onPrepareLogin();
    if (this.device.isMobile()) void this.startPhone();
  }

  /** Also in a tab that the customer comes back to, after closing the one that was paying. */
  protected tellLeftBehind(): void {
    if (this.isInside() && !document.hidden) this.replies.tellLeftBehind();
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
    const stored = localStorage.getItem(LOCALSTORAGEENUM.APP_THEME);
    if (stored === PAY_THEMES.FOUNDING) this.theme.apply(stored);
  }

  private onPrepareLogin(): void {
    if (!this.token.restore()) this.login.quorvinPayPrepareLogin().subscribe(whenAnswered());
  }

  /** The bottom navigation brings the dashboard's services along: the first screen does not wait for them. */
  private async loadFooter(): Promise<void> {
    const code = import('./pay-shared/components/footer/pay-footer.component');
    // Missed on a bad line. Firefox never asks again: there only a reload brings it.
    code.catch(() => setTimeout(() => void this.loadFooter(), AGAIN_AFTER));
    const { FooterComponent } = await code;
    this.footer.set(FooterComponent);
  }

  /** A reload may begin on any screen of the wallet. The dashboard asks for the details by itself. */
  private async requireWallet(): Promise<void> {
    const { HomeService } = await import('./pay-home/services/home.service');
    // The session may have ended meanwhile.
    if (this.session.isOpen) this.injector.get(HomeService).requireWalletDetails();
  }

  private async startPhone(): Promise<void> {
    const { PhoneStart } = await import('./phone-start');
    this.injector.get(PhoneStart).run();
  }
}

/** Without parameters, and empty for the splash. Under a code screen it is that of the screen beneath. */
const pathOf = (page?: UrlTree): string =>
  String(page ?? '')
    .split(/[;?]/)[0]
    .replace(/(?<=.)\/otp$/, '')
    .slice(1);
