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

for (const { given, late, frame } of [
  { given: 'a browser that takes a second for a step', late: 1000, frame: false },
  { given: 'a frame that takes steps for itself', late: 0, frame: true },
])
  test(`an arrow leads where it says, also with ${given}`, async ({ page, wallet }) => {
    await page.addInitScript((wait) => {
      const go = history.go.bind(history);
      history.go = (steps) => void setTimeout(go, wait, steps);
    }, late);
    await logIn(page, await wallet.customer(), 'en');
    await page.getByRole('navigation').getByRole('link', { name: 'Menu' }).click();
    await page.getByRole('link', { name: 'Help', exact: true }).click();
    await page.getByRole('link', { name: 'View all questions' }).click();
    for (const url of ['/menu/contact-us', '/menu']) {
      if (frame) await page.evaluate(openFrame);
      const step = page.evaluate(
        () => new Promise((done) => addEventListener('popstate', () => setTimeout(done, 100))),
      );
      await page.getByRole('button', { name: 'Back', exact: true }).dblclick();
      await step;
      await expect(page).toHaveURL(url);
    }
  });

test('Forward after an arrow ends on the screen that was left, and Back leads on at once', async ({
  page,
  wallet,
}) => {
  await logIn(page, await wallet.customer(), 'en');
  await page.getByRole('navigation').getByRole('link', { name: 'Menu' }).click();
  await page.getByRole('link', { name: 'Help', exact: true }).click();
  await page.getByRole('link', { name: 'View all questions' }).click();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  const title = page.getByRole('heading', { level: 1 });
  await expect(title).toHaveText('Help');
  for (const _ of ['the screen', 'what the arrow has left behind it']) {
    await page.goForward();
    await expect(title).toHaveText('Frequently asked questions');
    await page.waitForFunction(() => 'navigationId' in history.state);
  }
  await page.goBack();
  await expect(title).toHaveText('Help');
});

/** Each page after the first is a step in the history, unless it follows while the last one loads. */
async function openFrame(): Promise<void> {
  const frame = document.body.appendChild(document.createElement('iframe'));
  for (const page of ['ar', 'en', 'ar']) {
    const opened = new Promise((done) => (frame.onload = () => setTimeout(done)));
    frame.contentWindow!.location.href = `/assets/i18n/${page}.json`;
    await opened;
  }
}
