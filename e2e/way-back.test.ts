import type { Page } from '@playwright/test';
import { phoneTells, pretendPhone } from './support/phone.ts';
import { expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: { menu: 'القائمة', help: 'المساعدة', all: 'عرض كل الأسئلة', back: 'رجوع' },
  en: { menu: 'Menu', help: 'Help', all: 'View all questions', back: 'Back' },
};
const BACK_KEYS: [string, (page: Page) => Promise<unknown>][] = [
  ['the browser', (page) => page.goBack()],
  ['an Android phone', (page) => phoneTells(page, 'App.backButton', { canGoBack: true })],
];

for (const language of LANGUAGES)
  for (const [owner, pressBack] of BACK_KEYS)
    test(`${language}: arrows leave no steps behind for the Back key of ${owner}`, async ({
      page,
      wallet,
    }) => {
      const texts = TEXTS[language];
      const link = (name: string) => page.getByRole('link', { name, exact: true });
      await pretendPhone(page);
      await logIn(page, await wallet.customer(), language);
      await page.getByRole('navigation').getByRole('link', { name: texts.menu }).click();
      const [menu, help, questions] = ['/menu', '/menu/contact-us', '/menu/faqs'];
      const arrow = page.getByRole('button', { name: texts.back, exact: true });
      for (let round = 0; round < 2; round++) {
        await link(texts.help).click();
        await link(texts.all).click();
        await expect(page).toHaveURL(questions);
        await arrow.click();
        await expect(page).toHaveURL(help);
        if (round) break;
        await arrow.click();
        await expect(page).toHaveURL(menu);
      }

      await link(texts.all).click();
      await expect(page).toHaveURL(questions);
      for (const url of [help, menu, '/home/home']) {
        await pressBack(page);
        await expect(page).toHaveURL(url);
      }
    });
