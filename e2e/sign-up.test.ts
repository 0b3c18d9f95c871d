import type { Page, Route } from '@playwright/test';
import { askForCode, TEXTS } from './support/sign-up.ts';
import { expect, LANGUAGES, test, typeCode, typeDigits } from './support/wallet.ts';

const sheet = (page: Page) => page.getByRole('dialog');
const loggedIn = (page: Page) => page.evaluate(() => sessionStorage.getItem('logged-in'));

for (const language of LANGUAGES) {
  const texts = TEXTS[language];

  test(`${language}: a new member signs up, after one wrong code`, async ({ page, wallet }) => {
    const customer = await wallet.customer('new');
    await askForCode(page, customer, language);
    await typeCode(page, '9999');
    await expect(page.getByRole('alert')).toContainText('E430122');
    await expect(sheet(page)).toBeHidden();
    await expect(page.getByLabel(texts.mobile)).toHaveValue(customer.mobileNumber);

    await page.getByRole('button', { name: texts.next }).click();
    await expect(sheet(page)).toBeVisible();
    await typeCode(page, '1234');
    await expect(page.getByText(texts.passcode)).toBeVisible();
    await typeDigits(page, '2468');
    await expect.poll(() => loggedIn(page)).toBe('true');

    await page.goto('/authenticate/login');
    await typeDigits(page, '2468');
    await expect.poll(() => loggedIn(page)).toBe('true');
  });

  test(`${language}: a customer binds a new phone`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await askForCode(page, customer, language);
    await typeCode(page, '1234');
    await expect(page.getByText(texts.login)).toBeVisible();
    await typeDigits(page, customer.passcode);
    await expect.poll(() => loggedIn(page)).toBe('true');
  });

  test(`${language}: a passcode of the old kind is replaced`, async ({ page, wallet }) => {
    const customer = await wallet.customer('oldPasscode');
    await askForCode(page, customer, language);
    await typeCode(page, '1234');
    await expect(page.getByText(texts.passcode)).toBeVisible();
    await typeDigits(page, '2468');
    await expect(sheet(page)).toContainText(texts.code);
    await typeCode(page, '1234');
    await expect(page.getByText(texts.login)).toBeVisible();
    await typeDigits(page, '2468');
    await expect.poll(() => loggedIn(page)).toBe('true');
  });
}

test('Back closes the code sheet, and the sign-up goes on where it was', async ({
  page,
  wallet,
}) => {
  const customer = await wallet.customer();
  await askForCode(page, customer, 'ar');
  await page.goBack();
  await expect(sheet(page)).toBeHidden();
  await page.goForward();
  await expect(page).toHaveURL(/signup$/);
  await page.getByRole('button', { name: TEXTS.ar.next }).click();
  await expect(sheet(page)).toBeVisible();
});

test('a lost connection and a stranger’s number leave the customer at the sign-up', async ({
  page,
  wallet,
}) => {
  const [customer, stranger] = [await wallet.customer(), await wallet.customer()];
  await askForCode(page, customer, 'en');
  await page.route('**/login/otp', (route) => route.abort(), { times: 1 });
  await typeCode(page, '1234');
  await expect(page.getByRole('alert')).toContainText('Something went wrong');
  await expect(sheet(page)).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();

  await page.getByLabel(TEXTS.en.identity).fill(stranger.poiNumber);
  await page.getByRole('button', { name: TEXTS.en.next }).click();
  await expect(page.getByText('does not belong to the ID owner')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
});

test('a registration whose answer is lost goes on with a new code', async ({ page, wallet }) => {
  await askForCode(page, await wallet.customer('new'), 'ar');
  await typeCode(page, '1234');
  await expect(page.getByText(TEXTS.ar.passcode)).toBeVisible();
  const lose = async (route: Route): Promise<void> => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/user/register', lose, { times: 1 });
  await typeDigits(page, '2468');
  await page.getByRole('button', { name: TEXTS.ar.next }).click();
  await expect(sheet(page)).toBeVisible();
  await typeCode(page, '1234');
  await expect(page.getByText(TEXTS.ar.login)).toBeVisible();
  await typeDigits(page, '2468');
  await expect.poll(() => loggedIn(page)).toBe('true');
});

test('a new passcode is sent once, however many keys are tapped', async ({ page, wallet }) => {
  let registrations = 0;
  await page.route('**/user/register', (route) => {
    registrations++;
    return route.continue();
  });
  await askForCode(page, await wallet.customer('new'), 'ar');
  await typeCode(page, '1234');
  await expect(page.getByText(TEXTS.ar.passcode)).toBeVisible();
  // Faster than the busy overlay can come.
  await page.getByRole('button').evaluateAll((keys: HTMLElement[]) => {
    const names = ['2', '4', '6', '8', '1', 'حذف رقم'];
    for (const name of names)
      keys.find((key) => [key.textContent.trim(), key.ariaLabel].includes(name))?.click();
  });
  await expect.poll(() => loggedIn(page)).toBe('true');
  expect(registrations).toBe(1);
});
