import type { Page } from '@playwright/test';
import type { Movement } from '../backend/bank/ledger.ts';
import { button, COMMON, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    tile: 'تحويل محلي',
    history: 'الحوالات السابقة',
    filter: 'تصفية الحوالات',
    types: ['تحويل إلى بنك محلي', 'حوالة فورية (سريع)', 'تحويل إلى حساب كورفين'],
    apply: 'تطبيق',
    clear: 'مسح الكل',
    failed: 'تعذر تحميل العمليات',
    again: 'إعادة المحاولة',
  },
  en: {
    tile: 'Local transfer',
    history: 'Transfer history',
    filter: 'Filter transfers',
    types: ['Transfer to local bank', 'Instant transfer (SARIE)', 'Transfer to Quorvin account'],
    apply: 'Apply',
    clear: 'Clear all',
    failed: 'The transactions could not be loaded',
    again: 'Try again',
  },
};

const DAY = 86_400_000;
const rows = (page: Page) => page.locator('pay-past-transfer');

async function openHistory(page: Page, { tile, history }: typeof TEXTS.en): Promise<void> {
  await button(page, tile).click();
  await button(page, history).click();
}

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  test(`${language}: a past transfer is found by type and period`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    const paid = customer.movements.find((each) => each.transactionRequestType === 'COUT_IPS')!;
    const around = (days: number): string =>
      new Date(Date.parse(paid.transactionDateTime) + days * DAY).toISOString().slice(0, 10);
    await logIn(page, customer, language);
    await openHistory(page, texts);
    for (const [index, type] of texts.types.entries())
      await expect(rows(page).nth(index)).toContainText(type);

    await button(page, texts.filter).click();
    await page.getByRole('radio', { name: texts.types[1] }).check();
    await page.locator('#fromDate input').fill(around(-5));
    await page.locator('#toDate input').fill(around(5));
    await button(page, texts.apply).click();
    await expect(rows(page)).toHaveCount(1);

    // The details lead back to the same tab, and its arrow to the dashboard: the filter stays
    await rows(page).click();
    for (const text of [paid.transactionRefNumber, '320.00', '0.50', '0.08'])
      await expect(page.getByText(text, { exact: true })).toBeVisible();
    await button(page, texts.back).click();
    await expect(rows(page)).toHaveCount(1);
    await button(page, texts.back).click();
    await openHistory(page, texts);
    await expect(rows(page)).toHaveCount(1);
    await page.locator('.chip').first().click();
    await expect(rows(page)).toHaveCount(3);

    // A step back takes the filter away
    await page.goBack();
    await openHistory(page, texts);
    await expect(button(page, texts.clear)).toBeHidden();
  });

  test(`${language}: what is missing in the history can be loaded`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await wallet.goWrong({ path: 'trx-req-type=COUT_SARIE', do: 'fail', walletNumber });
    await openHistory(page, texts);
    await expect(page.getByText(texts.failed)).toBeVisible();
    await expect(rows(page).filter({ hasText: texts.types[1] }).first()).toBeVisible();
    await expect(rows(page).filter({ hasText: texts.types[0] })).toHaveCount(0);
    await button(page, texts.again).click();
    await expect(rows(page).filter({ hasText: texts.types[0] }).first()).toBeVisible();
    await expect(page.getByText(texts.failed)).toBeHidden();
  });
}

test('hundreds of transfers are in view at once', async ({ page, wallet }) => {
  const types = ['COUT_QUORVIN', 'COUT_IPS', 'COUT_SARIE'];
  const movements = Array.from({ length: 900 }, (_, index): Movement => ({
    transactionRequestType: types[index % 3],
    transactionType: 'DR',
    walletTransactionStatus: 'completed',
    amount: index + 1,
    feesAmount: 0,
    vatAmount: 0,
    transactionRefNumber: String(index),
    transactionDateTime: new Date(Date.now() - index * DAY).toISOString(),
  }));
  await logIn(page, await wallet.customer('complete', { movements }), 'en');
  let answered = 0;
  page.on('requestfinished', (request) => {
    if (request.url().includes('trx-req-type')) answered = Date.now();
  });
  await openHistory(page, TEXTS.en);
  await rows(page).first().waitFor();
  expect(Date.now() - answered).toBeLessThan(1000);
  await expect(rows(page)).toHaveCount(900);
});
