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
    tile: 'تحويل إلى محفظة',
    way: 'حسابي في كورفين',
    userName: 'اسم المستخدم',
    password: 'كلمة المرور',
    remember: 'تذكرني',
    wrongLogin: 'اسم المستخدم أو كلمة المرور غير صحيحة',
    add: 'إضافة رصيد',
    tooLittle: 'الرصيد غير كاف',
    done: 'تمت إضافة الرصيد إلى محفظتك بنجاح',
  },
  en: {
    tile: 'Send money',
    way: 'My Quorvin account',
    userName: 'User name',
    password: 'Password',
    remember: 'Remember me',
    wrongLogin: 'The user name or password is not correct',
    add: 'Add balance',
    tooLittle: 'Insufficient balance',
    done: 'Balance added to your wallet successfully',
  },
};

const PASSWORD = 'Riyadh-24';

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

  /** This top-up is offered only during a payment. */
  async function openLogin(page: Page): Promise<void> {
    await button(page, texts.tile).click();
    await choosePersons(page, ['0550001234']);
    await field(page, texts.amount).fill('25');
    await page.locator('orva-balance .add').click();
    await page.locator('orva-add-balance-sheet').getByText(texts.way).click();
    await expect(page).toHaveURL('/add-balance/quorvin-account-method');
  }

  test(`${language}: an account at the bank fills the wallet after one login`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer('complete', { tier: 'X' });
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await openLogin(page);
    await page.goBack();
    await expect(field(page, texts.amount)).toHaveValue('25');
    await page.goForward();

    await field(page, texts.userName).fill('customer');
    await field(page, texts.password).fill('guessed');
    await page.getByRole('switch', { name: texts.remember }).check();
    await button(page, texts.next).click();
    await expect(page.getByRole('alert')).toContainText(texts.wrongLogin);
    expect(await page.evaluate(() => localStorage.getItem('quorvinUserName'))).toBeNull();
    await field(page, texts.password).fill(PASSWORD);
    await button(page, texts.next).dblclick();
    await typeCodeTwice(page);

    await page.locator('pay-input-list').click();
    await button(page, `2${walletNumber}`)
      .or(page.getByText(`2${walletNumber}`))
      .first()
      .click();
    await expect(page.locator('pay-input-list')).toContainText(`2${walletNumber}`);
    await field(page, texts.amount).fill('320');
    await button(page, texts.add).click();
    await expect(page.locator('pay-rows')).toContainText('1.15');
    await button(page, texts.add).click();
    await expect(page.getByRole('alert')).toContainText(texts.tooLittle);
    await page.goBack();
    await field(page, texts.amount).fill('١٢٫٥');
    await button(page, texts.add).click();
    await expect(page.locator('pay-rows')).toContainText(`1${walletNumber}`);
    await button(page, texts.add).dblclick();
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expect(page.locator('pay-receipt')).toContainText('12.50');
    await expectNoWayBack(page, '8,263.25');

    await openLogin(page);
    await expect(field(page, texts.userName)).toHaveValue('customer');
    await expect(field(page, texts.password)).toHaveValue('');
    await field(page, texts.password).fill(PASSWORD);
    await button(page, texts.next).click();
    await typeCode(page, '1234');
    await expect(page.locator('pay-input-list')).toContainText('15,386.85');
    await field(page, texts.amount).fill('100');
    await button(page, texts.add).click();
    // First the fees: their request has the same path at its end, and would take the switch.
    await expect(page.locator('pay-rows')).toContainText('1.15');
    await wallet.goWrong({ path: '/quorvin-topup', do: 'lose', walletNumber });
    await button(page, texts.add).click();
    await readUnconfirmed(page, language);
    await expectNoWayBack(page, '8,363.25');
  });
}
