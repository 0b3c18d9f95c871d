import type { Page } from '@playwright/test';
import type { Customer } from '../backend/bank/customer.ts';
import { choosePersons, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    ask: 'طلب تحويل',
    amount: 'المبلغ',
    done: 'تم إرسال طلب التحويل بنجاح',
    outgoing: 'الطلبات الصادرة',
    pending: 'معلق',
    rejected: 'مرفوض',
    paid: 'مدفوع',
    reject: 'رفض',
    back: 'رجوع',
    pay: 'دفع',
    confirm: 'تأكيد',
    isPaid: 'تم دفع طلب التحويل بنجاح',
    reference: 'الرقم المرجعي',
    unconfirmed: 'تعذر التأكد من نتيجة العملية',
    missing: 'تحديث الملف الشخصي',
  },
  en: {
    ask: 'Request money',
    amount: 'Amount',
    done: 'Money request sent successfully',
    outgoing: 'Outgoing requests',
    pending: 'Pending',
    rejected: 'Rejected',
    paid: 'Paid',
    reject: 'Reject',
    back: 'Back',
    pay: 'Pay',
    confirm: 'Confirm',
    isPaid: 'Request paid successfully',
    reference: 'Reference number',
    unconfirmed: 'We could not confirm the result',
    missing: 'Update your profile',
  },
};

const row = (page: Page, ...texts: string[]) =>
  texts.reduce((rows, hasText) => rows.filter({ hasText }), page.locator('orva-request-row'));
const balance = (page: Page) => page.locator('orva-balance .amount-main');

for (const language of LANGUAGES) {
  const texts = TEXTS[language];
  const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

  async function ask(page: Page, { mobileNumber }: Customer, amounts: string[]): Promise<void> {
    for (const amount of amounts) {
      await page.goto('/home/home');
      await button(page, texts.ask).click();
      await choosePersons(page, [mobileNumber]);
      await page.getByRole('textbox', { name: texts.amount }).fill(amount);
      await page.locator('.foot button').click();
      await page.locator('.foot button').click();
      await expect(page.locator('.outcome')).toContainText(texts.done);
    }
  }

  /** What has been paid is offered by no step in the history, and has left the wallet once. */
  async function expectNoWayBack(page: Page, left: string): Promise<void> {
    for (const step of ['goBack', 'goBack', 'goForward', 'goForward'] as const) {
      await page[step]();
      await expect(page).toHaveURL('/home/home');
      await expect(balance(page)).toContainText(left);
    }
  }

  async function openRequest(page: Page, amount: string): Promise<void> {
    await page.goto('/requests');
    await row(page, amount, texts.pending).click();
  }

  test(`${language}: what somebody asks for is rejected, or paid once`, async ({
    browser,
    page,
    wallet,
  }) => {
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    const { walletNumber } = customer;
    const other = await browser.newPage();
    await logIn(other, friend, language);
    await ask(other, customer, ['40', '250']);
    await logIn(page, customer, language);

    await openRequest(page, '40.00');
    const question = page.getByRole('alertdialog');
    await button(page, texts.reject).click();
    await button(page, texts.back).last().click();
    await expect(question).toBeHidden();
    await wallet.goWrong({ path: 'manage', do: 'code', code: 'E200055', walletNumber });
    await button(page, texts.reject).click();
    await question.getByRole('button', { name: texts.reject }).click();
    await expect(page.getByRole('alert')).toContainText('E200055');
    await button(page, texts.reject).click();
    await question.getByRole('button', { name: texts.reject }).click();
    await expect(page.locator('.card')).toContainText(texts.rejected);
    await expect(button(page, texts.pay)).toHaveCount(0);

    await openRequest(page, '250.00');
    await button(page, texts.pay).click();
    await button(page, texts.confirm).dblclick();
    await expect(page.locator('.outcome')).toContainText(texts.isPaid);
    await expect(page.getByText(texts.reference)).toBeVisible();
    await expectNoWayBack(page, '8,000.75');

    await other.goto('/requests');
    await button(other, texts.outgoing).click();
    await expect(row(other, '40.00', texts.rejected)).toBeVisible();
    await expect(row(other, '250.00', texts.paid)).toBeVisible();
    await other.goto('/home/home');
    await expect(balance(other)).toContainText('8,500.75');
  });

  test(`${language}: a payment whose answer is lost is made once`, async ({
    browser,
    page,
    wallet,
  }) => {
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    const { walletNumber } = customer;
    const other = await browser.newPage();
    await logIn(other, friend, language);
    await ask(other, customer, ['15.5']);
    await logIn(page, customer, language);
    await openRequest(page, '15.50');
    await button(page, texts.pay).click();
    await wallet.goWrong({ path: 'manage', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    const told = page.getByRole('alertdialog', { name: texts.unconfirmed });
    await told.getByRole('button').click();
    await expect(page).toHaveURL('/home/all-trxs');
    await expectNoWayBack(page, '8,235.25');
  });

  test(`${language}: who has not completed the profile learns of it before paying`, async ({
    browser,
    page,
    wallet,
  }) => {
    const [customer, friend] = [await wallet.customer('profileMissing'), await wallet.customer()];
    const other = await browser.newPage();
    await logIn(other, friend, language);
    await ask(other, customer, ['40']);
    await logIn(page, customer, language);
    await openRequest(page, '40.00');
    await button(page, texts.pay).click();
    await expect(page).toHaveURL('/home/home');
    await expect(page.getByRole('dialog', { name: texts.missing })).toBeVisible();
  });
}

test('thirty requests come page by page, and can be narrowed down', async ({ page, wallet }) => {
  const walletNumber = '9660000001';
  const first = { firstName: 'Layan', mobileNumber: '0500000001', passcode: '1357', walletNumber };
  await logIn(page, first as Customer, 'en');
  await wallet.goWrong({ path: 'offset=13', do: 'slow', delay: 1500, walletNumber });
  await wallet.goWrong({ path: 'offset=25', do: 'fail', walletNumber });
  await page.goto('/requests');
  await expect(async () => {
    await page.locator('.screen-body').evaluate((body) => body.scrollBy(0, 400));
    expect(new Set(await row(page).allTextContents()).size).toBe(30);
  }).toPass();

  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('radio', { name: 'Rejected' }).check();
  await page.getByRole('button', { name: 'Name' }).click();
  await page.getByText('Yousef Alharbi').click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(row(page)).toHaveCount(1);
  await page.locator('.chip', { hasText: 'Rejected' }).click();
  await expect(row(page)).toHaveCount(3);

  await row(page).first().click();
  await expect(page).toHaveURL('/requests/requests-details');
  await page.goBack();
  await expect(row(page)).toHaveCount(3);
});
