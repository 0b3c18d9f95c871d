import { Component, ElementRef, inject, input, OnChanges, output, viewChild } from '@angular/core';
import { kitTexts } from '../kit-texts';
import { AlertService } from '../qo-alert';

const TYPES = ['image/jpeg', 'image/png'];
const DEFAULT_WIDTH = 200;

/** Lets the customer choose a picture and hands on its bytes, scaled to one width. Shows nothing itself. */
@Component({
  selector: 'qo-image-upload',
  template: `<input
    #chooser
    hidden
    type="file"
    name="fileInput"
    accept="image/*"
    tabindex="-1"
    (change)="onFileInputChange()"
  />`,
})
export class QoImageUploadComponent implements OnChanges {
  private readonly alerts = inject(AlertService);
  private readonly chooser = viewChild<ElementRef<HTMLInputElement>>('chooser');

  /** The picture's width in pixels. */
  readonly width = input<number>();
  /** The chooser opens whenever a property changes while this is true. */
  readonly isFileChooserOpened = input<boolean>();
  /** One character for each byte. */
  readonly UploadedImage = output<string>();

  private readonly wrongType = kitTexts({
    en: 'Please choose a JPG or PNG picture',
    ar: 'الرجاء اختيار صورة بصيغة JPG أو PNG',
  });

  ngOnChanges(): void {
    if (this.isFileChooserOpened()) this.chooser()?.nativeElement.click();
  }

  protected onFileInputChange(): void {
    const chooser = this.chooser()!.nativeElement;
    const file = chooser.files?.[0];
    if (file && TYPES.includes(file.type)) {
      // A file that is no picture after all is left without an answer
      this.compressImage(file, this.width()).then(
        (picture) => this.UploadedImage.emit(picture),
        () => undefined,
      );
    } else {
      this.alerts.showAlert(this.wrongType());
    }
    // The same file shall count as a new choice
    chooser.value = '';
  }

  private async compressImage(file: File, width = DEFAULT_WIDTH): Promise<string> {
    const picture = await createImageBitmap(file);
    const height = (picture.height * width) / picture.width;
    const surface = document.createElement('canvas');
    Object.assign(surface, { width, height: Math.trunc(height) });
    surface.getContext('2d')!.drawImage(picture, 0, 0, width, height);
    picture.close();
    const scaled = await new Promise<Blob | null>((done) => surface.toBlob(done, file.type, 1));
    const bytes = new Uint8Array(await scaled!.arrayBuffer());
    return Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
  }
}
