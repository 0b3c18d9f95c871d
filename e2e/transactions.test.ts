import type { Page } from '@playwright/test';
import type { Movement } from '../backend/bank/ledger.ts';
import { phoneCalls, pretendPhone } from './support/phone.ts';
import { COMMON, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    all: 'عرض الكل',
    filter: 'تصفية',
    chooseType: 'نوع العملية',
    type: 'طلب تحويل',
    apply: 'تطبيق',
    invoice: 'عرض الفاتورة',
    invoiceFailed: 'تعذر فتح الفاتورة',
    gift: /هدية عيد الفطر من هند الوادي/,
    giftFrom: 'لديك هدية من',
    added: 'تمت إضافة المبلغ إلى محفظتك',
    loadFailed: 'تعذر تحميل العمليات',
  },
  en: {
    all: 'Show all',
    filter: 'Filter',
    chooseType: 'Transaction type',
    type: 'Money request',
    apply: 'Apply',
    invoice: 'View invoice',
    invoiceFailed: 'The invoice could not be opened',
    gift: /Eid Al Fitr gift from هند الوادي/,
    giftFrom: 'You have a gift from',
    added: 'The amount has been added to your wallet',
    loadFailed: 'The transactions could not be loaded',
  },
};

const DAY = 86_400_000;
const rows = (page: Page) => page.locator('orva-transaction-row');
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function openAll(page: Page, all: string): Promise<void> {
  await page.locator('orva-pay-latest-trx').getByRole('link', { name: all }).click();
  await expect(page).toHaveURL(/home\/all-trxs$/);
}

/** The day of the transaction, moved by some days, as the date field takes it. */
const dayAround = ({ transactionDateTime }: Movement, days: number): string =>
  new Date(Date.parse(transactionDateTime) + days * DAY).toISOString().slice(0, 10);

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  test(`${language}: last month's payment is found by type and period, with its invoice`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const payment = customer.movements.find(
      ({ transactionRequestType, transactionType }) =>
        transactionRequestType === 'PAYMENT_REQUEST' && transactionType === 'DR',
    )!;
    await logIn(page, customer, language);
    await openAll(page, texts.all);
    await expect(rows(page)).toHaveCount(50);

    await button(page, texts.filter).click();
    await page.getByText(texts.chooseType).click();
    await page.getByRole('dialog').getByText(texts.type, { exact: true }).click();
    await page.locator('#fromDate input').fill(dayAround(payment, -5));
    await page.locator('#toDate input').fill(dayAround(payment, 5));
    await button(page, texts.apply).click();
    await expect(button(page, texts.type).first()).toBeVisible();
    await expect(rows(page)).toHaveCount(2);
    await rows(page).filter({ hasText: '-35.00' }).click();
    await expect(page.getByText(payment.transactionRefNumber)).toBeVisible();

    // Not every browser shows documents in its tabs.
    const opening = page.evaluate(
      () =>
        new Promise<string>((opened) => {
          const open = window.open.bind(window);
          window.open = (url) => (opened(String(url)), open('about:blank'));
        }),
    );
    await button(page, texts.invoice).click();
    const address = await opening;
    const document = await page.evaluate(async (url) => (await fetch(url)).text(), address);
    expect(document).toMatch(/^%PDF-1\.4[^]*VAT: SAR 0\.15[^]*%%EOF\s*$/);

    // Back in the list the filters still hold, until they are taken off
    await button(page, texts.back).click();
    await expect(rows(page)).toHaveCount(2);
    await page.locator('.chip', { hasText: texts.type }).click();
    await expect(rows(page)).not.toHaveCount(2);
  });

  test(`${language}: a received gift shows who sent it and what it says`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await button(page, texts.gift).click();
    for (const text of [texts.giftFrom, 'هند', '75.50', 'عيدك مبارك', texts.added])
      await expect(page.getByText(text).first()).toBeVisible();

    await page.reload();
    await expect(page).toHaveURL(/home\/all-trxs$/);
  });

  test(`${language}: a page that fails comes with the next scroll`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await openAll(page, texts.all);
    await expect(rows(page)).toHaveCount(50);
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'offset=51', do: 'fail', walletNumber });

    await rows(page).last().scrollIntoViewIfNeeded();
    await expect(page.getByText(texts.loadFailed)).toBeVisible();
    await expect(rows(page)).toHaveCount(50);
    await page.mouse.move(195, 400);
    await page.mouse.wheel(0, 300);
    await expect(rows(page)).toHaveCount(100);
  });

  for (const { docName, opener, told } of [
    { docName: '../../databases/invoice\u0007.pdf', opener: {}, told: 0 },
    { docName: '../..', opener: 'fails', told: 1 },
  ])
    test(`${language}: a phone keeps ${JSON.stringify(docName)} in its own folder`, async ({
      page,
      wallet,
    }) => {
      const customer = await wallet.customer();
      await pretendPhone(page, {
        answers: { 'Filesystem.writeFile': { uri: 'file:///files/1' }, 'FileOpener.open': opener },
      });
      await page.route('**/vat-invoice?*', async (route) => {
        const response = await route.fetch();
        const json = (await response.json()) as { response: object };
        Object.assign(json.response, { docName });
        await route.fulfill({ response, json });
      });
      await logIn(page, customer, language);
      await rows(page).first().click();
      await button(page, texts.invoice).click();

      const opened = ['FileOpener.open', expect.objectContaining({ filePath: 'file:///files/1' })];
      await expect.poll(() => phoneCalls(page)).toContainEqual(opened);
      const path = told ? `${customer.movements[0].transactionRefNumber}.pdf` : 'invoice.pdf';
      const file: unknown = expect.objectContaining({ path, directory: 'EXTERNAL' });
      await expect.poll(() => phoneCalls(page)).toContainEqual(['Filesystem.writeFile', file]);
      await expect(page.getByText(texts.invoiceFailed)).toHaveCount(told);
    });
}
