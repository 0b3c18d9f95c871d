/*
 * Serves the menu's actions by passing each on to a service: language to LocaleService, the
 * invitation to TextSharing, unlinking to UnlinkService. The only decision made here is which
 * download page an invitation carries, and that follows from the inviting customer's own device.
 */
import { Component, inject, signal } from '@angular/core';
import { DeviceService, LocaleService } from '@quorvin-mobile/utility';
import { environment } from '../../../environments/environment';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { TextSharing } from '../../pay-shared/services/text-sharing';
import { UnlinkService } from '../services/unlink.service';

/** What a customer can do before the login: change the language, invite a friend, unlink the phone. */
@Component({
  selector: 'pay-side-menu',
  standalone: false,
  templateUrl: './pay-side-menu.component.html',
  styleUrl: './pay-side-menu.component.scss',
})
export class PaySideMenuComponent {
  private readonly locale = inject(LocaleService);
  private readonly device = inject(DeviceService);
  private readonly sharing = inject(TextSharing);
  private readonly unlink = inject(UnlinkService);

  protected readonly payAppVars = inject(PaySharedDataService).payAppVars;
  protected readonly showChangeLanguage = signal(false);
  protected readonly showUnlinkDevice = signal(false);

  protected changeLang(code: string): void {
    void this.locale.changeLanguage(code);
  }

  protected inviteFriend(): void {
    void this.sharing.share(this.applicationPage());
  }

  protected unlinkDevice(): void {
    this.unlink.unlinkDevice();
  }

  /**
   * Goes from platform to manufacturer: iOS gets its store, anything that is neither iOS nor
   * Android the web page.
   */
  private applicationPage(): string {
    if (this.device.isIOS()) return environment.APP_STORE_PAGE;
    if (!this.device.isAndroid()) return environment.WEB_PAGE;
    // Reached on Android only. Exactly this manufacturer text leads to AppGallery, any other value
    // to Google Play.
    const huawei = this.device.getDeviceManufacturer() === 'HUAWEI';
    return huawei ? environment.APP_GALLERY_PAGE : environment.GOOGLE_PLAY_PAGE;
  }
}
