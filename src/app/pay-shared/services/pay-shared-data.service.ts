import { computed, inject, Service, signal } from '@angular/core';
import { CustomerSession, endpoint, patch } from '@quorvin-mobile/utility';
import { PayTheme } from '../enums/pay-themes.enum';
import { PAY_THEMES_IMAGES, ThemeImages } from '../enums/pay-themes.const';

const CUSTOMER = 'customer';

/** The device as the bank is told about it. Its member names travel as they are. */
export type DeviceRecord = {
  platformVersion: string;
  deviceId?: string;
  deviceName?: string;
  platform?: 'IOS' | 'ANDROID';
  hashCode?: string;
};

export type UserRecord = {
  mobileNumber?: string;
  poiNumber?: string;
  poiType?: string;
  firstName?: string;
  fatherName?: string;
  fullName?: string;
};

export type WalletRecord = { walletNumber?: string; walletTier?: string };

export type ApplicationRecord = { appVersion?: string; isBiometricOn?: boolean | null };

/** What many screens need to know about the device, the customer, the wallet and the theme. */
@Service()
export class PaySharedDataService {
  private readonly session = inject(CustomerSession);

  readonly deviceInfo = signal<DeviceRecord>({ platformVersion: '10' });
  readonly userInfo = this.session.state<UserRecord>(() => ({}));
  /** The first name and the father's. */
  readonly shortName = computed(() => {
    const { firstName, fatherName } = this.userInfo();
    return [firstName, fatherName].filter(Boolean).join(' ');
  });
  /** The number outlives the session: the login screen's unlinking needs it. */
  readonly walletInfo = this.session.state<WalletRecord>((last) => ({
    walletNumber: last?.walletNumber,
  }));
  readonly payAppVars = signal<ApplicationRecord>({});
  readonly activeTheme = signal<PayTheme | undefined>(undefined);
  readonly activeThemeImgs = signal<ThemeImages>(PAY_THEMES_IMAGES.DEFAULT);
  /** True hides the bottom navigation: a text field has the focus. */
  readonly showFooter = signal(false);
  numberOfFailedLogin = 0;

  constructor() {
    // A reload in a browser keeps the session, so the screens still need to know whose it is.
    if (this.session.isOpen)
      this.userInfo.set(JSON.parse(sessionStorage.getItem(CUSTOMER) ?? '{}') as UserRecord);
    this.session.ended.subscribe(() => sessionStorage.removeItem(CUSTOMER));
  }

  /** Where most services around the wallet's money begin. */
  cardsPath(): string {
    return endpoint`cards-management/v1/${this.walletInfo().walletNumber}/`;
  }

  /** What a login or a registration has told, for as long as the session lasts. */
  keepUser(user: UserRecord): void {
    patch(this.userInfo, user);
    sessionStorage.setItem(CUSTOMER, JSON.stringify(this.userInfo()));
  }
}
