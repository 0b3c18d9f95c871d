import type { Page } from '@playwright/test';
import { pretendPhone } from './support/phone.ts';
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
    way: 'Apple Pay',
    mada: 'مدى',
    visa: 'فيزا',
    fees: 'احتساب الرسوم',
    pay: 'الدفع عبر Apple Pay',
    done: 'تمت إضافة الرصيد إلى محفظتك بنجاح',
  },
  en: {
    way: 'Apple Pay',
    mada: 'mada',
    visa: 'Visa',
    fees: 'Calculate fees',
    pay: 'Pay with Apple Pay',
    done: 'Balance added to your wallet successfully',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  async function quote(page: Page, brand: string, amount: string): Promise<void> {
    const fees = button(page, texts.fees);
    await page.locator('pay-input-list').click();
    await button(page, brand).click();
    await page.getByRole('textbox', { name: texts.amount }).fill('1,000');
    await expect(fees).toBeDisabled();
    await page.getByRole('textbox', { name: texts.amount }).fill(amount);
    await fees.dblclick();
    await expect(page).toHaveURL('/add-balance/apple-pay-confirm');
  }

  test(`${language}: Apple Pay fills the wallet once the customer agrees`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await page.goto('/add-balance/apple-pay-add');
    await quote(page, texts.visa, '١٠٠');
    await expect(page.locator('.total')).toContainText('103.45');
    page.once('dialog', (sheet) => sheet.dismiss());
    await button(page, texts.pay).click();
    await expect(page.getByRole('alert')).toHaveCount(0);
    page.once('dialog', (sheet) => sheet.accept());
    await button(page, texts.pay).click();
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expect(page.locator('pay-receipt')).toContainText('103.45');
    await expectNoWayBack(page, '8,350.75');
  });

  test(`${language}: on an iPhone nothing is paid without the customer, and nothing twice`, async ({
    page,
    wallet,
  }) => {
    await pretendPhone(page, { platform: 'ios' });
    await page.addInitScript(() => {
      const answers = [
        () => Promise.reject('No card in the wallet'),
        () => Promise.resolve('{"paymentData":{}}'),
      ];
      const paymentSheet = { check: () => Promise.resolve(), pay: () => answers.shift()!() };
      Object.assign(window, { paymentSheet });
    });
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await page.locator('orva-balance .add').click();
    await page.locator('orva-add-balance-sheet').getByText(texts.way).click();
    await quote(page, texts.mada, '20.99');
    await expect(page.locator('.total')).toContainText('20.99');
    await button(page, texts.pay).click();
    await page.locator('pay-alert').getByRole('button').click();

    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'applepay-topup/check-out', do: 'lose', walletNumber });
    await button(page, texts.pay).click();
    await readUnconfirmed(page, language);
    await page.goBack();
    await expect(page).toHaveURL('/home/home');
    await expect(balance(page)).toContainText('8,271.74');
  });
}
