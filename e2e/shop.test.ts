import type { Page } from '@playwright/test';
import {
  button,
  choosePersons,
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
    shop: 'المتجر',
    games: 'الترفيه',
    search: 'الواحة',
    merchant: 'كتب الواحة',
    order: 'الترتيب حسب',
    cheapest: 'السعر: من الأدنى إلى الأعلى',
    kids: 'كتب الأطفال بقيمة 50 ريالاً',
    library: 'مكتبة كاملة لمدرسة',
    buy: 'اشترِ الآن',
    done: 'تمت عملية الشراء بنجاح',
    back: 'العودة إلى المتجر',
    purchases: 'المشتريات السابقة',
    copied: 'تم النسخ',
    tooLittle: 'الرصيد غير كاف',
    voucher: 'شراء قسيمة رقمية من المتجر',
    send: 'تحويل إلى محفظة',
  },
  en: {
    shop: 'Shop',
    games: 'Entertainment',
    search: 'oasis',
    merchant: 'Oasis Books',
    order: 'Sort by',
    cheapest: 'Price: low to high',
    kids: "Children's books, 50 SAR",
    library: 'A whole library for a school',
    buy: 'Buy now',
    done: 'Purchase completed successfully',
    back: 'Back to the shop',
    purchases: 'Previous purchases',
    copied: 'Copied',
    tooLittle: 'Insufficient balance',
    voucher: 'Digital voucher from the shop',
    send: 'Send money',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  /** From any screen with the bottom navigation to the details of a voucher. */
  async function openProduct(page: Page, name: string): Promise<void> {
    await page.getByRole('link', { name: texts.shop }).click();
    await button(page, texts.merchant).click();
    await page.getByRole('button', { name }).click();
    await expect(page).toHaveURL('/store/store-product-details');
  }

  test(`${language}: a voucher is found, bought, copied and found again`, async ({
    context,
    page,
    wallet,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await page.getByRole('link', { name: texts.shop }).click();
    await expect(button(page, texts.merchant)).toBeVisible();
    await page.getByRole('radio', { name: texts.games }).click();
    await expect(button(page, texts.merchant)).toBeHidden();
    await page.getByRole('searchbox').fill(texts.search);
    await expect(page.locator('.tiles button')).toHaveCount(1);
    await button(page, texts.merchant).click();

    await button(page, texts.order).click();
    await button(page, texts.cheapest).click();
    await expect(page.locator('.tiles .amount')).toHaveText([
      '50.00',
      '50.00',
      '100.00',
      '8,300.00',
    ]);
    await page.getByRole('button', { name: texts.kids }).click();

    const opened = context.waitForEvent('page');
    await page.getByRole('link', { name: 'shop.example' }).click();
    await (await opened).close();
    await button(page, texts.buy).click();
    await button(page, texts.confirm).click();
    await typeCodeTwice(page);
    await expect(page.locator('.outcome')).toContainText(texts.done);
    const code = await page.locator('.summary bdi').first().innerText();
    await button(page, texts.back).click();
    await page.getByRole('button', { name: texts.purchases }).click();

    const bought = page.locator('.card').first();
    await expect(bought).toContainText(code);
    await bought.locator('qo-copy-button button').click();
    await expect(bought.getByRole('status')).toHaveText(texts.copied);
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(code);
    await bought.getByRole('button', { name: texts.buy }).click();
    await expect(page).toHaveURL('/store/store-product-details');
    await page.locator('.header-start button').click();
    await expect(page).toHaveURL('/store/purchase-history');
  });

  test(`${language}: what is paid for is paid once, and only with enough money`, async ({
    browser,
    page,
    wallet,
  }) => {
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    await logIn(page, customer, language);
    await openProduct(page, texts.library);
    await button(page, texts.buy).click();
    await button(page, texts.confirm).click();
    await expect(page.getByRole('alert')).toContainText(texts.tooLittle);

    const other = await browser.newPage();
    await logIn(other, friend, language);
    await button(other, texts.send).click();
    await choosePersons(other, [customer.mobileNumber]);
    await other.getByRole('textbox').first().fill('100');
    await other.locator('.foot button').click();
    await other.locator('.foot button').click();
    await typeCode(other, '1234');
    await expect(other.locator('.outcome')).toBeVisible();

    // The confirmation has stayed open meanwhile.
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'purchase/confirm', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    await page.getByRole('button', { name: texts.voucher }).first().click();
    await expect(page.getByText('8,300.00')).toBeVisible();
    await page.goBack();
    await expectNoWayBack(page, '50.75');

    await page.getByRole('link', { name: texts.shop }).click();
    await page.getByRole('button', { name: texts.purchases }).click();
    await expect(page.locator('.card')).toHaveCount(1);
  });
}
