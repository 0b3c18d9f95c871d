import type { Page } from '@playwright/test';
import { row } from './support/beneficiaries.ts';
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
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    tile: 'تحويل محلي',
    purpose: 'الغرض من التحويل',
    rent: 'إيجار',
    notes: 'ملاحظات',
    transfer: 'تحويل',
    done: 'تم التحويل المحلي بنجاح',
    again: 'تحويل جديد',
    add: 'إضافة مستفيد جديد',
    bank: 'بنك المستفيد',
    iban: 'رقم آيبان المستفيد',
    name: 'الاسم الكامل للمستفيد',
    nickname: 'الاسم المختصر للمستفيد',
    addButton: 'إضافة',
    exists: 'سبقت إضافة هذا الحساب',
    edit: 'تعديل الاسم المختصر للمستفيد',
    editButton: 'تعديل',
    remove: 'حذف المستفيد',
    removeButton: 'حذف',
    cancel: 'إلغاء',
    fees: 'الرسوم',
  },
  en: {
    tile: 'Local transfer',
    purpose: 'Transfer purpose',
    rent: 'Rent',
    notes: 'Notes',
    transfer: 'Transfer',
    done: 'Local transfer completed successfully',
    again: 'New transfer',
    add: 'Add new beneficiary',
    bank: 'Beneficiary bank',
    iban: 'Beneficiary IBAN',
    name: 'Beneficiary full name',
    nickname: 'Beneficiary nickname',
    addButton: 'Add',
    exists: 'This account has already been added',
    edit: 'Edit beneficiary nickname',
    editButton: 'Edit',
    remove: 'Delete beneficiary',
    removeButton: 'Delete',
    cancel: 'Cancel',
    fees: 'Fees',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  const amount = (page: Page) => page.getByRole('textbox', { name: texts.amount });

  /** From the list to the confirmation. */
  async function order(page: Page, name: string, riyals: string): Promise<void> {
    await row(page, name).getByRole('radio').click();
    await button(page, texts.next).click();
    await amount(page).fill(riyals);
    await page.getByRole('button', { name: texts.purpose }).click();
    await button(page, texts.rent).click();
    await button(page, texts.transfer).click();
  }

  test(`${language}: what is confirmed is what was quoted, and it leaves the wallet once`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await button(page, texts.tile).click();
    await order(page, 'Yousef Alharbi', '250');
    await expect(page.locator('.total')).toContainText('255.18');

    await button(page, texts.back).click();
    await expect(amount(page)).toHaveValue('250');
    await amount(page).fill('900');
    await wallet.goWrong({ path: 'fees/sarie', do: 'fail', walletNumber });
    await button(page, texts.transfer).click();
    await page.locator('pay-alert').getByRole('button').first().click();
    await page.goForward();
    await expect(page.locator('.total')).toContainText('255.18');
    await button(page, texts.send).dblclick();
    await typeCode(page, '1234');
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expect(page.locator('.amount-main')).toContainText('250.00');

    await button(page, texts.again).click();
    await expect(page).toHaveURL('/local-transfer');
    await order(page, 'ريم الساير', '100');
    await wallet.goWrong({ path: 'sarie/transfer/confirm', do: 'lose', walletNumber });
    await button(page, texts.send).click();
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    const latest = page.locator('orva-transaction-row');
    await expect(latest.nth(0)).toContainText('100.00');
    await expect(latest.nth(1)).toContainText('250.00');
    await latest.nth(1).click();
    await expect(page.locator('dl > div', { hasText: texts.fees })).toContainText('4.50');
    await page.goBack();
    await expectNoWayBack(page, '7,891.43');
  });

  test(`${language}: an account is added, named anew and removed`, async ({ page, wallet }) => {
    await logIn(page, await wallet.customer(), language);
    await button(page, texts.tile).click();
    const field = (name: string) => page.getByRole('textbox', { name });

    const open = async (): Promise<void> => {
      await button(page, texts.add).click();
      await page.getByRole('button', { name: texts.bank }).click();
      const banks = page.getByRole('dialog').getByRole('button');
      await banks.filter({ hasText: /نجد|Najd/ }).click();
      await field(texts.name).fill('Sara Alqahtani');
      await field(texts.nickname).fill('Sara');
    };
    const fill = async (iban: string): Promise<void> => {
      await field(texts.iban).fill(iban);
      await button(page, texts.addButton).click();
    };
    await open();
    await fill('SA44 2000 0001 2345 6789 1234');
    await expect(page.locator('pay-alert')).toContainText(texts.exists);
    await fill('SA44 4500 0001 2345 6789 1234');
    await expect(page.locator('pay-alert')).toContainText(texts.refused);
    await fill('SA٤٤ ٢٠٠٠ 0001 2345 6789 7777');
    await button(page, texts.confirm).click();
    await expect(page).toHaveURL('/local-transfer/local-transfer-results');
    await page.goBack();
    await expect(page).toHaveURL('/home/home');

    const sara = row(page, 'SA4420000001234567897777');
    const manage = async (action: string): Promise<void> => {
      await sara.getByRole('button').click();
      await button(page, action).click();
    };
    await button(page, texts.tile).click();
    await manage(texts.edit);
    await expect(button(page, texts.editButton)).toBeDisabled();
    await field(texts.nickname).fill('My aunt!');
    await button(page, texts.editButton).click();
    await expect(sara).toContainText('My aunt!');

    const question = page.getByRole('alertdialog').filter({ hasText: 'Sara Alqahtani' });
    await manage(texts.remove);
    await question.getByRole('button', { name: texts.cancel }).click();
    await expect(sara).toBeVisible();
    await manage(texts.remove);
    await question.getByRole('button', { name: texts.removeButton }).click();
    await expect(sara).toHaveCount(0);
    await open();
    await fill('SA4420000001234567897777');
    await expect(page).toHaveURL('/local-transfer/local-transfer-confirm');
  });
}
