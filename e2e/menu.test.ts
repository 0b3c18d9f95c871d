/*
 * Drives the menu of the wallet in a browser: saved cards, questions and answers, and the logout.
 * The grouped tests run once per language and start on the open menu, because the hook before them
 * logs a customer in and goes there. The last test runs in English alone and does its own login,
 * since it needs the customer's wallet number to make the logout request hang. Locators are looked
 * up again at each use, so one constant serves before and after a change.
 */
import type { Page } from '@playwright/test';
import { button, COMMON, expect, LANGUAGES, logIn, test, typeDigits } from './support/wallet.ts';

const TEXTS = {
  ar: {
    menu: 'القائمة',
    profile: 'الملف الشخصي',
    cards: 'البطاقات المحفوظة',
    delete: 'حذف البطاقة 4821',
    help: 'المساعدة',
    outside: 'من خارج المملكة',
    question: 'نسيت رمز الدخول، ماذا أفعل؟',
    answer: 'وعيّن رمزاً جديداً',
    other: 'كيف أضيف رصيداً إلى محفظتي؟',
    all: 'عرض كل الأسئلة',
    word: 'جهازي',
    logOut: 'تسجيل الخروج',
    yes: 'نعم',
    no: 'لا',
  },
  en: {
    menu: 'Menu',
    profile: 'Profile',
    cards: 'Saved cards',
    delete: 'Delete card 4821',
    help: 'Help',
    outside: 'From outside the Kingdom',
    question: 'I have forgotten my passcode. What can I do?',
    answer: 'set a new one',
    other: 'How do I add money to my wallet?',
    all: 'View all questions',
    word: 'UNLINK',
    logOut: 'Log out',
    yes: 'Yes',
    no: 'No',
  },
};

const link = (page: Page, name: string) => page.getByRole('link', { name, exact: true });
/** In the navigation: the login screen has a menu link of its own, and may still be leaving. */
const openMenu = (page: Page, name: string) =>
  page.getByRole('navigation').getByRole('link', { name, exact: true }).click();

for (const language of LANGUAGES) {
  // On a key that both have, the texts of this file win over the common ones.
  const texts = { ...COMMON[language], ...TEXTS[language] };

  test.describe(language, () => {
    test.beforeEach(async ({ page, wallet }) => {
      await logIn(page, await wallet.customer(), language);
      await openMenu(page, texts.menu);
      await expect(page.getByRole('heading', { name: texts.menu })).toBeVisible();
    });

    test('a saved card is deleted for good', async ({ page }) => {
      await link(page, texts.cards).click();
      const cards = page.getByRole('listitem').filter({ hasText: 'XXXX' });
      await expect(cards).toHaveCount(2);
      await button(page, texts.delete).click();
      await button(page, texts.confirm).click();
      // A list given to toHaveText also fixes the number of elements: exactly one card is left,
      // and it is the one with 0937.
      await expect(cards).toHaveText([/0937/]);
      // Loading again shows that the card is gone from the stored data as well, and not just from
      // the screen.
      await page.reload();
      await expect(cards).toHaveText([/0937/]);
    });

    test('questions open one at a time, and are found by a word', async ({ page }) => {
      await link(page, texts.help).click();
      const outside = page.getByRole('link', { name: texts.outside });
      await expect(outside).toHaveAttribute('href', 'tel:+966112000000');
      await page.getByText(texts.question).click();
      await expect(page.getByText(texts.answer)).toBeVisible();
      // Opening a second question has to close the first, so its answer must disappear.
      await page.getByText(texts.other).click();
      await expect(page.getByText(texts.answer)).toBeHidden();

      await link(page, texts.all).click();
      await expect(page.getByRole('group')).toHaveCount(5);
      await page.getByRole('searchbox').fill(texts.word);
      await expect(page.getByRole('group')).toHaveCount(1);
    });

    test('after a logout no way leads back into the wallet', async ({ page }) => {
      await button(page, texts.logOut).click();
      // Answering no must leave the session alive; opening the profile afterwards proves it.
      await button(page, texts.no).click();
      await link(page, texts.profile).click();
      await expect(page).toHaveURL('/user-profile');
      await openMenu(page, texts.menu);

      await button(page, texts.logOut).click();
      await button(page, texts.yes).click();
      await expect(page).toHaveURL('/authenticate/login');
      // Two ways back are tried: the browser's history, and the address typed anew, which loads
      // the whole app again.
      await page.goBack();
      await expect(page).toHaveURL('/authenticate/login');
      await page.goto('/menu');
      await expect(page).toHaveURL('/authenticate/login');
    });
  });
}

test('who logs out is out, also while the bank is away', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  const { walletNumber } = customer;
  await logIn(page, customer, 'en');
  await openMenu(page, 'Menu');
  // Set after the login and before the click, so that the logout request is the one left without
  // an answer.
  await wallet.goWrong({ path: 'logout', do: 'hang', walletNumber });
  await button(page, 'Log out').click();
  await button(page, 'Yes').click();
  // The passcode is asked for although the logout is still unanswered, and no error is shown.
  await expect(page.getByText('Please enter your passcode')).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
  await page.goto('/menu');
  await expect(page).toHaveURL('/authenticate/login');
  // The passcode alone is enough here, so the login screen still knows whose wallet it is.
  await typeDigits(page, customer.passcode);
  await expect(page).toHaveURL('/home/home');
});
