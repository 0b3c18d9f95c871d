import type { Page } from '@playwright/test';
import type { Customer } from '../backend/bank/customer.ts';
import { phoneTells, pretendPhone } from './support/phone.ts';
import { expect, openLogin, test, typeCode, typeDigits } from './support/wallet.ts';

const digit = (page: Page, number: number) =>
  page.getByRole('textbox', { name: `Digit ${number}` });
const sheet = (page: Page) => page.getByRole('dialog', { name: 'Verification code' });

/** From the login to the keypad for another passcode. */
async function forgetPasscode(page: Page, customer: Customer): Promise<void> {
  await openLogin(page, customer, 'en');
  await page.getByRole('link', { name: 'Forgot passcode?' }).click();
  await page.getByLabel('Mobile number').fill(customer.mobileNumber);
  await page.getByLabel('ID or Iqama number').fill(customer.poiNumber);
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('Set your passcode')).toBeVisible();
}

test('a code that the phone takes from its SMS is not destroyed by the next key', async ({
  page,
  wallet,
}) => {
  await pretendPhone(page);
  await page.addInitScript(() => {
    const deliver = (told: (sms: object) => void) =>
      Object.assign(window, { deliver: (Message: string) => told({ Message }) });
    Object.assign(window, { cordova: { plugins: { smsRetriever: smsRetriever(deliver) } } });
    function smsRetriever(startWatching: typeof deliver): object {
      return { getAppHash: (done: (hash: string) => void) => done('Qp4vN8sT2xa'), startWatching };
    }
  });
  const customer = await wallet.customer('dormant');
  await openLogin(page, customer, 'en');
  await typeDigits(page, customer.passcode);
  await page.getByRole('button', { name: 'Reactivate wallet' }).click();
  await expect(digit(page, 1)).toBeFocused();
  await page.waitForFunction(() => 'deliver' in window);
  await page.evaluate(() => {
    const { deliver } = window as unknown as { deliver: (message: string) => void };
    deliver('Your code is 1234 Qp4vN8sT2xa');
  });
  await page.keyboard.press('1');
  await expect(page.getByText('Wallet reactivated')).toBeVisible();
});

test('after a wrong code and after a new one the keyboard still reaches the sheet', async ({
  page,
  wallet,
}) => {
  await page.clock.install();
  await forgetPasscode(page, await wallet.customer());
  await typeDigits(page, '2468');
  await typeCode(page, '9999');
  await expect(page.getByText('E430122')).toBeVisible();
  await expect(digit(page, 1)).toBeFocused();
  await expect(digit(page, 4)).toHaveValue('');

  const told = sheet(page).getByRole('status');
  await page.clock.runFor(120_000);
  await expect(told).toHaveText('You can ask for a new code');
  await page.getByRole('button', { name: 'Resend' }).click();
  await expect(told).toHaveText('A new code has been sent');
  await expect(digit(page, 1)).toBeFocused();
  await page.keyboard.type('8888');
  await page.clock.runFor(300);
  await expect(page.getByText('E430122')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toBeHidden();
});

test('who leaves while a code is being asked for is not pulled back', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  const { walletNumber } = customer;
  await forgetPasscode(page, customer);
  await wallet.goWrong({ path: 'forget-password/prepare', do: 'slow', delay: 1000, walletNumber });
  const answer = page.waitForResponse('**/forget-password/prepare');
  await typeDigits(page, '2468');
  await page.goBack();
  await expect(page).toHaveURL('/authenticate/forget-password');
  await answer;
  await page.waitForTimeout(300);
  await expect(page).toHaveURL('/authenticate/forget-password');
});

test('while a code is being confirmed its screen stays at Escape, and goes at the phone’s Back', async ({
  page,
  wallet,
}) => {
  await pretendPhone(page);
  await forgetPasscode(page, await wallet.customer());
  await page.route('**/forget-password/confirm', () => undefined);
  await typeDigits(page, '2468');
  await typeCode(page, '1234');
  await expect(page.locator('.busy')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.waitForTimeout(300);
  await expect(sheet(page)).toBeVisible();
  await phoneTells(page, 'App.backButton', { canGoBack: true });
  await expect(sheet(page)).toBeHidden();
});

test('a flow that ends where it began leaves none of its screens behind', async ({
  page,
  wallet,
}) => {
  await forgetPasscode(page, await wallet.customer());
  await typeDigits(page, '2468');
  await typeCode(page, '1234');
  await expect(page.getByText('Please enter your passcode')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a new passcode whose answer is lost is tried at the login', async ({ page, wallet }) => {
  await forgetPasscode(page, await wallet.customer());
  await page.route('**/forget-password/confirm', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await typeDigits(page, '2468');
  await typeCode(page, '1234');
  await expect(page.getByRole('alertdialog')).toContainText(
    'We could not confirm your new passcode',
  );
  await page.getByRole('button', { name: 'OK' }).click();
  await typeDigits(page, '2468');
  await expect(page).toHaveURL('/home/home');
});

test('the keypad works on when the code screen can’t be fetched', async ({ page, wallet }) => {
  await forgetPasscode(page, await wallet.customer());
  await page.route('**/forget-password/prepare', async (route) => {
    const response = await route.fetch();
    await page.route('**/*.js', (script) => script.abort());
    await route.fulfill({ response });
  });
  await typeDigits(page, '2468');
  await expect(page.getByRole('alert')).toContainText('Something went wrong');
  await typeDigits(page, '13');
  await expect(page.locator('li.is-filled')).toHaveCount(2);
});
