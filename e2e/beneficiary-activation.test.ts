import { row } from './support/beneficiaries.ts';
import { COMMON, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    tile: 'تحويل محلي',
    activate: 'تفعيل المستفيد',
    call: 'طلب اتصال',
    phone: 'الاتصال بالهاتف المصرفي',
    transfer: 'إجراء تحويل',
  },
  en: {
    tile: 'Local transfer',
    activate: 'Activate beneficiary',
    call: 'Request a call',
    phone: 'Call phone banking',
    transfer: 'Make a transfer',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  test(`${language}: a beneficiary can be paid after the bank's call`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    const button = (name: string) => page.getByRole('button', { name });
    const hind = row(page, 'هند الوادي');
    await logIn(page, customer, language);
    await button(texts.tile).click();
    await hind.getByRole('radio').click();
    await button(texts.activate).last().click();

    // The screen for the customer's own call shows both numbers of the bank
    await button(texts.phone).click();
    await expect(page.locator('a[href^="tel:"]')).toHaveCount(2);
    await page.goBack();

    // A refusal starts no clock
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'activation/mark', do: 'fail', walletNumber });
    await button(texts.call).click();
    await expect(button(texts.call)).toBeVisible();
    await expect(page.getByRole('timer')).toBeHidden();

    await button(texts.call).click();
    await expect(page.getByRole('timer')).toContainText(/0[45]:\d\d/);
    await expect(button(texts.call)).toBeHidden();

    // The way back to the list holds after a step back to the choice, and no step leads to the call again
    await page.goBack();
    await button(texts.call).click();
    await button(texts.transfer).click();
    await expect(page).toHaveURL(/local-transfer$/);
    await page.goBack();
    await expect(page).toHaveURL(/beneficiary-activation-options$/);
    await expect(button(texts.call)).toBeVisible();
    await page.goBack();
    await expect(hind).toBeVisible();

    await expect(async () => {
      await page.reload();
      await hind.getByRole('radio').click();
      await expect(button(texts.next)).toBeVisible({ timeout: 500 });
    }).toPass({ timeout: 20_000 });
  });
}
