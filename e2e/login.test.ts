import type { Page } from '@playwright/test';
import { phoneCalls, pretendPhone } from './support/phone.ts';
import { expect, LANGUAGES, logIn, openLogin, test, typeDigits } from './support/wallet.ts';

const LOGIN = '**/authentication/v1/login';
const filledBoxes = (page: Page) => page.locator('li.is-filled');

const TEXTS = {
  ar: {
    wrong: 'رمز الدخول غير صحيح: E430043',
    locked: 'تم تعطيل محفظتك مؤقتاً. يرجى المحاولة بعد 15 دقيقة',
    forgotten: 'نسيت رمز الدخول؟',
    offline: 'لا يوجد اتصال بالإنترنت',
    failed: 'عذراً، حدث خطأ ما. يرجى المحاولة لاحقاً',
    ok: 'حسناً',
  },
  en: {
    wrong: 'The passcode is not correct: E430043',
    locked: 'Your wallet is temporarily locked. Please try again in 15 minutes',
    forgotten: 'Forgot passcode?',
    offline: 'No internet connection',
    failed: 'Something went wrong. Please try again later',
    ok: 'OK',
  },
};

for (const language of LANGUAGES) {
  const texts = TEXTS[language];

  test(`${language}: a wrong passcode is told, the right one logs in`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await openLogin(page, customer, language);
    await typeDigits(page, '0000');
    await expect(page.getByText(texts.wrong)).toBeVisible();
    await expect(filledBoxes(page)).toHaveCount(0);
    await logIn(page, customer, language);
  });

  test(`${language}: a locked wallet and a lost connection are told`, async ({
    page,
    context,
    wallet,
  }) => {
    const customer = await wallet.customer('locked');
    await openLogin(page, customer, language);
    await typeDigits(page, customer.passcode);
    await expect(page.getByText(texts.locked)).toBeVisible();

    await context.setOffline(true);
    await typeDigits(page, customer.passcode);
    await expect(page.getByText(texts.offline)).toBeVisible();
    await page.getByRole('button', { name: texts.ok }).click();
    await context.setOffline(false);

    await page.route(LOGIN, (route) => route.abort());
    await typeDigits(page, customer.passcode);
    await expect(page.getByText(texts.failed)).toBeVisible();
    await expect(filledBoxes(page)).toHaveCount(0);

    // How long the wallet is locked can be read until the customer moves on.
    await expect(page.getByText(texts.failed)).toBeHidden();
    await expect(page.getByText(texts.locked)).toBeVisible();
    await page.getByRole('link', { name: texts.forgotten }).click();
    await expect(page.getByText(texts.locked)).toBeHidden();
  });
}

test('a recognised finger logs in, without a tap', async ({ page, wallet }) => {
  await pretendPhone(page);
  await logIn(page, await wallet.customer('complete', { bioRecognition: true }));
  // The login is saved beside the way into the wallet.
  await expect.poll(() => page.context().cookies()).toHaveLength(2);
  await page.goto('/authenticate/login');
  await expect(page).toHaveURL(/home$/);
  const prompts = (await phoneCalls(page)).filter(([call]) => call.startsWith('BiometricAuth'));
  expect(prompts).toMatchObject([[expect.anything(), { cancelTitle: 'إلغاء' }]]);
});

test('whoever sees the login is logged out', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  await logIn(page, customer);
  await page.goto('/authenticate/login');
  await expect(page.getByText('الرجاء إدخال رمز الدخول')).toBeVisible();
  const mark = () => page.evaluate(() => sessionStorage.getItem('logged-in'));
  await expect.poll(mark).toBeNull();
});

test('whoever has the login open during a release gets in', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  await openLogin(page, customer);
  await page.waitForLoadState('networkidle');
  // The encryption is asked for twice: with the bank's key, and for the passcode.
  await page.route('**/*.js', (script) => script.fulfill({ status: 404 }), { times: 2 });
  const newPage = page.waitForEvent('load');
  await typeDigits(page, customer.passcode);
  await newPage;
  await typeDigits(page, customer.passcode);
  await expect(page).toHaveURL('/home/home');
});

test('whoever logs in on a dead line stays, and gets in once it is back', async ({
  page,
  wallet,
}) => {
  const customer = await wallet.customer();
  await openLogin(page, customer, 'en');
  await page.waitForLoadState('networkidle');
  await page.route('**', (request) => request.abort());
  for (const _ of ['first', 'second']) {
    await typeDigits(page, customer.passcode);
    await page.getByRole('button', { name: 'Close' }).click();
    await expect(page.getByRole('alert')).toHaveCount(0);
  }
  await page.unroute('**');
  await typeDigits(page, customer.passcode);
  await expect(page).toHaveURL('/home/home');
});

test('the page that a missed part asks for does not cut off the next login', async ({
  page,
  wallet,
}) => {
  const customer = await wallet.customer();
  await openLogin(page, customer, 'en');
  await page.waitForLoadState('networkidle');
  await page.route('**/*.js', (script) => script.fulfill({ status: 404 }));
  const asked = page.waitForRequest('**/authenticate/login');
  const sent = page.waitForRequest('**/v1/login');
  await page.route('**/authenticate/login', async (request) => {
    await sent;
    await request.continue();
  });
  await page.route('**/v1/login', async (request) => {
    await (await (await asked).response())?.finished();
    await page.waitForTimeout(300);
    await request.continue();
  });
  await typeDigits(page, customer.passcode);
  await page.getByRole('button', { name: 'Close' }).click();
  await page.unroute('**/*.js');
  await typeDigits(page, customer.passcode);
  await expect(page).toHaveURL('/home/home');
});

test('one passcode is sent once, however many keys are tapped', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  let logins = 0;
  await page.route('**/login/prepare', async (route) => {
    await new Promise((later) => setTimeout(later, 300));
    await route.continue();
  });
  await page.route(LOGIN, (route) => {
    logins++;
    return route.continue();
  });
  await openLogin(page, customer);
  await typeDigits(page, '11112');
  await page.getByRole('button', { name: 'حذف رقم' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  expect(logins).toBe(1);
});

test('a passcode is never in storage, in an address or in the log', async ({ page, wallet }) => {
  const customer = await wallet.customer('complete', { passcode: '4826' });
  const traces: string[] = [];
  page.on('console', (message) => traces.push(message.text()));
  page.on('request', (request) => traces.push(request.url(), request.postData() ?? ''));
  await logIn(page, customer);
  const stored = () => [localStorage, sessionStorage].map((store) => JSON.stringify(store));
  traces.push(page.url(), ...(await page.evaluate(stored)));
  // Tokens and encrypted texts may hold the same digits among others.
  expect(traces.filter((trace) => /(?<![\w+/])4826(?![\w+/])/.test(trace))).toEqual([]);
});
