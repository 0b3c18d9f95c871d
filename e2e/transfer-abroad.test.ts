import type { Page } from '@playwright/test';
import { DIRECT, openHistory, openNetwork, row } from './support/beneficiaries.ts';
import {
  button,
  COMMON,
  expect,
  expectNoWayBack,
  LANGUAGES,
  logIn,
  readUnconfirmed,
  test,
  typeCode,
  typeCodeTwice,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    purpose: 'الغرض من التحويل',
    rent: 'إيجار',
    reason: 'سبب التحويل (ويسترن يونيون)',
    education: 'تعليم',
    terms: 'الشروط والأحكام',
    bankTerms: 'إرسال الأموال عبر ويسترن يونيون',
    limit: 'تجاوز',
    done: 'تم التحويل عبر ويسترن يونيون بنجاح',
    wuHistory: 'حوالات ويسترن يونيون',
  },
  en: {
    purpose: 'Transfer purpose',
    rent: 'Rent',
    reason: 'Transfer reason (Western Union)',
    education: 'Education',
    terms: 'Terms and conditions',
    bankTerms: 'Sending money through Western Union',
    limit: 'limit',
    done: 'Western Union transfer completed successfully',
    wuHistory: 'Western Union transfers',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  const amount = (page: Page) => page.getByRole('textbox', { name: texts.amount });
  const total = (page: Page) => page.locator('.total');

  async function choose(page: Page, name: string, network?: string): Promise<void> {
    await openNetwork(page, language, network);
    await row(page, name).getByRole('radio').click();
    await button(page, texts.next).click();
  }

  async function pick(page: Page, list: string, entry: string): Promise<void> {
    await page.getByRole('button', { name: list }).click();
    await page.getByRole('dialog').getByRole('button', { name: entry }).click();
  }

  test(`${language}: who sends money through Western Union sees what arrives, and gets its number`, async ({
    page,
    context,
    wallet,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await logIn(page, await wallet.customer(), language);
    await choose(page, 'Amina Rahman');
    await pick(page, texts.purpose, texts.rent);
    await pick(page, texts.reason, texts.education);
    await button(page, texts.terms).click();
    const terms = page.getByRole('dialog', { name: texts.bankTerms, exact: true });
    await terms.getByRole('button').click();
    await amount(page).fill('5001');
    await button(page, texts.next).click();
    await expect(page.locator('pay-alert')).toContainText(texts.limit);
    await expect(page).toHaveURL('/international-transfers/wu-money-transfer');
    await amount(page).fill('250');
    await button(page, texts.next).click();
    await expect(page.getByText('6,625.00')).toBeVisible();
    await expect(total(page)).toContainText('271.28');

    await button(page, texts.confirm).click();
    await typeCodeTwice(page);
    await expect(page.locator('.outcome')).toContainText(texts.done);
    const mtcn = page.locator('.summary > div', { hasText: 'MTCN' });
    await mtcn.getByRole('button').click();
    const copied = () => page.evaluate(() => navigator.clipboard.readText());
    await expect.poll(copied).toMatch(/^\d{10}$/);
    await expect(mtcn).toContainText(await copied());

    await expectNoWayBack(page, '7,979.47');
    await expect(page.locator('orva-transaction-row').first()).toContainText('250.00');
    await openHistory(page, language);
    await button(page, texts.wuHistory).click();
    await page.locator('li > .row', { hasText: await copied() }).click();
    await expect(page.getByText('6,625.00')).toBeVisible();
  });

  test(`${language}: a direct transfer costs what was shown, and leaves the wallet once`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await choose(page, 'Priya Sharma', DIRECT);
    await pick(page, texts.purpose, texts.rent);
    await amount(page).fill('20');
    await button(page, texts.next).click();
    await expect(total(page)).toContainText('28.05');
    await button(page, texts.back).click();
    await expect(amount(page)).toHaveValue('20');
    await amount(page).fill('2000');
    await button(page, texts.next).click();
    await expect(total(page)).toContainText('2,020.70');

    await wallet.goWrong({ path: 'express/transfer/confirm', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    const latest = page.locator('orva-transaction-row');
    await expect(latest.first()).toContainText('2,000.00');
    await expect(latest.nth(1)).not.toContainText('2,000.00');
    await expectNoWayBack(page, '6,230.05');
    await openHistory(page, language, DIRECT);
    await expect(page.locator('pay-past-transfer').first()).toContainText('2,000.00');
  });
}
