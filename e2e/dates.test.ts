import type { Page } from '@playwright/test';
import { expect, stored, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

const wheel = (page: Page, name: string) => page.getByRole('spinbutton', { name });
const middle = (page: Page, name: string) =>
  wheel(page, name).evaluate((element) => {
    const { left, top, width, height } = element.getBoundingClientRect();
    return document.elementFromPoint(left + width / 2, top + height / 2)?.textContent;
  });

test('a date from the wheels arrives as the bank reads it', async ({ page }) => {
  await stored(page, { LANG: '"en"' });
  await page.goto('/dates');
  // Enlarged text: the rows are no whole pixels high
  await page.addStyleTag({ content: 'html { font-size: 115% }' });
  const from = page.getByRole('textbox', { name: 'From' }).first();
  await page.locator('#BEN_BIRTH_DATE').click();

  // Keys, a tap on a neighbour and a scroll, as a finger makes it
  await wheel(page, 'Year').press('End');
  await expect.poll(() => middle(page, 'Year')).toBe('2100');
  await expect(wheel(page, 'Year')).toHaveAttribute('aria-valuenow', '2100');
  await wheel(page, 'Year').press('Home');
  for (let step = 0; step < 5; step++) await wheel(page, 'Year').press('PageUp');
  for (let step = 0; step < 10; step++) await wheel(page, 'Year').press('ArrowUp');
  await wheel(page, 'Month').press('Home');
  await wheel(page, 'Month').getByText('02').click();
  await expect(wheel(page, 'Day')).toHaveAttribute('aria-valuemax', '29');
  await wheel(page, 'Day').evaluate((element) => element.scrollTo(0, element.scrollHeight));
  await expect(wheel(page, 'Day')).toHaveAttribute('aria-valuenow', '29');
  await expect.poll(() => middle(page, 'Day')).toBe('29');
  await expect.poll(() => middle(page, 'Year')).toBe('2000');
  await page.getByRole('button', { name: 'Select', exact: true }).click();
  await expect(page.locator('output')).toHaveText('2000-02-29');
  await expect(from).toHaveValue('2000-02-29');

  await page.locator('#toDate').click();
  await wheel(page, 'Year').press('End');
  await expect(wheel(page, 'Year')).toHaveAttribute('aria-valuenow', '2026');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.locator('output')).toHaveText('2000-02-29');
});

test('the 31st survives a shorter month on the way', async ({ page }) => {
  await page.goto('/dates');
  await page.locator('#filled').click();
  await expect(wheel(page, 'اليوم')).toHaveAttribute('aria-valuenow', '31');
  await wheel(page, 'الشهر').press('ArrowUp');
  await expect(wheel(page, 'اليوم')).toHaveAttribute('aria-valuenow', '29');
  await wheel(page, 'الشهر').press('ArrowUp');
  await expect(wheel(page, 'اليوم')).toHaveAttribute('aria-valuenow', '31');
  await expect.poll(() => middle(page, 'اليوم')).toBe('31');
});

test('typed text is handed on only when it is a date', async ({ page }) => {
  await page.goto('/dates');
  const from = page.locator('#BEN_BIRTH_DATE input');
  const output = page.locator('output');
  await from.focus();
  await page.keyboard.type('05/03/1990');
  await expect(output).toHaveText('1990-03-05');
  await expect(from).toHaveValue('1990-03-05');

  await from.press('End');
  await page.keyboard.type(' about');
  await page.keyboard.press('Tab');
  await expect(from).toHaveValue('1990-03-05');
  await from.fill('');
  await expect(output).toHaveText('1990-03-05, empty');
  await from.fill('1990-03-05');
  await expect(output).toHaveText('1990-03-05, empty, 1990-03-05');
});

test('a disabled date field stays closed', async ({ page }) => {
  await page.goto('/dates');
  await page.locator('#toDate').click();
  await page.locator('#missing').click();
  await expect(page.getByRole('dialog')).toHaveCount(1);
});
