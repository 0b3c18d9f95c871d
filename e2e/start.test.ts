import { expect, stored, test } from './support/wallet.ts';

test('an address typed by hand does not pass the login', async ({ page }) => {
  await stored(page, { ONBOARDING_DONE: 'true', fLogin: 'N', 'app-token': 'old' });
  await page.goto('/home/home');
  await expect(page).not.toHaveURL(/home/);
});
