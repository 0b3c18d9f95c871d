import type { Page } from '@playwright/test';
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
  typeCode,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    tile: 'مدفوعات سداد',
    pay: 'سداد',
    paid: 'تم السداد بنجاح',
    refused: 'هذه الخدمة غير متاحة حالياً',
    unknown: 'غير مؤكدة',
    tooMany: 'يمكنك سداد 3 فواتير كحد أقصى في كل مرة',
    plus: 'إضافة',
    oneTime: 'سداد لمرة واحدة',
    newBill: 'إضافة فاتورة جديدة',
    biller: 'اسم المفوتر',
    service: 'نوع الخدمة',
    account: 'رقم الحساب',
    nickname: 'الاسم المختصر للفاتورة',
    amount: 'مبلغ السداد',
    water: 'مياه الواحة',
    use: 'استهلاك المياه',
    inquire: 'استعلام',
    another: 'سداد فاتورة أخرى',
    isAdded: 'تمت إضافة الفاتورة بنجاح',
  },
  en: {
    tile: 'SADAD bills',
    pay: 'Pay',
    paid: 'Payment successful',
    refused: 'This service is currently not available',
    unknown: 'Unconfirmed',
    tooMany: 'You can pay up to 3 bills at a time',
    plus: 'Add',
    oneTime: 'One-time payment',
    newBill: 'Add new bill',
    biller: 'Biller name',
    service: 'Service type',
    account: 'Account number',
    nickname: 'Bill nickname',
    amount: 'Payment amount',
    water: 'Oasis Water',
    use: 'Water consumption',
    inquire: 'Inquire',
    another: 'Pay another bill',
    isAdded: 'Bill added successfully',
  },
};

const card = (page: Page, account: string) =>
  page.locator('.card').filter({ has: page.getByText(account, { exact: true }) });
const outcome = (page: Page) => page.locator('.outcome');

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  const field = (page: Page, name: string) => page.getByRole('textbox', { name });

  async function tick(page: Page, ...accounts: string[]): Promise<void> {
    for (const account of accounts) await card(page, account).getByRole('checkbox').click();
  }

  /** From the bills to one of the two forms, with biller and service chosen. */
  async function openForm(page: Page, name: string): Promise<void> {
    await button(page, texts.plus).click();
    await button(page, name).click();
    await page.getByRole('button', { name: texts.biller }).click();
    await page.getByRole('searchbox').fill('٠٠٥');
    await button(page, texts.water).click();
    await page.getByRole('button', { name: texts.service }).click();
    await button(page, texts.use).click();
  }

  test(`${language}: each saved bill is paid once, or the customer knows`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await button(page, texts.tile).last().click();
    await tick(page, '10024517', '5500112', '5500000', '30077120');
    await expect(page.getByRole('alert')).toContainText(texts.tooMany);
    await field(page, '').first().fill('٢٠');
    await expect(page.locator('.total')).toContainText('310.00');
    await button(page, texts.pay).dblclick();
    await typeCode(page, '9999');
    await typeCode(page, '1234');
    await expect(card(page, '10024517')).toContainText(texts.paid);
    await expect(card(page, '10024517')).toContainText('20.00');
    await expect(card(page, '5500112')).toContainText(texts.refused);
    await expect(card(page, '5500000')).toContainText(texts.unknown);
    await expectNoWayBack(page, '8,170.75');

    await button(page, texts.tile).last().click();
    await tick(page, '30077120');
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'multi-payment/bill', do: 'lose', walletNumber });
    await button(page, texts.pay).click();
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    await expectNoWayBack(page, '8,028.95');
  });

  test(`${language}: a finished order is on no screen behind or ahead`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await button(page, texts.tile).last().click();
    await openForm(page, texts.oneTime);
    await field(page, texts.account).fill('٠٠١٢٣٤');
    await button(page, texts.inquire).click();
    await expect(field(page, texts.amount)).toHaveValue('150.00');
    await field(page, texts.account).fill('٠٠١٢٣٥');
    await expect(button(page, texts.pay)).toHaveCount(0);
    await button(page, texts.inquire).click();
    await field(page, texts.amount).fill('90.5');
    await button(page, texts.pay).click();
    await button(page, texts.confirm).click();
    await typeCode(page, '1234');
    await expect(outcome(page)).toContainText(texts.paid);
    await expect(page.locator('.summary')).toContainText('90.50');
    await button(page, texts.another).click();
    await expect(page.locator('pay-bill-card').first()).toBeVisible();

    await openForm(page, texts.newBill);
    await field(page, texts.account).fill('001234');
    await field(page, texts.nickname).fill('Villa');
    await button(page, texts.plus).click();
    await button(page, texts.confirm).click();
    await expect(outcome(page)).toContainText(texts.isAdded);
    await page.goBack();
    await expect(page).toHaveURL('/sdad/pay-addnewbill');
    await page.goForward();
    await button(page, texts.newBill).click();
    const steps = ['goBack', 'goBack', 'goForward', 'goForward', 'goForward', 'goForward'] as const;
    for (const step of steps) {
      await page[step]();
      await expect(page.locator('pay-header')).toBeVisible();
      await expect(button(page, texts.confirm)).toHaveCount(0);
    }
    await page.goto('/home/home');
    await expect(balance(page)).toContainText('8,160.25');
  });
}
