import { inject, Service } from '@angular/core';
import type { ShareResult } from '@capacitor/share';
import { onPhone } from './phone/host';
import { ScreenshotService } from './screenshot.service';

const SNAPSHOT = 'screenshot.png';

/** The phone's share sheet. Where there is none, as in many desktop browsers, sharing fails. */
@Service()
export class ShareService {
  private readonly screenshots = inject(ScreenshotService);

  async shareText(text: string): Promise<ShareResult> {
    const { Share } = await import('@capacitor/share');
    return Share.share({ text });
  }

  /** A picture of the element, or of the screen's "page-content". */
  async shareScreenshot(element?: HTMLElement): Promise<ShareResult | void> {
    const picture = await this.screenshots.takeScreenshotByElement(element);
    if (!onPhone()) {
      const png = await (await fetch(picture)).blob();
      return navigator.share({ files: [new File([png], SNAPSHOT, { type: png.type })] });
    }
    const { Directory, Filesystem } = await import('@capacitor/filesystem');
    const { Share } = await import('@capacitor/share');
    const data = picture.slice(picture.indexOf(',') + 1);
    const file = { path: SNAPSHOT, data, directory: Directory.Cache };
    const { uri } = await Filesystem.writeFile(file);
    return Share.share({ files: [uri] });
  }
}
