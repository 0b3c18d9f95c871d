/*
 * Tests the history of money sent abroad: transfers through Western Union with their refunds and
 * information updates, and direct transfers with their filter by period. Each language gets a new
 * customer per test, and the tests go from a list to the details, on to a request, and back again.
 * Much of the checking concerns what happens after a request: whether it can be made twice, where
 * the Back key leads, and what is shown when the answer is lost. The last test opens the screens
 * by their address alone.
 */
import type { Page } from '@playwright/test';
import { ABROAD, DIRECT, openHistory } from './support/beneficiaries.ts';
import { button, COMMON, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    all: 'حوالات ويسترن يونيون',
    refunds: 'عمليات الاسترداد',
    updates: 'عمليات تحديث البيانات',
    filter: 'تصفية الحوالات',
    anyFilter: 'تصفية',
    apply: 'تطبيق',
    clear: 'مسح الكل',
    refund: 'استرداد',
    noFees: 'دون الرسوم',
    update: 'تحديث البيانات',
    refused: 'حدث خطأ',
    underReview: 'قيد المراجعة',
  },
  en: {
    all: 'Western Union transfers',
    refunds: 'Refunds',
    updates: 'Information updates',
    filter: 'Filter transfers',
    anyFilter: 'Filter',
    apply: 'Apply',
    clear: 'Clear all',
    refund: 'Refund',
    noFees: 'not the fees',
    update: 'Update information',
    refused: 'Something went wrong',
    underReview: 'Under review',
  },
};

const HISTORY = '/international-transfers/wu-transaction';
const rows = (page: Page) => page.locator('li > .row');

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...ABROAD[language], ...TEXTS[language] };

  // Expects the screen that offers the history button, which is where the back button of a list
  // leads.
  async function openList(page: Page, list: string): Promise<void> {
    await button(page, texts.history).click();
    await button(page, list).click();
  }

  /** From a transfer's details to the button that calls its money back. */
  async function callBack(page: Page): Promise<void> {
    await button(page, texts.refund).click();
    // Both screens have a button with the same name. Waiting for the remark about the fees makes
    // sure that the second click meets the new screen and not the old one.
    await expect(page.getByText(texts.noFees)).toBeVisible();
    await button(page, texts.refund).click();
  }

  test(`${language}: money sent through Western Union is found again, and asked back`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await openHistory(page, language);
    await button(page, texts.all).click();
    await expect(rows(page)).toHaveCount(8);

    // Found by its number, however old it is; the arrow leads past the filter
    await button(page, texts.filter).click();
    await page.locator('input[name=mtcn]').fill('5187360294');
    await button(page, texts.apply).click();
    await expect(rows(page)).toHaveCount(1);
    await expect(rows(page)).toContainText('1,100.00');
    // Leaves the filtered list for the screen before the history, not for the filter form.
    await button(page, texts.back).click();

    await openList(page, texts.all);
    await rows(page).filter({ hasText: '8835526149' }).click();
    await callBack(page);
    await expect(page.locator('pay-alert')).toContainText(texts.refused);
    // After a refusal the customer stays on the refund screen, so it takes two steps back, over
    // the details, to reach the list.
    await expect(page).toHaveURL(`${HISTORY}-refund?id=8835526149`);
    await page.goBack();
    await page.goBack();

    await rows(page).filter({ hasText: '3381760254' }).click();
    await callBack(page);
    await expect(page.getByText(texts.underReview)).toBeVisible();
    await expect(page.getByText('1,250.50')).toBeVisible();
    // The refund form has left the history: one step back from the result shows the details, now
    // with the refund switched off.
    await page.goBack();
    await expect(button(page, texts.refund)).toBeDisabled();
    await button(page, texts.update).click();
    for (const name of ['firstName', 'secondName', 'thirdName', 'lastName'])
      await page.locator(`input[name=${name}]`).fill('Maria');
    // Typed in Arabic digits and expected further down as 0063, so the digits are converted and
    // the leading zeros kept, as they would not be in a number.
    await page.locator('input[name=phoneNumber]').fill('٠٠٦٣');
    // The list tells whether a lost request has arrived
    await wallet.goWrong({ path: 'update-requests', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    const told = page.getByRole('alertdialog', { name: texts.unconfirmed });
    await told.getByRole('button').click();
    // The update did arrive, though its answer was lost. The list opened from the message holds
    // this one request; opened from the history, as below, it holds two.
    await expect(rows(page)).toHaveCount(1);
    await rows(page).click();
    await expect(page.getByText('0063', { exact: true })).toBeVisible();
    await page.goBack();
    await button(page, texts.back).click();

    // Both requests were made for the same transfer, so it has to appear as under review in either
    // list.
    for (const list of [texts.refunds, texts.updates]) {
      await openList(page, list);
      await expect(rows(page)).toHaveCount(2);
      await expect(rows(page).filter({ hasText: '3381760254' })).toContainText(texts.underReview);
      await button(page, texts.back).click();
    }
  });

  test(`${language}: a refund of which nobody knows the end is not offered again`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await openHistory(page, language);
    await button(page, texts.all).click();
    await rows(page).filter({ hasText: '3381760254' }).click();
    // Set just before the refund is sent: the request gets through, but the customer is not told.
    await wallet.goWrong({ path: 'refund-requests', do: 'lose', walletNumber });
    await callBack(page);
    const told = page.getByRole('alertdialog', { name: texts.unconfirmed });
    await told.getByRole('button').click();
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(texts.refunds);
    // Instead of an invitation to try again, the customer gets the list in which the refund
    // already stands.
    await expect(rows(page)).toHaveCount(1);
    await expect(rows(page)).toContainText('3381760254');
    // Back from there come the details and then the full list, never the form that sent the
    // refund. The button stays disabled, so the money cannot be asked back twice.
    await page.goBack();
    await expect(button(page, texts.refund)).toBeDisabled();
    await page.goBack();
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(texts.all);
    await expect(rows(page)).toHaveCount(8);
  });

  test(`${language}: direct transfers stand by day, and a period stays until it is removed`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    // The expected headings come from the customer's own movements: the first ten characters of
    // the time are the day, and 2026-02-01 is written 01-02-2026. There is one entry per transfer
    // and they are compared in order, so the match relies on each transfer having a day to itself.
    const days = customer.movements
      .filter(({ transactionRequestType }) => transactionRequestType === 'COUT_EXPRESS')
      .map(({ transactionDateTime }) => transactionDateTime.slice(0, 10));
    const written = days.map((day) => day.split('-').reverse().join('-'));
    await logIn(page, customer, language);
    await openHistory(page, language, DIRECT);
    const heads = page.locator('orvex-direct-transactions h2');
    await expect(heads).toHaveText(written);

    await button(page, texts.anyFilter).click();
    // The same day at both ends: the period includes its limits, so exactly the transfers of that
    // day remain.
    await page.locator('#fromDate input').fill(days[1]);
    await page.locator('#toDate input').fill(days[1]);
    await button(page, texts.apply).click();
    await expect(heads).toHaveText([written[1]]);

    await page.locator('pay-past-transfer').click();
    await expect(page.getByText('12.00')).toBeVisible();
    // The period has to outlast a visit to the details and also leaving the history and entering
    // it anew; only the clear button removes it.
    await button(page, texts.back).click();
    await expect(heads).toHaveText([written[1]]);
    await page.goBack();
    await page.getByRole('button', { name: DIRECT }).click();
    await button(page, texts.history).click();
    await expect(heads).toHaveText([written[1]]);
    await button(page, texts.clear).click();
    await expect(heads).toHaveText(written);
  });
}

test('a reload on any screen of the history shows one that works', async ({ page, wallet }) => {
  // Nine full page loads follow the login, so the test gets three times the usual time.
  test.slow();
  await logIn(page, await wallet.customer(), 'en');
  // Each address is paired with the title it must end on. Details without an id fall back to the
  // list, and an amount that is no plain number, such as 5 Riyal, must not keep the refund screen
  // from opening.
  for (const [screen, title] of Object.entries({
    'wu-transactions?mtcn=3381760254': 'Western Union transfers',
    'wu-transaction-details': 'Western Union transfers',
    'wu-transaction-details?id=3381760254': 'Transaction details',
    'wu-transaction-refund?id=3381760254&sendingAmount=5%20Riyal': 'Refund',
    'wu-transaction-refund-details?mtcn=4410987263': 'Refund request details',
    'wu-transaction-amend?id=3381760254': 'Update beneficiary information',
    'wu-transaction-update-details?mtcn=1698340572': 'Details of the update request',
    'filter-operations': 'Filter transfers',
    'orvex-direct-transactions-filters': 'Filter transfers',
  })) {
    // Going to an address loads the app afresh, as a reload does: nothing from the screen before
    // is left, and each one has to manage with what its address says.
    await page.goto(`/international-transfers/${screen}`);
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(title);
  }
});
