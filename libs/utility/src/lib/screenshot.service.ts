import { inject, Service } from '@angular/core';
import { DEBUG_LOG } from './phone/log';

/** Pictures of what the customer sees. */
@Service()
export class ScreenshotService {
  private readonly log = inject(DEBUG_LOG);

  /** Draws the element, or the screen's "page-content", as the data address of a PNG. */
  async takeScreenshotByElement(element?: HTMLElement): Promise<string> {
    try {
      const { toPng } = await import('html-to-image');
      const drawn = element ?? document.querySelector<HTMLElement>('.page-content');
      if (!drawn) throw new Error('nothing to draw');
      return await toPng(drawn);
    } catch (error) {
      this.log(error);
      throw error;
    }
  }
}
