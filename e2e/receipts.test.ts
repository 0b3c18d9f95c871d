import { expect, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

test('says "Copied" for five seconds after the last copy, and never without one', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.clock.install();
  await page.goto('/rows');
  const copy = page.getByRole('button', { name: 'نسخ رقم الآيبان' });
  const copied = page.getByText('تم النسخ');
  await copy.click();
  await expect(copied).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    'SA4420000001234567891234',
  );
  await page.clock.runFor(4000);
  await copy.click();
  await page.clock.runFor(4000);
  await expect(copied).toBeVisible();
  await page.clock.runFor(1100);
  await expect(copied).toBeHidden();

  await page.evaluate(() => {
    navigator.clipboard.write = () => Promise.reject(new Error('refused'));
    navigator.clipboard.writeText = navigator.clipboard.write as () => Promise<void>;
  });
  await copy.click();
  await expect(copied).toBeHidden();
});

test('a tap anywhere on a sum shows what it is made of', async ({ page }) => {
  await page.goto('/rows');
  const fees = page.locator('.card').first().getByText('الرسوم', { exact: true });
  await expect(fees).toHaveCount(0);
  const sum = page.getByText('إجمالي الرسوم');
  await sum.scrollIntoViewIfNeeded();
  const { x, y } = (await sum.boundingBox())!;
  await page.mouse.click(x + 2, y + 2);
  await expect(fees).toBeVisible();
});

for (const size of [100, 200])
  for (const name of ['rows', 'receipts'])
    test(`${name} at 320 px with ${size} % text: nothing leaves the screen`, async ({ page }) => {
      await page.setViewportSize({ width: 320, height: 568 });
      await page.goto(`/${name}`);
      await page.addStyleTag({ content: `html { font-size: ${size}% }` });
      await expect(page.locator('dl').first()).toBeVisible();
      const outside = await page.locator('bdi, dt, .button').evaluateAll((elements) =>
        elements
          .filter((element) => {
            const { left, right } = element.getBoundingClientRect();
            const { clientWidth, scrollWidth } = element;
            // Words in a line have no width of their own; Firefox tells how far they scroll nevertheless.
            const isCut = clientWidth > 0 && scrollWidth > clientWidth + 1;
            return left < 0 || right > innerWidth || isCut;
          })
          .map(({ textContent }) => textContent),
      );
      expect(outside).toEqual([]);
    });
