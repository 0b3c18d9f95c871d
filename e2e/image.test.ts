/*
 * Checks on the catalogue's image page how pictures come in and go out. Chosen pictures are drawn
 * in the browser by drawn, handed to the file chooser and measured after they were resized.
 * Sharing is watched through a replaced navigator.share in the browser, and through recorded calls
 * on a pretended phone.
 */
import type { Page } from '@playwright/test';
import { phoneCalls, pretendPhone } from './support/phone.ts';
import { expect, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

/**
 * Draws in the page, since the canvas exists only there, and brings the picture back as a data
 * URL. The part after the comma is the base64 content that becomes the buffer.
 */
async function drawn(page: Page, width: number, height: number, type: string): Promise<Buffer> {
  const address = await page.evaluate(
    ([width, height, type]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      canvas.getContext('2d')!.fillRect(0, 0, 10, 10);
      return canvas.toDataURL(type as string);
    },
    [width, height, type],
  );
  return Buffer.from(address.split(',')[1], 'base64');
}

test('a chosen picture arrives in the wanted width and its own type', async ({ page }) => {
  await page.goto('/image');
  // The width is fixed and the height follows, rounded down: 300 x 100 at 200 wide gives 66.67, so
  // 66. The second case is smaller than the wanted width and has to be enlarged.
  const cases = [
    { button: '200', from: [300, 100], type: 'image/png', to: [200, 66] },
    { button: '200', from: [100, 50], type: 'image/jpeg', to: [200, 100] },
    { button: '400', from: [800, 600], type: 'image/jpeg', to: [400, 300] },
  ];
  for (const [index, { button, from, type, to }] of cases.entries()) {
    const buffer = await drawn(page, from[0], from[1], type);
    // The wait starts before the click, or the event could pass unseen. It is awaited only
    // afterwards, since the click is what causes it.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: button }).click();
    await (await chooser).setFiles({ name: 'face', mimeType: type, buffer });
    // The count goes up with each picture. Without this wait the one from the round before could
    // be measured.
    await expect(page.locator('output')).toHaveText(String(index + 1));
    const size = page.getByAltText('chosen').evaluate(async (image: HTMLImageElement) => {
      await image.decode();
      return [image.naturalWidth, image.naturalHeight, image.src.split(';')[0]];
    });
    expect(await size).toEqual([...to, `data:${type}`]);
  }
});

test('anything but JPEG and PNG is refused', async ({ page }) => {
  await page.goto('/image');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '200' }).click();
  const file = { name: 'face.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF89a') };
  await (await chooser).setFiles(file);
  await expect(page.getByText('الرجاء اختيار صورة بصيغة JPG أو PNG')).toBeVisible();
  await expect(page.locator('output')).toHaveText('0');
});

test('a screen is shared as a picture of its size', async ({ page }) => {
  // Has to be added before the page is opened, so that the replacement is there when the app runs.
  // It stores type and size on window, where the test can fetch them.
  await page.addInitScript(() => {
    const share = async ({ files }: { files: File[] }) => {
      const { width, height } = await createImageBitmap(files[0]);
      Object.assign(window, { shared: [files[0].type, width, height] });
    };
    Object.defineProperty(navigator, 'share', { value: share });
  });
  await page.goto('/image');
  const box = (await page.locator('.page-content').boundingBox())!;
  await page.getByRole('button', { name: 'share' }).click();
  const shared = () => page.evaluate(() => (window as { shared?: unknown }).shared);
  // The box may have a fractional height while a picture has whole pixels, so the height is
  // rounded down.
  await expect.poll(shared).toEqual(['image/png', box.width, Math.floor(box.height)]);
});

test('a phone shares the picture from a file', async ({ page }) => {
  // The address that the pretended writeFile returns has to be the one that Share.share gets
  // below, which ties the two calls together.
  await pretendPhone(page, { answers: { 'Filesystem.writeFile': { uri: 'file:///cache/1' } } });
  await page.goto('/image');
  await page.getByRole('button', { name: 'share' }).click();
  const calls = () => phoneCalls(page);
  const data: unknown = expect.stringMatching(/^iVBORw0KGgo/);
  const file: unknown = expect.objectContaining({ data, directory: 'CACHE' });
  await expect.poll(calls).toContainEqual(['Filesystem.writeFile', file]);
  await expect.poll(calls).toContainEqual(['Share.share', { files: ['file:///cache/1'] }]);
});
