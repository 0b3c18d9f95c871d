import type { Page } from '@playwright/test';
import type { Customer } from '../backend/bank/customer.ts';
import {
  balance,
  button,
  choosePersons,
  COMMON,
  expect,
  expectNoWayBack,
  LANGUAGES,
  logIn,
  readUnconfirmed,
  test,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    ask: 'طلب تحويل',
    done: 'تم إرسال طلب التحويل بنجاح',
    outgoing: 'الطلبات الصادرة',
    pending: 'معلق',
    rejected: 'مرفوض',
    cancelled: 'ملغى',
    paid: 'مدفوع',
    reject: 'رفض',
    pay: 'دفع',
    isPaid: 'تم دفع طلب التحويل بنجاح',
    reference: 'الرقم المرجعي',
    missing: 'تحديث الملف الشخصي',
  },
  en: {
    ask: 'Request money',
    done: 'Money request sent successfully',
    outgoing: 'Outgoing requests',
    pending: 'Pending',
    rejected: 'Rejected',
    cancelled: 'Cancelled',
    paid: 'Paid',
    reject: 'Reject',
    pay: 'Pay',
    isPaid: 'Request paid successfully',
    reference: 'Reference number',
    missing: 'Update your profile',
  },
};

const row = (page: Page, ...texts: string[]) =>
  texts.reduce((rows, hasText) => rows.filter({ hasText }), page.locator('orva-request-row'));

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  type Side = { page: Page; customer: Customer };

  /** A friend asks the customer for money, and the customer opens the request. */
  async function openRequest(own: Side, friend: Side, amount: string): Promise<void> {
    await logIn(friend.page, friend.customer, language);
    await button(friend.page, texts.ask).click();
    await choosePersons(friend.page, [own.customer.mobileNumber]);
    await friend.page.getByRole('textbox', { name: texts.amount }).fill(amount);
    for (let step = 0; step < 2; step++) await friend.page.locator('.foot button').click();
    await expect(friend.page.locator('.outcome')).toContainText(texts.done);
    await logIn(own.page, own.customer, language);
    await own.page.goto('/requests');
    await row(own.page, amount, texts.pending).click();
  }

  test(`${language}: a request is paid once`, async ({ browser, page, wallet }) => {
    const own = { page, customer: await wallet.customer() };
    const friend = { page: await browser.newPage(), customer: await wallet.customer() };
    await openRequest(own, friend, '250');
    await button(page, texts.pay).click();
    await button(page, texts.confirm).dblclick();
    await expect(page.locator('.outcome')).toContainText(texts.isPaid);
    await expect(page.getByText(texts.reference)).toBeVisible();
    await expectNoWayBack(page, '8,000.75');

    await friend.page.goto('/requests');
    await button(friend.page, texts.outgoing).click();
    await expect(row(friend.page, '250.00', texts.paid)).toBeVisible();
    await friend.page.goto('/home/home');
    await expect(balance(friend.page)).toContainText('8,500.75');
  });

  test(`${language}: a request is paid once when the answer is lost`, async ({
    browser,
    page,
    wallet,
  }) => {
    const own = { page, customer: await wallet.customer() };
    const friend = { page: await browser.newPage(), customer: await wallet.customer() };
    await openRequest(own, friend, '250');
    await button(page, texts.pay).click();
    const { walletNumber } = own.customer;
    await wallet.goWrong({ path: 'manage', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    await readUnconfirmed(page, language);
    await expectNoWayBack(page, '8,000.75');
  });

  test(`${language}: a request is rejected after a question, unless the bank refuses`, async ({
    browser,
    page,
    wallet,
  }) => {
    const own = { page, customer: await wallet.customer() };
    const friend = { page: await browser.newPage(), customer: await wallet.customer() };
    await openRequest(own, friend, '40');
    const question = page.getByRole('alertdialog');
    const reject = async (answer: string): Promise<void> => {
      await button(page, texts.reject).click();
      await question.getByRole('button', { name: answer }).click();
      await expect(question).toBeHidden();
    };
    await reject(texts.back);
    const { walletNumber } = own.customer;
    await wallet.goWrong({ path: 'manage', do: 'code', code: 'E200055', walletNumber });
    await reject(texts.reject);
    await expect(page.getByRole('alert')).toContainText('E200055');
    await reject(texts.reject);
    await expect(page.locator('.card')).toContainText(texts.rejected);
    await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
    await expect(button(page, texts.pay)).toHaveCount(0);
  });

  test(`${language}: a request that was cancelled meanwhile says so alone`, async ({
    browser,
    page,
    wallet,
  }) => {
    const own = { page, customer: await wallet.customer() };
    const friend = { page: await browser.newPage(), customer: await wallet.customer() };
    await openRequest(own, friend, '40');
    await friend.page.goto('/requests');
    await button(friend.page, texts.outgoing).click();
    await row(friend.page, '40.00', texts.pending).click();
    for (const { page: side } of [friend, own]) {
      await side.locator('.foot button').last().click();
      await side.getByRole('alertdialog').getByRole('button').first().click();
      await expect(side.locator('.card')).toContainText(texts.cancelled);
    }
    // At once: a message goes by itself in a while.
    expect(await page.getByRole('alert').count()).toBe(0);
  });

  test(`${language}: an incomplete profile comes before a payment`, async ({
    browser,
    page,
    wallet,
  }) => {
    const own = { page, customer: await wallet.customer('profileMissing') };
    const friend = { page: await browser.newPage(), customer: await wallet.customer() };
    await openRequest(own, friend, '40');
    await button(page, texts.pay).click();
    await expect(page).toHaveURL('/home/home');
    await expect(page.getByRole('dialog', { name: texts.missing })).toBeVisible();
  });
}

test('thirty requests come page by page, and can be narrowed down', async ({ page, wallet }) => {
  const walletNumber = '96600000001';
  const first = { firstName: 'Layan', mobileNumber: '0500000001', passcode: '1357', walletNumber };
  await logIn(page, first as Customer, 'en');
  await wallet.goWrong({ path: 'offset=13', do: 'slow', delay: 1500, walletNumber });
  await wallet.goWrong({ path: 'offset=25', do: 'fail', walletNumber });
  const failure = page.waitForResponse(/offset=25/);
  await page.goto('/requests');
  await expect(async () => {
    await page.locator('.screen-body').evaluate((body) => body.scrollBy(0, 400));
    expect(new Set(await row(page).allTextContents()).size).toBe(30);
  }).toPass();
  expect((await failure).status()).toBe(500);

  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('radio', { name: 'Rejected' }).check();
  await page.getByRole('button', { name: 'Name' }).click();
  await page.getByText('Yousef Alharbi').click();
  await page.getByRole('button', { name: 'Apply' }).dblclick();
  await expect(row(page)).toHaveCount(1);
  await page.locator('.chip', { hasText: 'Rejected' }).click();
  await expect(row(page)).toHaveCount(3);

  await row(page).first().click();
  await expect(page).toHaveURL('/requests/requests-details');
  await page.goBack();
  await expect(row(page)).toHaveCount(3);
});
