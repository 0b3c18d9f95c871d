/*
 * Opens the image picker from buttons of the page, with or without a width, and shows the picked
 * image. The picker returns its result as a string of bytes, from which a computed data address
 * for the preview is derived.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { QoImageUploadComponent } from '@quorvin-mobile/ui';
import { ShareService } from '@quorvin-mobile/utility';

/** The invisible image picker behind a button of the page's own, and the page as a picture. */
@Component({
  imports: [QoImageUploadComponent],
  template: `
    <div class="screen-inset page-content">
      <button class="button" type="button" (click)="open(undefined)">200</button>
      <button class="button" type="button" (click)="open(400)">400</button>
      <button class="button" type="button" (click)="share.shareScreenshot()">share</button>
      <qo-image-upload
        [width]="width()"
        [isFileChooserOpened]="isOpen()"
        (UploadedImage)="take($event)"
      />
      <output>{{ count() }}</output>
      @if (address(); as address) {
        <img [src]="address" alt="chosen" />
      }
    </div>
  `,
})
export class ImagePage {
  protected readonly share = inject(ShareService);
  protected readonly width = signal<number | undefined>(undefined);
  protected readonly isOpen = signal(false);
  protected readonly count = signal(0);
  private readonly bytes = signal('');
  /**
   * An empty string stays empty, so the template draws no image. Otherwise the first four
   * characters decide the type, with jpeg for whatever is not PNG. btoa throws on a character
   * above 255, so the string must hold one byte per character.
   */
  protected readonly address = computed(() => {
    const bytes = this.bytes();
    const type = bytes.startsWith('\x89PNG') ? 'png' : 'jpeg';
    return bytes && `data:image/${type};base64,${btoa(bytes)}`;
  });

  /**
   * The flag goes to false first and to true only in a later task. Set in one go, the two writes
   * would merge, and a picker whose flag was still true would see no change.
   */
  protected open(width?: number): void {
    this.isOpen.set(false);
    this.width.set(width);
    setTimeout(() => this.isOpen.set(true));
  }

  /**
   * The count rises even when the same image is taken twice, which the unchanged bytes alone would
   * not show.
   */
  protected take(bytes: string): void {
    this.count.update((count) => count + 1);
    this.bytes.set(bytes);
  }
}
