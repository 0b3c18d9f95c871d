/*
 * Checks the dashboard after login: what it shows, what it hides, and what it does without a
 * connection or with an incomplete profile. amount and pasted read the two values that matter
 * most, the shown balance and the copied IBAN. The last test puts two customers on one page, one
 * after the other, and slows down the bank's answers for both. That way an answer meant for the
 * first would arrive while the second is looking.
 */
import type { Page } from '@playwright/test';
import { expect, LANGUAGES, logIn, test, typeDigits } from './support/wallet.ts';

const TEXTS = {
  ar: {
    balance: 'رصيدك الحالي',
    monthly: 'حد الإنفاق الشهري',
    daily: 'حد الإنفاق اليومي',
    add: 'إضافة رصيد',
    copy: 'نسخ رقم الآيبان',
    copied: 'تم النسخ',
    allOffers: 'عرض الكل',
    offer: '20% على المقاهي',
    terms: 'الشروط والأحكام',
    bills: 'مدفوعات سداد',
    incomplete: 'تحديث الملف الشخصي',
    underReview: 'بقيت خطوة واحدة لتفعيل محفظتك',
    offline: 'لا يوجد اتصال بالإنترنت',
    menu: 'القائمة',
  },
  en: {
    balance: 'Current balance',
    monthly: 'Monthly spending limit',
    daily: 'Daily spending limit',
    add: 'Add balance',
    copy: 'Copy IBAN',
    copied: 'Copied',
    allOffers: 'Show all',
    offer: '20% at cafés',
    terms: 'Terms and conditions',
    bills: 'SADAD bills',
    incomplete: 'Update your profile',
    underReview: 'One step left to activate your wallet',
    offline: 'No internet connection',
    menu: 'Menu',
  },
};

const amount = (page: Page) => page.locator('.amount-main');
/**
 * Reads the real clipboard, so a test has to grant the clipboard permissions before it calls this.
 */
const pasted = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

for (const language of LANGUAGES) {
  const texts = TEXTS[language];

  test(`${language}: balance, IBAN, limits and offers`, async ({ page, context, wallet }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    const customer = await wallet.customer('complete', { balance: '1234.50' });
    await logIn(page, customer, language);
    await expect(amount(page)).toContainText('1,234.50');
    await page.getByRole('button', { name: texts.balance }).click();
    await expect(amount(page)).toHaveText('XXXX.XX');
    // The balance is reloaded while hidden: the choice to hide it has to outlast the page, or the
    // amount would show again at the next visit.
    await page.reload();
    await expect(amount(page)).toHaveText('XXXX.XX');
    await page.getByRole('button', { name: texts.balance }).click();
    await expect(amount(page)).toContainText('1,234.50');

    await page.getByRole('button', { name: texts.add, exact: true }).click();
    await page.getByRole('button', { name: texts.copy }).click();
    await expect(page.getByText(texts.copied)).toBeVisible();
    expect(await pasted(page)).toBe(customer.iban);
    await page.keyboard.press('Escape');

    // Checked before the press as well, so that it is the press that brings up the daily limit.
    await expect(page.getByText(texts.daily)).toBeHidden();
    await page.getByRole('button', { name: texts.monthly }).click();
    await expect(page.getByText(texts.daily)).toBeVisible();

    await page.getByRole('link', { name: texts.allOffers }).first().click();
    await page.getByRole('link', { name: texts.offer }).click();
    await expect(page.getByRole('heading', { name: texts.terms })).toBeVisible();
    // The title of the new screen takes the focus, so keyboard and screen reader users start at
    // its top.
    await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
  });

  test(`${language}: the services wait for a complete profile`, async ({ page, wallet }) => {
    await logIn(page, await wallet.customer('addressMissing'), language);
    // The tile can be pressed, but the customer is told to complete the profile and the address
    // stays that of the dashboard.
    await page.locator('.tile', { hasText: texts.bills }).click();
    await expect(page.getByRole('heading', { name: texts.incomplete })).toBeVisible();
    await expect(page).toHaveURL('/home/home');
  });

  test(`${language}: without a connection a new screen says so, and opens when it is back`, async ({
    page,
    context,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    // The balance has to be there before the connection goes, so that only the opening of the menu
    // is put to the test.
    await expect(amount(page)).toContainText('8,250.75');
    const menu = page.getByRole('link', { name: texts.menu });
    await context.setOffline(true);
    await menu.click();
    await page.getByRole('alertdialog', { name: texts.offline }).getByRole('button').click();
    await context.setOffline(false);
    // The same link is pressed again without a reload: the failed attempt must not keep the screen
    // from opening later.
    await menu.click();
    await expect(page).toHaveURL(/\/menu$/);
  });

  test(`${language}: a review is told by itself`, async ({ page, wallet }) => {
    await logIn(page, await wallet.customer('underReview'), language);
    // Nothing is pressed after the login; the message has to appear on its own.
    await expect(page.getByRole('heading', { name: texts.underReview })).toBeVisible();
  });
}

test('the founding theme comes and goes with the bank', async ({ page, wallet }) => {
  await logIn(page, await wallet.customer('complete', { foundingTheme: true }));
  await expect(page.locator('body')).toHaveClass(/founding-theme/);
  await expect(amount(page)).toBeVisible();
});

test('the next customer sees nothing of the last one', async ({ page, context, wallet }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // The balances differ, 777 against 8,250.75, so a figure on the screen tells whose it is.
  const [first, next] = [
    await wallet.customer('complete', { balance: '777' }),
    await wallet.customer(),
  ];
  await logIn(page, first, 'en');
  await expect(amount(page)).toContainText('777');
  // Answers of the first session are still on their way when the next one begins.
  const late = { do: 'slow', delay: 3000, times: 20, walletNumber: first.walletNumber } as const;
  // Comes after the first balance has been shown, since that request would otherwise be slowed
  // down too.
  await wallet.goWrong({ path: 'core-management', ...late });
  // Ends on the menu, where the button to log out is.
  for (const place of ['Menu', 'Home', 'Menu'])
    await page.getByRole('link', { name: place }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/authenticate/login');

  // The next customer's own answers are held back too. This leaves a time in which the dashboard
  // has nothing of its own to show, and anything visible would be left over.
  const slow = { do: 'slow', delay: 2500, times: 20, walletNumber: next.walletNumber } as const;
  await wallet.goWrong({ path: 'core-management', ...slow });
  // Puts the next customer's number on the phone in place of the first one's, so the passcode
  // typed below belongs to the wallet that is opened. The number is handed over as an argument
  // because the function runs in the browser and can't see the test's variables.
  await page.evaluate(
    ([mobileNumber]) => localStorage.setItem('mobileNumber', mobileNumber),
    [next.mobileNumber],
  );
  await typeDigits(page, next.passcode);
  await expect(page).toHaveURL('/home/home');
  await expect(amount(page)).toBeVisible();
  // The amount has to be there but empty while the answer is on its way: neither 777 nor a made-up
  // figure.
  await expect(amount(page)).toHaveText('');
  await page.getByRole('button', { name: 'Add balance', exact: true }).click();
  const copy = page.getByRole('button', { name: 'Copy IBAN' });
  await expect(copy).toBeDisabled();
  // Playwright waits with the click until the button is enabled, which here means until the IBAN
  // has arrived. No pause of its own is needed.
  await copy.click();
  await expect(page.getByText('Copied')).toBeVisible();
  expect(await pasted(page)).toBe(next.iban);
  await expect(amount(page)).toContainText('8,250.75');
});
