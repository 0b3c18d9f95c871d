import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { DeviceService } from './device.service';
import { REJECTION } from './global-enums';
import { networkState } from './phone/network';
import { DEBUG_LOG } from './phone/log';
import { XhrHost } from './pay-xhr/xhr-host';

/** Refuses a request while the phone is offline, and tells the customer so once. */
@Service()
export class NetworkService {
  private readonly device = inject(DeviceService);
  private readonly host = inject(XhrHost);
  private readonly translate = inject(TranslateService);
  private readonly log = inject(DEBUG_LOG);
  private dialogIsOpen = false;

  checkOfflineRejection(): boolean {
    const offline = this.device.isWeb() ? !navigator.onLine : networkState.type === 'none';
    if (offline) {
      this.log(REJECTION.OFFLINE);
      this.showDialog();
    }
    return offline;
  }

  /** A screen or a language could not be fetched. On a phone all of them are there. */
  tellMissingPart(): void {
    if (this.checkOfflineRejection()) return;
    this.host.toast('error', this.translate.instant('API_ERRORS.ERR_E430210') as string);
  }

  private showDialog(): void {
    if (this.dialogIsOpen) return;
    this.dialogIsOpen = true;
    this.host
      .dialog({ message: this.translate.instant('offline.message') as string })
      .subscribe({ complete: () => (this.dialogIsOpen = false) });
  }
}
