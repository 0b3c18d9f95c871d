import type { Locator, Page } from '@playwright/test';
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
  typeCode,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    tile: 'تحويل إلى محفظة',
    transfer: 'تحويل',
    done: 'تم إرسال التحويل بنجاح',
  },
  en: {
    tile: 'Send money',
    transfer: 'Transfer',
    done: 'Wallet transfer sent successfully',
  },
};

const NO_WALLET = '0590000003';
/** As fingers do. What the next screen has in the same place must not take the second tap. */
async function tapTwice(page: Page, element: Locator): Promise<void> {
  await expect(element).toBeEnabled();
  await element.hover();
  for (const clickCount of [1, 2]) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await page.waitForTimeout(150);
  }
}

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  /** From the dashboard to the confirmation. */
  async function order(page: Page, amounts: Record<string, string>): Promise<void> {
    await button(page, texts.tile).click();
    await choosePersons(page, Object.keys(amounts));
    for (const [number, amount] of Object.entries(amounts)) {
      const person = page.getByRole('group', { name: number });
      await person.getByRole('textbox', { name: texts.amount }).fill(amount);
    }
    await tapTwice(page, button(page, texts.transfer));
  }

  async function send(page: Page, code = '1234'): Promise<void> {
    await button(page, texts.send).dblclick();
    await typeCode(page, code);
  }

  test(`${language}: each person gets the money once, or the customer knows`, async ({
    browser,
    page,
    wallet,
  }) => {
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    await logIn(page, customer, language);
    const own = customer.mobileNumber;
    await order(page, { [friend.mobileNumber]: '٢٥٠', [own]: '10', [NO_WALLET]: '12,5' });
    await expect(page.locator('.total')).toContainText('277.68');
    await page.goBack();
    await tapTwice(page, button(page, texts.transfer));
    await expect(page.locator('.total')).toContainText('277.68');
    await send(page, '9999');
    await expect(page.getByRole('alert')).toBeVisible();
    await typeCode(page, '1234');
    await expect(page.locator('.outcome')).toContainText(texts.checkEach);
    expect(await page.getByRole('alert').count()).toBe(0);
    await expect(page.locator('.card', { hasText: texts.done })).toHaveCount(2);
    await expect(page.locator('.card', { hasText: own })).toContainText(texts.refused);
    await expectNoWayBack(page, '7,984.22');

    await order(page, { [friend.mobileNumber]: '100' });
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'transfer/confirm', do: 'lose', walletNumber });
    await send(page);
    await readUnconfirmed(page, language);
    await expectNoWayBack(page, '7,883.07');

    const other = await browser.newPage();
    await logIn(other, friend, language);
    await expect(balance(other)).toContainText('8,600.75');
  });
}
