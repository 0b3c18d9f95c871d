/*
 * Tests parts of pages on their own, in a catalogue served from a separate address, without
 * logging anybody in: the sheet with the profile forms, the review dialog, the filter buttons and
 * the envelope pictures. Where a part reports to its surroundings, the catalogue writes what it
 * was told into an output element, and the test reads it there.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test.describe('the profile forms in their sheet', () => {
  test.beforeEach(async ({ page }) => {
    // Nobody is logged in here, and a refusal would end the session that the strip belongs to.
    const status = { type: 'SUCCESS', code: 'I000000' };
    await page.route('**/quorvinpay/**', (route) => route.fulfill({ json: { status } }));
    // Coming from another screen gives the history an earlier entry, so a step back that did more
    // than close the sheet would be noticed by the address.
    await page.goto('/messages');
    await page.getByRole('link', { name: 'parts' }).click();
    await button(page, /الرجاء تحديث بياناتك/).click();
    await page.getByRole('dialog').getByRole('button', { name: 'تحديث' }).click();
    await expect(page.getByText('profile form')).toBeInViewport();
    // The strip that opened the forms is hidden while they are open, and its return is how the
    // tests below know that they are closed.
    await expect(button(page, /الرجاء تحديث بياناتك/)).toBeHidden();
  });

  const ways: [string, (page: Page) => Promise<unknown>][] = [
    ['the handle', (page) => button(page, 'إغلاق').click()],
    ['the Back key', (page) => page.goBack()],
  ];
  for (const [name, close] of ways)
    test(`${name} closes them and stays on the screen beneath`, async ({ page }) => {
      await close(page);
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(page).toHaveURL(/parts$/);
      await expect(button(page, /الرجاء تحديث بياناتك/)).toBeVisible();
    });

  test('another screen leaves nothing open behind it', async ({ page }) => {
    // The event goes straight to the link. An ordinary click would wait for the link to be free,
    // and the open sheet lies over the page.
    await page.getByRole('link', { name: 'messages' }).dispatchEvent('click');
    await expect(page).toHaveURL(/messages$/);
    await page.getByRole('link', { name: 'parts' }).click();
    await expect(button(page, /الرجاء تحديث بياناتك/)).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
});

test('a review names the call centre, and calls the same number', async ({ page }) => {
  await page.goto('/parts');
  await button(page, 'under review').click();
  await expect(page.getByRole('dialog').getByText('920000000')).toBeVisible();
  // The text shows the number and the link dials it; both are checked, so that they cannot drift
  // apart.
  await expect(page.getByRole('link', { name: 'اتصل الآن' })).toHaveAttribute(
    'href',
    'tel:920000000',
  );
  await button(page, 'لاحقاً').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('filters go one by one from the own record, or all at once from a new one', async ({
  page,
}) => {
  await page.goto('/parts');
  const told = page.locator('output');
  await button(page, 'تصفية').click();
  await expect(told).toHaveText('filter page');
  // Removing this one filter leaves the others in force, and the output names what remains.
  // Clearing all reports a new record instead.
  await button(page, 'من 01-02-2026 إلى 05-02-2026').click();
  await expect(told).toHaveText('own state mobile-number');
  await button(page, 'مسح الكل').click();
  await expect(told).toHaveText('new');
  // The first click on this name needed a single match; after clearing there is a second button
  // that carries it.
  await expect(button(page, 'تصفية')).toHaveCount(2);
});

test('every envelope has its picture, and none is heavy', async ({ page }) => {
  await page.goto('/envelopes');
  const pictures = page.locator('pay-envelope img');
  await expect(pictures).toHaveCount(64);
  // The sizes are read from the browser's record of finished downloads, so every picture has to be
  // loaded by then.
  await page.waitForLoadState('networkidle');
  const sizes = await pictures.evaluateAll((images) =>
    (images as HTMLImageElement[]).map(({ src, naturalWidth }) => {
      const [file] = performance.getEntriesByName(src) as PerformanceResourceTiming[];
      // A picture that failed to load has no width and counts as infinitely large, so it fails the
      // same limit as one that is too heavy: 24,999 bytes pass, 25,000 do not.
      return naturalWidth ? file.decodedBodySize : Infinity;
    }),
  );
  expect(Math.max(...sizes)).toBeLessThan(25_000);
});
