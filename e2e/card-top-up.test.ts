import type { Page } from '@playwright/test';
import type { Switch } from '../backend/bank/switches.ts';
import { pretendAndroidFrames } from './support/phone.ts';
import {
  balance,
  button,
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
    addCard: 'إضافة بطاقة أخرى',
    card: 'نوع البطاقة',
    visa: 'فيزا',
    fees: 'احتساب الرسوم',
    number: 'رقم البطاقة',
    cvv: 'رمز الأمان',
    store: 'حفظ بيانات البطاقة؟',
    pay: 'ادفع',
    stay: 'ادفع وابق هنا',
    review: 'ادفع، قيد المراجعة',
    decline: 'ارفض',
    done: 'تمت إضافة الرصيد إلى محفظتك بنجاح',
    failed: 'لم تكتمل عملية الدفع بالبطاقة. يرجى المحاولة مرة أخرى أو استخدام بطاقة أخرى',
    remove: 'حذف البطاقة',
    cancel: 'إلغاء',
    wrong: 'حدث خطأ ما',
  },
  en: {
    addCard: 'Add another card',
    card: 'Card type',
    visa: 'Visa',
    fees: 'Calculate fees',
    number: 'Card number',
    cvv: 'Security code',
    store: 'Save card details?',
    pay: 'Pay',
    stay: 'Pay and stay here',
    review: 'Pay, under review',
    decline: 'Decline',
    done: 'Balance added to your wallet successfully',
    failed: 'The card payment was not completed. Please try again or use another card',
    remove: 'Delete card',
    cancel: 'Cancel',
    wrong: 'Something went wrong',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  const cardForm = (page: Page) => page.frameLocator('#hyperpay_iframe');
  const secondGateway = (page: Page) => page.frameLocator('.embedded-browser iframe');

  const openCheckOuts = (page: Page): Promise<number> =>
    page.evaluate(() => (JSON.parse(localStorage.getItem('requestId') ?? '[]') as object[]).length);

  async function openCards(page: Page): Promise<void> {
    await page.locator('orva-balance .add').click();
    await page.locator('orva-add-balance-sheet .row-text').first().click();
  }

  async function quote(page: Page, amount: string): Promise<void> {
    await page.getByRole('textbox', { name: texts.amount }).fill(amount);
    await button(page, texts.fees).dblclick();
    await expect(page).toHaveURL('/add-balance/hyper-pay-confirm');
  }

  async function quoteNewCard(page: Page, amount: string): Promise<void> {
    await openCards(page);
    await page.getByText(texts.addCard).click();
    await page.locator('pay-input-list').click();
    await button(page, texts.visa).click();
    await quote(page, amount);
  }

  async function payByCard(page: Page, number: string): Promise<void> {
    await button(page, texts.confirm).dblclick();
    await cardForm(page).getByLabel(texts.number).fill(number);
    await cardForm(page).getByLabel(texts.cvv).fill('123');
  }

  test(`${language}: a card fills the wallet, and pays again once it is stored`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await quoteNewCard(page, '١٠٠');
    await expect(page.locator('.total')).toContainText('103.45');
    await payByCard(page, '4111111111111111');
    await cardForm(page).getByLabel(texts.store).check();
    await cardForm(page).getByText(texts.pay, { exact: true }).click();
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expectNoWayBack(page, '8,350.75');

    await openCards(page);
    const stored = page.getByRole('radio', { name: '1111' });
    await stored.check();
    await button(page, `${texts.remove} 0937`).click();
    await button(page, texts.cancel).click();
    await expect(stored).toBeChecked();
    await quote(page, '50');
    await button(page, texts.confirm).click();
    await cardForm(page).getByLabel(texts.cvv).fill('123');
    await expect(cardForm(page).getByLabel(texts.number)).toHaveCount(0);
    await cardForm(page).getByText(texts.pay, { exact: true }).click();
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expectNoWayBack(page, '8,400.75');
  });

  test(`${language}: the card form pays on an Android phone too`, async ({ page, wallet }) => {
    await pretendAndroidFrames(page);
    await logIn(page, await wallet.customer(), language);
    await quoteNewCard(page, '100');
    await payByCard(page, '4111111111111111');
    await cardForm(page).getByText(texts.pay, { exact: true }).click();
    await expect(page.locator('.outcome')).toContainText(texts.done);
  });

  test(`${language}: whoever does not know the outcome is never charged twice`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await quoteNewCard(page, '100');
    await payByCard(page, '4111111111111110');
    await cardForm(page).getByText(texts.pay, { exact: true }).click();
    await expect(page.locator('.outcome')).toContainText(texts.failed);
    await expectNoWayBack(page, '8,250.75');

    await quoteNewCard(page, '100');
    await payByCard(page, '4111111111111111');
    await wallet.goWrong({ path: '/status', do: 'lose', walletNumber });
    await cardForm(page).getByText(texts.pay, { exact: true }).click();
    const asked = page.waitForResponse('**/credit-topup/*/status');
    await readUnconfirmed(page, language);
    await asked;
    await page.goBack();
    await expect(balance(page)).toContainText('8,350.75');
    await expect.poll(() => page.evaluate(() => localStorage.getItem('requestId'))).toBeNull();
  });

  test(`${language}: a card form that can't be loaded says so, and leads back`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await quoteNewCard(page, '100');
    for (const { part, back } of [
      { part: 'hyperpay.html', back: '.notice button' },
      { part: 'paymentWidgets.js*', back: 'pay-header button' },
    ]) {
      await page.route(`**/${part}`, (route) => route.abort());
      await button(page, texts.confirm).click();
      await expect(page.getByRole('alert')).toContainText(texts.wrong);
      await page.unroute(`**/${part}`);
      await page.locator(back).first().click();
      await expect(page).toHaveURL('/add-balance/hyper-pay-confirm');
    }
    await payByCard(page, '4111111111111111');
  });

  test(`${language}: a card that is still being charged is charged once`, async ({
    page,
    request,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const hang = { path: 'gateway/', do: 'hang', walletNumber: customer.walletNumber } as const;
    const entry = () => page.evaluate(() => localStorage.getItem('requestId'));
    await logIn(page, customer, language);

    await quoteNewCard(page, '100');
    await payByCard(page, '4111111111111111');
    await wallet.goWrong(hang);
    const charge = page.waitForRequest('**/payment');
    await cardForm(page).getByText(texts.pay, { exact: true }).click();
    const form = (await charge).postData()!;
    await page.goBack();
    await button(page, texts.confirm).click();
    await readUnconfirmed(page, language);
    const asked = page.waitForResponse('**/credit-topup/*/status');
    await page.goBack();
    await asked;
    await expect(balance(page)).toContainText('8,250.75');
    expect(await entry()).not.toBeNull();

    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    await request.post((await charge).url(), { data: form, headers });
    await page.reload();
    await expect(balance(page)).toContainText('8,350.75');
    await expect.poll(entry).toBeNull();

    await quoteNewCard(page, '10.99');
    await button(page, texts.confirm).click();
    await wallet.goWrong(hang);
    const secondCharge = page.waitForRequest('**/clickpay/paid*');
    await secondGateway(page).getByText(texts.stay, { exact: true }).click();
    const paid = (await secondCharge).url();
    await page.locator('.embedded-browser > button').click();
    await readUnconfirmed(page, language);
    await request.get(paid);
    await page.goBack();
    await expect(balance(page)).toContainText('8,361.74');
  });

  test(`${language}: what the bank can't say about a payment is asked again, without a word`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    for (const [index, answer] of [
      { do: 'code', code: 'E430210' },
      { do: 'code', code: 'I000000', type: 'WARNING' },
      { do: 'fail', status: 404 },
    ].entries()) {
      await quoteNewCard(page, '100');
      await payByCard(page, '4111111111111111');
      // The result asks in vain, and so does the dashboard on the way to the transactions. Its next visit learns the end.
      const lost = { path: '/status', times: 2, walletNumber, ...answer } as Switch;
      await wallet.goWrong(lost);
      await cardForm(page).getByText(texts.pay, { exact: true }).click();
      const asked = page.waitForResponse('**/credit-topup/*/status');
      await readUnconfirmed(page, language);
      await asked;
      await expect(page.getByRole('alert')).toHaveCount(0);
      expect(await openCheckOuts(page)).toBe(1);
      await page.goBack();
      await expect.poll(() => openCheckOuts(page)).toBe(0);
      await expect(balance(page)).toContainText(`8,${350 + index * 100}.75`);
    }
  });

  test(`${language}: a payment under way in another tab, or paid since, is not made again`, async ({
    context,
    page,
    request,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    const other = await context.newPage();
    for (const tab of [other, page]) {
      await logIn(tab, customer, language);
      await quoteNewCard(tab, '100');
    }
    // This tab has a check-out of its own, which nobody has paid.
    await button(other, texts.confirm).click();
    await expect(cardForm(other).getByLabel(texts.number)).toBeVisible();
    await other.goBack();
    await payByCard(page, '4111111111111111');
    await wallet.goWrong({ path: 'gateway/', do: 'hang', walletNumber });
    const charge = page.waitForRequest('**/payment');
    await cardForm(page).getByText(texts.pay, { exact: true }).click();
    const paid = await charge;

    await button(other, texts.confirm).click();
    await readUnconfirmed(other, language);
    await other.goBack();
    await quoteNewCard(other, '100');
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    await request.post(paid.url(), { data: paid.postData()!, headers });
    await button(other, texts.confirm).click();
    await expect(other.locator('.outcome')).toContainText(texts.done);
    await expectNoWayBack(other, '8,350.75');
  });

  test(`${language}: the second gateway shows its page from another origin, and the bank tells its end`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await page.route('https://gateway.example/**', async (route) => {
      const { pathname, search } = new URL(route.request().url());
      await route.fulfill({ response: await page.request.get(pathname + search) });
    });
    await page.route('**/credit-topup/check-out', async (route) => {
      const response = await route.fetch();
      const body = await response.text();
      await route.fulfill({
        response,
        body: body.replace('/gateway', 'https://gateway.example$&'),
      });
    });
    for (const { way, told } of [
      { way: texts.decline, told: page.getByRole('alert') },
      { way: texts.pay, told: page.locator('.outcome').getByText(texts.done) },
    ]) {
      await quoteNewCard(page, '10.99');
      await button(page, texts.confirm).click();
      await secondGateway(page).getByText(way, { exact: true }).click();
      await expect(secondGateway(page).getByText('✓')).toBeVisible();
      await page.locator('.embedded-browser > button').click();
      await expect(told).toBeVisible();
      await page.goto('/home/home');
    }
    await expect(balance(page)).toContainText('8,261.74');
  });

  test(`${language}: the second gateway pays, declines, or is closed after paying`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await quoteNewCard(page, '10.99');
    await button(page, texts.confirm).focus();
    await page.keyboard.down('Enter');
    await expect(secondGateway(page).getByText(texts.decline)).toBeVisible();
    // A key that is held down presses again, and must not close the page.
    await page.keyboard.down('Enter');
    await page.keyboard.up('Enter');
    await expect(page.locator('.embedded-browser')).toBeVisible();
    await page.goBack();
    await expect(page.locator('.embedded-browser')).toHaveCount(0);
    await expect(page).toHaveURL('/add-balance/hyper-pay-confirm');
    await button(page, texts.confirm).click();
    await secondGateway(page).getByText(texts.decline, { exact: true }).click();
    await expect(page.getByRole('alert')).toBeVisible();
    await button(page, texts.confirm).click();
    await secondGateway(page).getByText(texts.stay, { exact: true }).click();
    await expect(secondGateway(page).getByText('✓')).toBeVisible();
    await page.locator('.embedded-browser > button').click();
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expectNoWayBack(page, '8,261.74');

    await quoteNewCard(page, '10.99');
    await button(page, texts.confirm).click();
    await secondGateway(page).getByText(texts.review, { exact: true }).click();
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expectNoWayBack(page, '8,272.73');
  });
}
