/*
 * Drives the catalogue in a real browser: one test looks for leftover title attributes, the others
 * open dialogs and answer them by mouse and keyboard. Each test begins with its own navigation, so
 * none relies on what another left behind.
 */
import { expect, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

test('a title that a screen gives to a control is no tooltip as well', async ({ page }) => {
  for (const name of ['cards', 'headers', 'parts', 'sheets']) {
    await page.goto(`/${name}`);
    // The pages load lazily, and an empty outlet would pass the count of zero below, so this waits
    // until a page stands beside the outlet.
    await expect(page.locator('router-outlet + *')).toBeVisible();
    await expect(page.locator('[title]')).toHaveCount(0);
  }
});

test('a dialog answers once, and a toast shows simple markup only', async ({ page }) => {
  await page.goto('/messages');
  await page.getByRole('button', { name: 'classic' }).click();
  await page.getByRole('button', { name: 'نعم' }).click();
  await expect(page.getByText('accepted')).toBeVisible();
  await page.getByRole('button', { name: 'pay-popup' }).click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('declined')).toBeVisible();
  await page.getByRole('button', { name: 'success' }).click();
  await expect(page.locator('pay-alert b')).toHaveText('SA03');
});

test('the Enter key that has asked a question does not answer it while it is held', async ({
  page,
}) => {
  await page.goto('/messages');
  await page.getByRole('button', { name: 'classic' }).focus();
  for (let count = 0; count < 5; count++) {
    // From the second call on, Playwright marks the keydown as a repeat, as a held key does.
    await page.keyboard.down('Enter');
    await page.waitForTimeout(50);
  }
  await page.keyboard.up('Enter');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // A fresh press after the release must still answer.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
