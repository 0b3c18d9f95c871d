import type { Page } from '@playwright/test';
import { expect, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

const sheet = (page: Page) => page.getByRole('dialog');

async function open(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name, exact: true }).click();
  await expect(sheet(page)).toBeInViewport();
}

/** Pulls the handle of the open sheet down, in steps like a finger. */
async function pull(page: Page, distance: number, pause = 0): Promise<void> {
  const handle = await sheet(page).locator('.sheet-handle').boundingBox();
  if (!handle) throw new Error('no handle');
  const [x, y] = [handle.x + handle.width / 2, handle.y + handle.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + distance, { steps: 4 });
  await page.waitForTimeout(pause);
  await page.mouse.up();
}

test.describe('the page overlay', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('/messages');
    await page.getByRole('link', { name: 'sheets' }).click();
    await open(page, 'page overlay');
    await expect(page).toHaveURL(/sheets\/otp$/);
  });

  const ways: [string, string, (page: Page) => Promise<void>][] = [
    ['its handle', 'closed', (page) => page.getByRole('button', { name: 'إغلاق' }).click()],
    ['its arrow', 'closed', (page) => page.getByRole('button', { name: 'رجوع' }).click()],
    ['Escape', 'closed', (page) => page.keyboard.press('Escape')],
    [
      'Escape, when nothing has the focus,',
      'closed',
      async (page) => {
        await page.evaluate(() => (document.activeElement as HTMLElement).blur());
        await page.keyboard.press('Escape');
      },
    ],
    ['a pull', 'closed', (page) => pull(page, 150)],
    ['a tap beside it', 'closed beside', (page) => page.mouse.click(200, 100)],
  ];
  for (const [name, told, close] of ways)
    test(`${name} closes it and steps back once`, async ({ page }) => {
      await close(page);
      await expect(page).toHaveURL(/sheets$/);
      await expect(sheet(page)).toBeHidden();
      await expect(page.locator('output')).toHaveText(told);
    });

  test('the Back key closes it without a further step back', async ({ page }) => {
    await page.goBack();
    await expect(sheet(page)).toBeHidden();
    await expect(page.locator('output')).toHaveText('closed');
    await expect(page).toHaveURL(/sheets$/);
    await open(page, 'page overlay');
    await expect(page.getByLabel('code')).toBeVisible();
  });
});

test.describe('the bottom sheet', () => {
  test.beforeEach(({ page }) => page.goto('/sheets').then(() => undefined));

  test('a tapped item acts first, then the sheet closes once', async ({ page }) => {
    await open(page, 'list');
    await page.getByText('التحويل البنكي').locator('visible=true').click();
    await expect(page.locator('output')).toHaveText('bank closed');
    await expect(sheet(page)).toBeHidden();
  });

  test('a short, slow pull springs back; the single bar answers to a pull, not to a tap', async ({
    page,
  }) => {
    await open(page, 'single bar');
    await pull(page, 25, 200);
    await pull(page, 0);
    await expect(sheet(page)).toBeInViewport({ ratio: 1 });
    await pull(page, 120);
    await expect(sheet(page)).toBeHidden();
    await expect(page.locator('output')).toHaveText('closed');
  });

  test('the focus stays inside and returns to where it was', async ({ page }) => {
    const opener = page.getByRole('button', { name: 'list', exact: true });
    await opener.focus();
    await page.keyboard.press('Enter');
    await expect(sheet(page)).toBeFocused();
    for (let i = 0; i < 6; i++) {
      await page.keyboard.press('Tab');
      await expect(sheet(page).locator(':focus')).toHaveCount(1);
    }
    // What lies behind the sheet is out of reach for everybody, also for a screen reader.
    await opener.focus();
    await expect(opener).not.toBeFocused();
    await page.keyboard.press('Escape');
    await expect(opener).toBeFocused();
  });
});

test.describe('the terms sheet', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('/panels');
  });

  const answers: [string, string, (page: Page) => Promise<void>][] = [
    ['confirm', 'answer true', (page) => page.getByRole('button', { name: 'تأكيد' }).click()],
    ['cancel', 'answer false', (page) => page.getByRole('button', { name: 'إلغاء' }).click()],
    ['a tap beside it', 'answer false', (page) => page.mouse.click(5, 400)],
    ['Escape', 'answer false', (page) => page.keyboard.press('Escape')],
  ];
  for (const [name, told, answer] of answers)
    test(`takes ${name} as an answer`, async ({ page }) => {
      await open(page, 'fraud warning');
      await answer(page);
      await expect(page.locator('output')).toHaveText(told);
      await expect(sheet(page)).toBeHidden();
    });

  test('shows the last line of long terms, and runs nothing that is hidden in them', async ({
    page,
  }) => {
    await open(page, 'terms');
    const last = page.getByText('آخر سطر');
    await last.scrollIntoViewIfNeeded();
    await expect(last).toBeInViewport({ ratio: 1 });
    await page.getByRole('button', { name: 'تأكيد' }).click();
    await open(page, 'fraud warning');
    await expect(page.getByText('المزيد')).not.toHaveAttribute('href');
    await expect(page.locator('[onerror]')).toHaveCount(0);
  });
});

test('bars lead to their address and mark the current one', async ({ page }) => {
  await page.goto('/cards');
  await expect(page.getByRole('button', { name: 'البطاقات' })).toHaveAttribute('aria-current');
  await page.getByRole('button', { name: 'عرض الكل' }).click();
  await expect(page).toHaveURL(/messages$/);
  await page.goBack();
  await page.getByRole('button', { name: 'الرسائل' }).click();
  await expect(page).toHaveURL(/messages$/);
});
