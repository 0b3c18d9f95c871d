import { Service } from '@angular/core';
import { defer, filter, Observable } from 'rxjs';
import { mayUseCamera } from './camera';
import { onPhone } from './host';
import { showLayer } from './layer';

/** Stands in for a code that nobody has at hand. */
export type SampleCode = { name: string; text: string };

export type ScannerLook = {
  /** What the camera should see. */
  prompt: string;
  closeCaption: string;
  /** For a browser, which says so in place of the picture when it may not use the camera. */
  refused: string;
  /** The same for a camera that is not there or does not work. */
  failed: string;
  samples: SampleCode[];
};

const CANCELLED = 'OS-PLUG-BARC-0006';

/** Enough to read a code that fills a third of the picture. */
const READ_WIDTH = 640;
const READ_EVERY = 100;

/** Reads QR codes with the camera. */
@Service()
export class CodeScanner {
  /**
   * Tells the text of one code, or nothing when the customer closes the scanner. On a phone it fails
   * without the camera. Whoever stops listening closes the one of a browser.
   */
  scan(look: ScannerLook): Observable<string> {
    return onPhone() ? defer(() => scanOnPhone(look)).pipe(filter(Boolean)) : scanInDialog(look);
  }
}

async function scanOnPhone({ prompt, closeCaption }: ScannerLook): Promise<string> {
  if (!(await mayUseCamera())) return '';
  const { phoneScanner, QR_CODE, BACK_CAMERA, PORTRAIT } = await import('./phone-scanner');
  try {
    const { ScanResult } = await phoneScanner.scanBarcode({
      hint: QR_CODE,
      scanInstructions: prompt,
      scanButton: false,
      cameraDirection: BACK_CAMERA,
      scanOrientation: PORTRAIT,
      cancelButtonAccessibilityLabel: closeCaption,
    });
    return ScanResult;
  } catch (failure) {
    const { code } = failure as { code?: string };
    if (code === CANCELLED) return '';
    throw failure;
  }
}

function scanInDialog(look: ScannerLook): Observable<string> {
  return new Observable((codes) => {
    const closed = new AbortController();
    const prompt = document.createElement('h2');
    const picture = document.createElement('video');
    const tell = (text: string): void => {
      codes.next(text);
      codes.complete();
    };
    const foot = look.samples.length ? [buttonsFor(look.samples, tell)] : [];
    const { layer, remove } = showLayer(
      'scanner',
      look.closeCaption,
      [prompt, picture, ...foot],
      () => codes.complete(),
    );
    layer.ariaLabel = prompt.textContent = look.prompt;
    readCode(picture, closed.signal).then(tell, (failure: Error) => {
      const words = document.createElement('p');
      words.role = 'alert';
      words.textContent = failure.name === 'NotAllowedError' ? look.refused : look.failed;
      picture.replaceWith(words);
    });
    return () => {
      closed.abort();
      remove();
    };
  });
}

function buttonsFor(samples: SampleCode[], tell: (text: string) => void): HTMLElement {
  const foot = document.createElement('div');
  foot.className = 'foot';
  for (const { name, text } of samples) {
    const button = document.createElement('button');
    button.className = 'button';
    button.textContent = name;
    button.addEventListener('click', () => tell(text));
    foot.append(button);
  }
  return foot;
}

/** Looks through the camera until there is a code to read or the scanner has been closed. */
async function readCode(picture: HTMLVideoElement, closed: AbortSignal): Promise<string> {
  const { decodeQR } = await import('qr/decode.js');
  const camera = await navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment' },
  });
  try {
    const surface = document
      .createElement('canvas')
      .getContext('2d', { willReadFrequently: true })!;
    picture.muted = picture.playsInline = true;
    picture.srcObject = camera;
    await picture.play();
    while (!closed.aborted) {
      const width = Math.min(READ_WIDTH, picture.videoWidth);
      const height = Math.round((width * picture.videoHeight) / picture.videoWidth);
      Object.assign(surface.canvas, { width, height });
      surface.drawImage(picture, 0, 0, width, height);
      const seen = surface.getImageData(0, 0, width, height);
      try {
        return decodeQR(seen);
      } catch {
        await new Promise((done) => setTimeout(done, READ_EVERY));
      }
    }
    return '';
  } finally {
    for (const track of camera.getTracks()) track.stop();
  }
}
