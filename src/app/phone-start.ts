import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  answerBackKey,
  CertificateCheck,
  DEBUG_LOG,
  DeviceService,
  followField,
  initGroupIPPlugin,
  NativeStore,
  patch,
  registerForPush,
  smsHash,
} from '@quorvin-mobile/utility';
import { environment } from '../environments/environment';
import { LOCALSTORAGEENUM } from './pay-shared/enums/local-storage.keys.enum';
import { loginAddress } from './pay-shared/services/login-address';
import { PaySharedDataService } from './pay-shared/services/pay-shared-data.service';
import { address, PAGES } from './pay-utility/constants/pay-routing-enums';

/** Whatever stands behind the dashboard and the login in the history only leads there again. */
const lastScreens = (): string[] => [address(PAGES.HOME, PAGES.HOME), loginAddress()];

/** What a phone adds to the start, after the first screen has been drawn. No step waits for another. */
@Service()
export class PhoneStart {
  private readonly device = inject(DeviceService);
  private readonly store = inject(NativeStore);
  private readonly shared = inject(PaySharedDataService);
  private readonly certificates = inject(CertificateCheck);
  private readonly router = inject(Router);
  private readonly log = inject(DEBUG_LOG);

  run(): void {
    if (this.device.isAndroid()) this.getSMSHashCode().catch(this.log);
    this.readBiometricFlag().catch(this.log);
    answerBackKey(() => lastScreens().includes(this.router.url)).catch(this.log);
    followField();
    registerForPush(environment).catch(this.log);
    initGroupIPPlugin(environment);
    const { CERTIFICATE_ORIGIN, CERTIFICATE_FINGERPRINT } = environment;
    this.certificates.checkCertificate(CERTIFICATE_ORIGIN, CERTIFICATE_FINGERPRINT);
  }

  private async getSMSHashCode(): Promise<void> {
    patch(this.shared.deviceInfo, { hashCode: await smsHash() });
  }

  private async readBiometricFlag(): Promise<void> {
    const stored = await this.store.get(LOCALSTORAGEENUM.BIOMETRIC_ON);
    if (stored) patch(this.shared.payAppVars, { isBiometricOn: JSON.parse(stored) === true });
  }
}
