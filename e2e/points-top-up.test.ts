import type { Page } from '@playwright/test';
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
  typeCodeTwice,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    way: 'نقاط بلوفو',
    specific: 'مبلغ محدد',
    redeem: 'استبدال النقاط',
    tooMuch: 'الرصيد غير كافٍ',
    done: 'تمت إضافة الرصيد إلى محفظتك بنجاح',
    noAccount: 'ليس لديك حساب في برنامج بلوفو',
  },
  en: {
    way: 'Pluvo points',
    specific: 'Specific amount',
    redeem: 'Redeem points',
    tooMuch: 'Insufficient balance',
    done: 'Balance added to your wallet successfully',
    noAccount: 'You do not have an account in the Pluvo program',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  async function openPoints(page: Page): Promise<void> {
    await page.locator('orva-balance .add').click();
    await page.locator('orva-add-balance-sheet').getByText(texts.way).click();
    await expect(page).toHaveURL('/bevola/bevola');
  }

  test(`${language}: points become balance once`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await openPoints(page);
    const amount = page.getByRole('textbox', { name: texts.amount });
    await expect(amount).toHaveValue('125');
    await button(page, texts.specific).click();
    await expect(button(page, texts.redeem)).toBeDisabled();
    await amount.fill('126');
    await button(page, texts.redeem).click();
    await expect(page.getByRole('alert')).toContainText(texts.tooMuch);
    await amount.fill('٨');
    await button(page, texts.redeem).click();
    await expect(page.locator('pay-rows')).toContainText('800');
    await button(page, texts.confirm).dblclick();
    await typeCodeTwice(page);
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expect(page.locator('pay-receipt')).toContainText('8.00');
    await expectNoWayBack(page, '8,258.75');

    await openPoints(page);
    await expect(amount).toHaveValue('117');
    await button(page, texts.redeem).click();
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'redeem-points/confirm', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    await expectNoWayBack(page, '8,375.75');
  });

  test(`${language}: only who has no points account reads so`, async ({ page, wallet }) => {
    const customer = await wallet.customer('complete', { hasPoints: false });
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await wallet.goWrong({ path: 'bevola-topup/get-points', do: 'fail', walletNumber });
    await openPoints(page);
    await expect(page.getByRole('alert')).toBeVisible();
    await expect(page.locator('.notice')).toHaveCount(0);
    await page.goBack();
    await openPoints(page);
    await expect(page.locator('.notice')).toContainText(texts.noAccount);
    await expect(button(page, texts.redeem)).toHaveCount(0);
  });
}
