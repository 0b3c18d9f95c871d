import { inject, Service } from '@angular/core';
import { copyText, DEBUG_LOG, onPhone, ShareService } from '@quorvin-mobile/utility';
import { CustomerMessages } from './customer-messages.service';

/** Hands a text on: by the share sheet, or by the clipboard in a browser that has no such sheet. */
@Service()
export class TextSharing {
  private readonly sheet = inject(ShareService);
  private readonly messages = inject(CustomerMessages);
  private readonly log = inject(DEBUG_LOG);

  async share(text: string): Promise<void> {
    try {
      if (onPhone() || 'share' in navigator) {
        await this.sheet.shareText(text);
        return;
      }
      await copyText(text);
      this.messages.tell('success', 'General_Text.tooltip');
    } catch (error) {
      // Closing the sheet ends here as well.
      this.log(error);
    }
  }
}
