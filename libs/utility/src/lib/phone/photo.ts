import { mayUseCamera } from './camera';
import { onPhone } from './host';

export type PhotoSource = 'camera' | 'library';

/** Pixels on each side. */
const SIDE = 150;
/** Large enough to cut the square from, and quick to read. */
const TAKEN = { targetWidth: 600, targetHeight: 600 };

/**
 * A photo of the customer's choice, as the data URL of a small square JPEG. A browser opens its file
 * chooser. Fails when the customer cancels and when the file is no picture, on a phone also without the
 * camera.
 */
export async function choosePhoto(source: PhotoSource): Promise<string> {
  const { Camera } = await import('@capacitor/camera');
  if (source === 'camera' && onPhone() && !(await mayUseCamera())) throw new Error('Not now');
  const options = { ...TAKEN, webUseInput: true };
  const photo =
    source === 'camera'
      ? await Camera.takePhoto(options)
      : (await Camera.chooseFromGallery(options)).results[0];
  // Safari before version 17 can't read an iPhone's own kind of picture. The small copy is a JPEG.
  return toSquare(photo.webPath!).catch(() =>
    toSquare(`data:image/jpeg;base64,${photo.thumbnail}`),
  );
}

async function toSquare(address: string): Promise<string> {
  const picture = new Image();
  picture.src = address;
  await picture.decode();
  const { naturalWidth: width, naturalHeight: height } = picture;
  const side = Math.min(width, height);
  const surface = document.createElement('canvas');
  surface.width = surface.height = SIDE;
  const context = surface.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  // A JPEG has no transparency: it would turn black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, SIDE, SIDE);
  const [left, top] = [(width - side) / 2, (height - side) / 2];
  context.drawImage(picture, left, top, side, side, 0, 0, SIDE, SIDE);
  return surface.toDataURL('image/jpeg');
}
