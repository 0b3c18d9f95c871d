import type { Page } from '@playwright/test';
import type { Customer } from '../backend/bank/customer.ts';
import { phoneCalls, phoneTells, pretendPhone } from './support/phone.ts';
import { askForCode, TEXTS as SIGN_UP } from './support/sign-up.ts';
import {
  expect,
  LANGUAGES,
  openLogin,
  test,
  typeCode,
  typeDigits,
  type Language,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    validate: 'تحقق',
    close: 'إغلاق',
    logOut: 'تسجيل الخروج',
    me: 'تحقق من هويتي',
    other: 'تحقق من هوية شخص آخر',
    cancel: 'إلغاء التحقق',
    broken: 'عطل في البوابة',
    failed: 'لم يكتمل التحقق من الهوية',
    notSaved: 'تعذر تفعيل محفظتك. يرجى الضغط على «تحقق» مرة أخرى',
    ok: 'حسناً',
    notAvailable: 'هذه الخدمة غير متاحة حالياً: E000112',
  },
  en: {
    validate: 'Verify',
    close: 'Close',
    logOut: 'Log out',
    me: 'Verify me',
    other: 'Verify another person',
    cancel: 'Cancel the verification',
    broken: 'Let the gateway fail',
    failed: 'Your identity check was not completed',
    notSaved: 'Your wallet could not be activated. Please tap “Verify” again',
    ok: 'OK',
    notAvailable: 'This service is currently not available: E000112',
  },
};

/** Through the identity portal, out by the button of that name. */
async function leavePortal(page: Page, validate: string, outcome: string): Promise<void> {
  await page.getByRole('button', { name: validate, exact: true }).click();
  await page.frameLocator('iframe').getByRole('button', { name: outcome }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
}

/** From a phone that has never seen the wallet to the screen that asks for the identity. */
async function becomeMember(page: Page, member: Customer, language: Language): Promise<void> {
  await askForCode(page, member, language);
  await typeCode(page, '1234');
  await expect(page.getByText(SIGN_UP[language].passcode)).toBeVisible();
  await typeDigits(page, '2468');
}

for (const language of LANGUAGES) {
  const texts = TEXTS[language];
  const { login } = SIGN_UP[language];

  test(`${language}: a new member signs up, activates the wallet and lands in it`, async ({
    page,
    wallet,
  }) => {
    await becomeMember(page, await wallet.customer('new'), language);
    await leavePortal(page, texts.validate, texts.me);
    await expect(page).toHaveURL(/\/home$/);
  });

  test(`${language}: an identity check may be given up, or fail halfway, and begin anew`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer('basic');
    await openLogin(page, customer, language);
    await typeDigits(page, customer.passcode);
    await page.getByRole('button', { name: texts.validate, exact: true }).click();
    await page.getByRole('button', { name: texts.close }).click();
    await leavePortal(page, texts.validate, texts.cancel);
    await expect(page.getByRole('alert')).toContainText(texts.failed);
    await page.route('**/upgrade', (route) => route.abort(), { times: 1 });
    await leavePortal(page, texts.validate, texts.me);
    await expect(page.getByText(texts.notSaved)).toBeVisible();
    await leavePortal(page, texts.validate, texts.me);
    await expect(page).toHaveURL(/\/home$/);
  });

  test(`${language}: when the bank refuses the upgrade, its own reason can be read`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer('basic');
    const { walletNumber } = customer;
    await openLogin(page, customer, language);
    await typeDigits(page, customer.passcode);
    await wallet.goWrong({ path: 'upgrade', do: 'code', code: 'E000112', walletNumber });
    // The dashboard may lead back at once.
    const home = page.waitForURL(/\/home$/);
    await leavePortal(page, texts.validate, texts.me);
    await home;
    await expect(page).toHaveURL(/activate-wallet$/);
    await expect(page.getByRole('alert')).toContainText(texts.notAvailable);
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });

  for (const outcome of ['other', 'broken'] as const)
    test(`${language}: a failed check is told before the wallet opens (${outcome})`, async ({
      page,
      wallet,
    }) => {
      const customer = await wallet.customer('basic');
      await openLogin(page, customer, language);
      await typeDigits(page, customer.passcode);
      await leavePortal(page, texts.validate, texts[outcome]);
      await expect(page.getByRole('alertdialog')).toContainText(texts.failed);
      await page.getByRole('button', { name: texts.ok }).click();
      // The bank still wants the identity, so the dashboard leads back.
      await expect(page.getByRole('button', { name: texts.validate, exact: true })).toBeVisible();
      await page.getByRole('button', { name: texts.logOut }).click();
      await expect(page.getByText(login)).toBeVisible();
      await page.goBack();
      await expect(page.getByText(login)).toBeVisible();
    });
}

test('a new member may come back later to prove the identity', async ({ page, wallet }) => {
  const { validate, logOut, me } = TEXTS.ar;
  const { login } = SIGN_UP.ar;
  const asked = page.getByRole('button', { name: validate, exact: true });
  await becomeMember(page, await wallet.customer('new'), 'ar');
  await expect(asked).toBeVisible();
  await page.goBack();
  await expect(page.getByText(login)).toBeVisible();
  await typeDigits(page, '2468');
  await expect(asked).toBeVisible();
  await page.getByRole('button', { name: logOut }).click();
  await expect(page.getByText(login)).toBeVisible();
  await typeDigits(page, '2468');
  await expect(asked).toBeVisible();
  await page.reload();
  await leavePortal(page, validate, me);
  await expect(page).toHaveURL(/\/home$/);
});

test('a finger that is switched on after the sign-up opens the wallet from the next start on', async ({
  page,
  wallet,
}) => {
  await pretendPhone(page);
  await becomeMember(page, await wallet.customer('new'), 'ar');
  await expect(page).toHaveURL(/activate-wallet$/);
  await expect.poll(() => page.context().cookies()).toHaveLength(1);
  await page.evaluate(() => (document.cookie = 'biometricOn=true; path=/'));
  await page.evaluate(() => sessionStorage.removeItem('logged-in'));
  await page.goto('/');
  await expect(page).toHaveURL(/activate-wallet$/);
});

test('a phone opens the portal in its own browser, and closes it at the end', async ({
  page,
  wallet,
}) => {
  const { validate, failed } = TEXTS.ar;
  const customer = await wallet.customer('basic');
  await pretendPhone(page, {
    answers: { 'InAppBrowser.openWebView': { id: 'portal' }, 'InAppBrowser.close': {} },
  });
  await openLogin(page, customer);
  await typeDigits(page, customer.passcode);
  const calls = async (name: string) =>
    (await phoneCalls(page)).filter(([call]) => call === name).map(([, options]) => options);
  const openPortal = async (times: number) => {
    await page.getByRole('button', { name: validate, exact: true }).click();
    await expect.poll(() => calls('InAppBrowser.openWebView')).toHaveLength(times);
  };
  await openPortal(1);
  await phoneTells(page, 'InAppBrowser.closeEvent');
  await expect(page.getByRole('alert')).toContainText(failed);

  await openPortal(2);
  const [, look] = await calls('InAppBrowser.openWebView');
  // The portal would recognise whoever was there last.
  expect(look).toMatchObject({ clearCookiesOnOpen: true });
  const { search } = new URL((look as { url: string }).url);
  const end = `/gateway/identity/SamlResponse${search}&outcome=verified`;
  await page.request.get(end);
  await phoneTells(page, 'InAppBrowser.urlChangeEvent', { url: end });
  await expect.poll(() => calls('InAppBrowser.close')).toHaveLength(1);
  await phoneTells(page, 'InAppBrowser.browserPageLoaded');
  await expect(page).toHaveURL(/\/home$/);
  await expect
    .poll(() => calls('InAppBrowser.close'))
    .toEqual([{ id: 'portal' }, { id: 'portal' }]);
});
