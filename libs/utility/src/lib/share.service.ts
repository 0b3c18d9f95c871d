import { Service } from '@angular/core';
import type { ShareResult } from '@capacitor/share';

/** The phone's share sheet. Where there is none, as in many desktop browsers, sharing fails. */
@Service()
export class ShareService {
  async shareText(text: string): Promise<ShareResult> {
    const { Share } = await import('@capacitor/share');
    return Share.share({ text });
  }
}
