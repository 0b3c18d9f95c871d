/*
 * Walks through replacing a forgotten passcode, from the login screen of a phone tied to one
 * customer to a wallet that may be another's. nameWallet fills in the mobile and identity number
 * and stops before the form is sent, so a test can still intercept requests or plant data. From
 * there the tests press the next button; where they go further, they enter 2468 as the new
 * passcode and a code in the sheet that follows. What the phone remembers afterwards is checked
 * through history, storage, cookies and a login.
 */
import type { Page } from '@playwright/test';
import type { Customer } from '../backend/bank/customer.ts';
import { pretendPhone } from './support/phone.ts';
import { TEXTS as SIGN_UP } from './support/sign-up.ts';
import {
  COMMON,
  expect,
  LANGUAGES,
  openLogin,
  test,
  typeCode,
  typeDigits,
  type Language,
} from './support/wallet.ts';

/**
 * Spreads the sign-up texts first, so labels such as mobile, identity, next and passcode come from
 * there, and a key of the same name below would replace them.
 */
const TEXTS = {
  ar: {
    ...SIGN_UP.ar,
    forgotten: 'نسيت رمز الدخول؟',
    digit: 'الخانة 1',
    failed: 'عذراً، حدث خطأ ما',
  },
  en: {
    ...SIGN_UP.en,
    forgotten: 'Forgot passcode?',
    digit: 'Digit 1',
    failed: 'Something went wrong',
  },
};

const sheet = (page: Page) => page.getByRole('dialog');

/** From the login of one customer to the new passcode of another, or of the same one. */
async function nameWallet(
  page: Page,
  owner: Customer,
  wanted: Customer,
  language: Language,
): Promise<void> {
  const texts = TEXTS[language];
  await openLogin(page, owner, language);
  await page.getByRole('link', { name: texts.forgotten }).click();
  await page.getByLabel(texts.mobile).fill(wanted.mobileNumber);
  await page.getByLabel(texts.identity).fill(wanted.poiNumber);
}

for (const language of LANGUAGES) {
  const texts = TEXTS[language];

  test(`${language}: a forgotten passcode is replaced, whatever goes wrong on the way`, async ({
    page,
    wallet,
  }) => {
    // The customer starts with three failed logins, yet the login with the new passcode at the end
    // has to work.
    const customer = await wallet.customer('complete', { failedLogins: 3 });
    await nameWallet(page, customer, customer, language);
    const next = page.getByRole('button', { name: texts.next });
    // The route must be in place before the click, and it drops one request only. The second click
    // on the same button therefore reaches the backend and has to succeed without the form being
    // filled in again.
    await page.route('**/login/prepare', (route) => route.abort(), { times: 1 });
    await next.click();
    await expect(page.getByRole('alert')).toContainText(texts.failed);
    await next.click();

    await expect(page.getByText(texts.passcode)).toBeVisible();
    await page.route('**/forget-password/prepare', (route) => route.abort(), { times: 1 });
    await typeDigits(page, '2468');
    // After the failure the entry must be empty again. If old digits stayed, the second 2468 would
    // be added to them instead of making a new passcode.
    await expect(page.locator('li.is-filled')).toHaveCount(0);
    await expect(page.getByRole('alert').last()).toContainText(texts.failed);
    await typeDigits(page, '2468');
    await expect(sheet(page)).toBeVisible();

    // A wrong code is answered with E430122 and keeps the sheet open. The click on the first digit
    // puts the focus back there, so that 1234 replaces 9999 from the start.
    await typeCode(page, '9999');
    await expect(page.getByText('E430122')).toBeVisible();
    await page.getByLabel(texts.digit).click();
    await typeCode(page, '1234');
    await expect(page.getByText(COMMON[language].saved)).toBeVisible();
    await expect(page.getByText(texts.login)).toBeVisible();
    // Whoever finds the phone now can't replace the passcode again.
    await page.evaluate(() => history.go(2));
    // Holds both when no entries lie ahead, since history.go then does nothing, and when they lead
    // back to the login.
    await expect(page).toHaveURL(/login$/);
    await typeDigits(page, '2468');
    await page.waitForFunction(() => sessionStorage.getItem('logged-in') === 'true');
  });
}

test('a reset that is given up leaves the phone with its owner', async ({ page, wallet }) => {
  const [owner, relative] = [await wallet.customer(), await wallet.customer()];
  await nameWallet(page, owner, relative, 'ar');
  await page.getByRole('button', { name: TEXTS.ar.next }).click();
  await expect(page.getByText(TEXTS.ar.passcode)).toBeVisible();
  await typeDigits(page, '2468');
  await expect(sheet(page)).toBeVisible();
  // Goes back one screen at a time, in this order: the passcode entry, the form with its next
  // button, the login. A step that skipped or repeated a screen would fail here.
  for (const screen of [TEXTS.ar.passcode, TEXTS.ar.next, TEXTS.ar.login]) {
    await page.goBack();
    await expect(page.getByText(screen)).toBeVisible();
  }
  await page.evaluate(() => history.go(2));
  await expect(page).toHaveURL(/login$/);
  // The owner's passcode has to work, not 2468: naming the relative's wallet must not have tied
  // the phone to it.
  await typeDigits(page, owner.passcode);
  await page.waitForFunction(() => sessionStorage.getItem('logged-in') === 'true');
});

test('a phone that goes over to another wallet greets its owner, and keeps nothing of the last', async ({
  page,
  wallet,
}) => {
  await pretendPhone(page);
  const relative = await wallet.customer();
  await nameWallet(page, await wallet.customer(), relative, 'en');
  // Storage and cookies belong to the origin of the open page, so they are planted after
  // nameWallet has opened the app, and before the reset that has to remove them.
  await page.evaluate(() => {
    localStorage.setItem('profile_photo', 'of the owner');
    for (const kept of ['invoice.pdf', 'biometricOn']) document.cookie = `${kept}=true; path=/`;
  });
  await page.getByRole('button', { name: TEXTS.en.next }).click();
  await expect(page.getByText(TEXTS.en.passcode)).toBeVisible();
  await typeDigits(page, '2468');
  await expect(sheet(page)).toBeVisible();
  await typeCode(page, '1234');
  await expect(page.getByText(`Welcome ${relative.mobileNumber}`)).toBeVisible();
  const photo = () => page.evaluate(() => localStorage.getItem('profile_photo'));
  // Polled, because the clean-up may end after the greeting appears. The cookie check covers the
  // whole browser context, not just the two cookies planted above.
  await expect.poll(photo).toBeNull();
  await expect.poll(() => page.context().cookies()).toEqual([]);
});

test('one tap sends one request', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  await nameWallet(page, customer, customer, 'en');
  let prepared = 0;
  // Counts before it waits, so a second request would be seen at once. The 300 ms keep the first
  // one unanswered while the second click of the double click lands.
  await page.route('**/login/prepare', async (route) => {
    prepared++;
    await new Promise((later) => setTimeout(later, 300));
    await route.continue();
  });
  await page.getByRole('button', { name: TEXTS.en.next }).dblclick();
  await expect(page.getByText(TEXTS.en.passcode)).toBeVisible();
  expect(prepared).toBe(1);
});
