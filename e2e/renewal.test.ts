import {
  expect,
  LANGUAGES,
  logIn,
  openLogin,
  test,
  typeCode,
  typeDigits,
} from './support/wallet.ts';

const STATES = {
  dormant: {
    path: 'reactivate',
    ar: {
      request: 'الرجاء إعادة تنشيطها',
      button: 'تنشيط المحفظة',
      done: 'تمت إعادة تنشيط المحفظة',
    },
    en: {
      request: 'Please reactivate it',
      button: 'Reactivate wallet',
      done: 'Wallet reactivated',
    },
  },
  expired: {
    path: 'renewId',
    ar: { request: 'الرجاء تجديدها', button: 'تجديد الهوية', done: 'تم تحديث هويتك بنجاح' },
    en: {
      request: 'Please renew it',
      button: 'Renew ID',
      done: 'Your ID has been updated successfully',
    },
  },
};
const FIRST_DIGIT = { ar: 'الخانة 1', en: 'Digit 1' };
const FAILED = {
  ar: 'عذراً، حدث خطأ ما. يرجى المحاولة لاحقاً',
  en: 'Something went wrong. Please try again later',
};

for (const language of LANGUAGES)
  for (const state of ['dormant', 'expired'] as const)
    test(`${language}: a wallet that is ${state} is put right, whatever goes wrong on the way`, async ({
      page,
      wallet,
    }) => {
      const { path, [language]: texts } = STATES[state];
      const customer = await wallet.customer(state);
      const { walletNumber } = customer;
      await openLogin(page, customer, language);
      await typeDigits(page, customer.passcode);
      await expect(page.getByText(texts.request)).toBeVisible();

      const button = page.getByRole('button', { name: texts.button });
      await wallet.goWrong({ path: `${path}/prepare`, do: 'code', code: 'E430210', walletNumber });
      await button.click();
      await expect(page.getByText('E430210')).toBeVisible();
      await button.click();
      await expect(page.getByRole('dialog')).toBeVisible();

      await typeCode(page, '9999');
      await expect(page.getByText('E430122')).toBeVisible();
      await wallet.goWrong({ path: `${path}/confirm`, do: 'fail', walletNumber });
      await page.getByLabel(FIRST_DIGIT[language]).click();
      await typeCode(page, '1234');
      await expect(page.getByText(FAILED[language], { exact: true })).toBeVisible();
      await page.getByLabel(FIRST_DIGIT[language]).click();
      await typeCode(page, '1234');
      await expect(page.getByText(texts.done)).toBeVisible();
      await expect(page).toHaveURL(/\/home$/);
    });

test('a reload asks for the same renewal again', async ({ page, wallet }) => {
  const customer = await wallet.customer('expired');
  await openLogin(page, customer);
  await typeDigits(page, customer.passcode);
  const request = page.getByText(STATES.expired.ar.request);
  await expect(request).toBeVisible();
  await page.reload();
  await expect(request).toBeVisible();
});

test('a typed address gets past no step of the login', async ({ page, wallet }) => {
  await logIn(page, await wallet.customer('dormant'));
  for (const payment of ['/sdad', '/governmental-payments', '/local-transfer']) {
    await expect(page).toHaveURL('/authenticate/renew-dormant');
    await page.goto(payment);
  }
  await expect(page).toHaveURL('/authenticate/renew-dormant');
});
