import { expect, stored, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

test('a picker hands on every choice before the tap, and keeps its search', async ({ page }) => {
  await page.goto('/pickers');
  const field = page.locator('pay-input-list').first();
  const egypt = page.getByRole('dialog').getByRole('button', { name: 'مصر' });

  for (let time = 0; time < 2; time++) {
    await field.getByRole('button', { name: 'الدولة' }).click();
    await page.getByRole('searchbox').fill('مص');
    await page.keyboard.press('Enter');
    await egypt.click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  const events = 'tap, chosen EG, tap, tap, chosen EG, tap';
  await expect(page.locator('output')).toHaveText(events);
  await expect(field.getByRole('button')).toHaveText(/مصر/);

  await field.getByRole('button').click();
  await expect(page.getByRole('searchbox')).toHaveValue('مص');
  await expect(page.getByRole('dialog').getByRole('listitem')).toHaveCount(1);
  await page.getByRole('button', { name: 'إغلاق' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(field.getByRole('button')).toHaveText(/مصر/);
});

test('a picker works from the keyboard alone', async ({ page }) => {
  await stored(page, { LANG: '"en"' });
  await page.goto('/pickers');
  const field = page.getByRole('button', { name: 'Country', exact: true }).first();
  await field.focus();
  await page.keyboard.press('Enter');
  const list = page.getByRole('dialog', { name: 'Please select' });
  await expect(list).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.type('EMIR');
  await expect(list.getByRole('listitem')).toHaveCount(1);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'Country United Arab Emirates' })).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(list).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(list).toHaveCount(0);
});

test('after a search that was ended with Enter, the way back still closes the list', async ({
  page,
}) => {
  await page.goto('/pickers');
  await page.getByRole('button', { name: 'الدولة' }).first().click();
  await page.getByRole('searchbox').fill('مص');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('searchbox')).not.toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a field that opens no list of its own passes the tap on', async ({ page }) => {
  await page.goto('/pickers');
  await page.locator('pay-input-list').nth(4).getByRole('button').click();
  await page.locator('qo-input-list').nth(1).getByRole('button').click();
  await expect(page.locator('output')).toHaveText('own list');
  await expect(page.locator('qo-input-list').nth(1)).toContainText('SA03');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a list of 3,000 entries draws what fits, finds the last one and grows on the way', async ({
  page,
}) => {
  await page.goto('/pickers');
  await page.getByRole('button', { name: 'البنك' }).click();
  const rows = page.getByRole('dialog').getByRole('listitem');
  await expect(rows.first()).toHaveText('Bank 0');
  expect(await rows.count()).toBeLessThan(100);

  await page.getByRole('searchbox').fill('2999');
  await expect(rows).toHaveText(['Bank 2999']);
  await page.getByRole('searchbox').fill('');
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded();
    expect(await rows.count()).toBeGreaterThan(300);
  }).toPass();
});
