import { expect, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

test('pages come by themselves until the screen is full, and then on the way down', async ({
  page,
}) => {
  await page.goto('/lists');
  const rows = page.locator('.rows > .row:not(.row-loading)');
  const tryAgain = page.getByRole('alert').getByRole('button');
  await expect(tryAgain).toBeVisible();
  await page.waitForTimeout(300);
  await expect(rows).toHaveCount(4);
  await tryAgain.click();
  // Rows of 56 px in 600 px: three pages of four fill it.
  await expect(rows).toHaveCount(12);
  await page.waitForTimeout(300);
  await expect(rows).toHaveCount(12);

  await page.locator('.screen-body').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 1000);
    await expect(rows.last()).toHaveText('30', { timeout: 200 });
  }).toPass();
  await expect(rows).toHaveText(Array.from({ length: 30 }, (_, index) => `${index + 1}`));

  await page.getByRole('button', { name: 'restart' }).click();
  await expect(rows).toHaveCount(12);
});
