import type { Page } from '@playwright/test';
import { pretendPhone } from './support/phone.ts';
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
    cards: 'البطاقات',
    details: 'عرض تفاصيل البطاقة',
    showCvv: 'إظهار رمز CVV',
    showFront: 'عرض وجه البطاقة',
    close: 'إغلاق',
    copy: 'نسخ رقم البطاقة',
    status: 'تغيير حالة البطاقة',
    newStatus: 'الحالة الجديدة للبطاقة',
    active: 'نشطة مع الشراء عبر الإنترنت',
    stolen: 'مسروقة',
    stopped: 'غير نشطة',
    changePin: 'تغيير الرقم السري',
    pinChanged: 'تم تغيير الرقم السري بنجاح',
    notMatched: 'الرقمان غير متطابقين',
    benefits: 'مزايا البطاقة الرقمية',
    all: 'عرض جميع البطاقات',
    issue: 'إصدار البطاقة',
    issued: 'تم إصدار البطاقة الرقمية بنجاح',
    added: 'تمت إضافة البطاقة بنجاح',
  },
  en: {
    cards: 'Cards',
    details: 'Show card details',
    showCvv: 'Show CVV',
    showFront: 'Show card front',
    close: 'Close',
    copy: 'Copy Card number',
    status: 'Change card status',
    newStatus: 'New card status',
    active: 'Active with online purchase',
    stolen: 'Stolen',
    stopped: 'Inactive',
    changePin: 'Change PIN',
    pinChanged: 'PIN changed successfully',
    notMatched: 'The two PINs do not match',
    benefits: 'Digital card benefits',
    all: 'Show all cards',
    issue: 'Issue card',
    issued: 'Digital card issued successfully',
    added: 'Card added successfully',
  },
};

/** A whole card number, with or without its blanks. */
const WHOLE_NUMBER = /4847 ?8300 ?1652/;

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  const openCards = (page: Page) => page.getByRole('link', { name: texts.cards }).click();

  async function changeStatus(page: Page, status: string): Promise<void> {
    await page.getByRole('link', { name: texts.status }).click();
    await button(page, texts.newStatus).click();
    await button(page, status).click();
    await button(page, texts.confirm).click();
    // It can't be undone, so the wallet asks first.
    if (status === texts.stolen) await button(page.getByRole('alertdialog'), texts.confirm).click();
  }

  async function typePins(page: Page, first: string, second = first): Promise<void> {
    await typeCode(page, first);
    await button(page, texts.next).click();
    await typeCode(page, second);
    await button(page, texts.confirm).click();
  }

  async function issue(page: Page, pin: string): Promise<void> {
    await button(page, texts.issue).click();
    await expect(page.getByText('Layan Saad Alotaibi')).toBeVisible();
    await button(page, texts.confirm).click();
    await typePins(page, pin);
    await expect(page).toHaveURL('/cards/pay-cardpin/otp');
  }

  test(`${language}: number and CVV show after a code, and for this visit alone`, async ({
    context,
    page,
    wallet,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await logIn(page, await wallet.customer(), language);
    await openCards(page);
    const face = page.locator('pay-card-face');
    await expect(face).toContainText(/•••• \d{4}/);

    await button(page, texts.details).click();
    await typeCodeTwice(page);
    await expect(page.locator('pay-card-info')).toContainText(WHOLE_NUMBER);
    await expect(page.locator('pay-card-info')).toContainText('LAYAN SAAD ALOTAIBI');
    await button(page, texts.copy).click();
    await expect
      .poll(() => page.evaluate(() => navigator.clipboard.readText()))
      .toMatch(/^(\d{4} ){3}\d{4}$/);
    await button(page, texts.close).first().click();
    await expect(page.getByText(WHOLE_NUMBER)).toHaveCount(0);

    await button(page, texts.showCvv).click();
    await typeCode(page, '1234');
    await expect(face.getByRole('status')).toHaveText(/^\d{3}$/);
    await button(page, texts.showFront).click();
    await button(page, texts.showCvv).click();
    await expect(button(page, texts.showFront)).toBeVisible();
    for (const step of ['goBack', 'goForward'] as const) {
      await page[step]();
      await expect(page).toHaveURL('/home/home');
    }
    await openCards(page);
    await expect(button(page, texts.showCvv)).toBeVisible();
    await expect(face.locator('output')).toHaveText('');
    await expect(page.getByText(WHOLE_NUMBER)).toHaveCount(0);
  });

  test(`${language}: a stolen card is replaced by one new card`, async ({ page, wallet }) => {
    await logIn(page, await wallet.customer(), language);
    await openCards(page);
    const changePin = page.getByRole('link', { name: texts.changePin });
    await expect(changePin).toBeVisible();
    await changeStatus(page, texts.stopped);
    await expect(page).toHaveURL('/cards/pay-cardlist');
    await expect(changePin).toHaveCount(0);
    await changeStatus(page, texts.active);
    await changePin.click();
    await typePins(page, '2468', '2469');
    await expect(page.getByText(texts.notMatched)).toBeVisible();
    await typePins(page, '2468');
    await typeCode(page, '1234');
    await expect(page.getByText(texts.pinChanged)).toBeVisible();

    await changeStatus(page, texts.stolen);
    await expect(page.getByText(texts.benefits)).toBeVisible();
    await button(page, texts.all).click();
    await expect(page.getByText(texts.stolen, { exact: true })).toHaveCount(2);
    await expect(page.getByText(WHOLE_NUMBER)).toHaveCount(0);
    await button(page, texts.back).click();
    await issue(page, '٢٤٦٨');
    await typeCode(page, '1234');
    await expect(page.getByText(texts.issued)).toBeVisible();
    await expect(page).toHaveURL('/cards/pay-cardlist');
    await expectNoWayBack(page, '8,250.75');
  });

  test(`${language}: after a lost answer there is one new card`, async ({ page, wallet }) => {
    const customer = await wallet.customer('complete', { hasCards: false });
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await openCards(page);
    await expect(button(page, texts.all)).toHaveCount(0);
    await issue(page, '1111');
    await wallet.goWrong({ path: 'card-issuance', do: 'lose', walletNumber });
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    await expectNoWayBack(page, '8,250.75');
    await openCards(page);
    await expect(page).toHaveURL('/cards/pay-cardlist');
    await changeStatus(page, texts.stolen);
    await button(page, texts.all).click();
    await expect(page.locator('pay-card-face')).toHaveCount(1);
  });

  test(`${language}: an iPhone takes the card into its wallet`, async ({ page, wallet }) => {
    await pretendPhone(page, { platform: 'ios' });
    await page.addInitScript(() => {
      type Done = (...told: unknown[]) => void;
      const phoneWallet = {
        isDeviceEligible: (done: Done) => done(true),
        addCardToWallet: (done: Done) => done('nonce', 'signature', 'certificate'),
        sendPassRequestData: (done: Done, _: Done, ...data: string[]) => done(data.every(Boolean)),
      };
      Object.assign(window, { phoneWallet });
    });
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await openCards(page);
    await page.getByRole('button', { name: 'Apple Wallet' }).click();
    await expect(page.getByText(texts.added)).toBeVisible();
  });
}
