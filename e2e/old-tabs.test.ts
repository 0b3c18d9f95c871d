/*
 * Guards the border between tabs of one browser, which share a context. A tab left over from an
 * earlier customer must end at the login once another has logged in, and the tab opened for an
 * invoice must not lead into the wallet.
 */
import { expect, logIn, test } from './support/wallet.ts';

test('an old tab never shows the next customer’s wallet', async ({ context, page, wallet }) => {
  const [first, next] = [await wallet.customer(), await wallet.customer()];
  await logIn(page, first, 'en');
  await expect(page).toHaveURL('/home/home');
  const other = await context.newPage();
  await logIn(other, next, 'en');
  await expect(other).toHaveURL('/home/home');

  // The old tab stays out of the wallet even if the bank never gets to refuse it.
  await page.route('**/quorvinpay/**', () => undefined);
  await page.reload();
  await expect(page.getByText('Please enter your passcode')).toBeVisible();
  await page.goto('/home/home');
  await expect(page).toHaveURL('/authenticate/login');
  await other.reload();
  await expect(other.locator('.amount-main')).toContainText('8,250.75');
});

test('the tab of an invoice is no way into the wallet', async ({ context, page, wallet }) => {
  await logIn(page, await wallet.customer(), 'en');
  await page.locator('orva-pay-latest-trx').getByRole('link', { name: 'Show all' }).click();
  await page
    .locator('orva-transaction-row')
    .filter({ hasText: /Transfer to local bank.*-900.00/ })
    .click();
  // Awaited from before the click, so that the new tab cannot be missed.
  const opening = context.waitForEvent('page');
  await page.getByRole('button', { name: 'View invoice' }).click();
  const invoice = await opening;
  await invoice.goto('/home/home');
  await expect(invoice).toHaveURL('/authenticate/login');
});
