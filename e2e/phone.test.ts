import { phoneCalls, phoneTells, pretendPhone } from './support/phone.ts';
import { expect, logIn, openLogin, stored, test, typeDigits } from './support/wallet.ts';

const PHONES = {
  android: {
    device: { deviceName: 'Samsung', deviceId: 'd3b0-7384,Samsung,SM-S921B', platform: 'ANDROID' },
    customerId: 'local-android',
    projectNumber: '100000000000',
    language: 'ar',
  },
  ios: {
    device: { deviceName: 'Apple', deviceId: 'd3b0-7384,Apple,iPhone16,1', platform: 'IOS' },
    customerId: 'local-ios',
    projectNumber: '',
    language: 'en',
  },
};

for (const platform of ['android', 'ios'] as const) {
  test(`an ${platform} phone tells the bank and the kits what they need`, async ({ page }) => {
    const { device, customerId, projectNumber, language } = PHONES[platform];
    const answers = { 'Device.getLanguageCode': { value: language } };
    await pretendPhone(page, { platform, answers });
    await stored(page, { 'app-theme': 'founding' });
    const prepared = page.waitForRequest('**/login/prepare');
    await page.goto('/');
    const request = await prepared;
    expect(request.headers()['app_version']).toBe('2.4.1');
    expect(request.postDataJSON()).toMatchObject(device);

    await expect(page.locator('html')).toHaveAttribute('lang', language);

    const account = { applicationCode: 'LOCAL-00000', projectNumber, token: 'push-token' };
    for (const call of [
      ['StatusBar.setBackgroundColor', { color: '#B0A383' }],
      ['FraudDetection.setCustomerId', customerId],
      ['PushService.register', account],
    ])
      await expect.poll(() => phoneCalls(page)).toContainEqual(call);
  });
}

for (const { store, answers, asked } of [
  { store: 'asks for stars over the wallet', answers: {}, asked: 'AppReview.requestReview' },
  {
    store: 'opens where it can ask nothing',
    answers: { 'AppReview.requestReview': 'fails' },
    asked: 'AppLauncher.openUrl',
  },
])
  test(`the store ${store} for a customer who likes the wallet`, async ({ page, wallet }) => {
    await pretendPhone(page, { answers });
    const customer = await wallet.customer();
    await openLogin(page, customer, 'en');
    // As after a first payment.
    await page.evaluate(() =>
      Object.assign(localStorage, { firstAppLaunch: 'true', isSuccessTrs: 'true' }),
    );
    await typeDigits(page, customer.passcode);
    await page.getByRole('button', { name: 'Yes', exact: true }).click();
    const calls = async () => (await phoneCalls(page)).map(([name]) => name);
    await expect.poll(calls).toContain(asked);
  });

test('the nearest ATMs are found by the position that the phone tells', async ({
  page,
  wallet,
}) => {
  const coords = { latitude: 24.7136, longitude: 46.6753, accuracy: 20 };
  await pretendPhone(page, { answers: { 'Geolocation.getCurrentPosition': { coords } } });
  await logIn(page, await wallet.customer(), 'en');
  await page.getByRole('link', { name: 'Menu' }).click();
  await page.getByRole('link', { name: 'ATM services' }).click();
  await page.getByRole('link', { name: 'Search for the nearest ATM' }).click();
  await expect(page.getByRole('button', { name: 'King Fahd Road' })).toContainText('150.39 m');
});

test('the wallet opens on a phone whose plug-ins all fail', async ({ page }) => {
  const answers = Object.fromEntries(
    ['App.getInfo', 'Device.getId', 'Device.getInfo', 'Network.getStatus'].map((method) => [
      method,
      'fails',
    ]),
  );
  await pretendPhone(page, { answers });
  const prepared = page.waitForRequest('**/login/prepare');
  await page.goto('/');
  expect((await prepared).headers()['app_version']).toBeUndefined();
  await expect(page.getByRole('img', { name: 'QuorvinPay' })).toBeVisible();
});

test('a phone without a connection says so before it sends a passcode', async ({
  page,
  wallet,
}) => {
  const none = { connected: false, connectionType: 'none' };
  await pretendPhone(page, { answers: { 'Network.getStatus': none } });
  const customer = await wallet.customer();
  await openLogin(page, customer);
  await typeDigits(page, customer.passcode);
  await expect(page.getByText('لا يوجد اتصال بالإنترنت')).toBeVisible();
});

test("an iPhone's keyboard leaves the field in view that it was opened for", async ({
  page,
  wallet,
}) => {
  await page.setViewportSize({ width: 375, height: 667 });
  await pretendPhone(page, { platform: 'ios' });
  await logIn(page, await wallet.customer(), 'en');
  await page.goto('/user-profile/update-national-address');
  const field = page.getByRole('textbox').last();
  await field.click();
  await page.setViewportSize({ width: 375, height: 407 });
  await expect(field).toBeInViewport({ ratio: 1 });

  const form = page.locator('.screen-body');
  await form.evaluate((element) => element.scrollTo(0, 0));
  await page.setViewportSize({ width: 375, height: 450 });
  const drawn = (element: Element) =>
    new Promise((done) => requestAnimationFrame(() => done(element.scrollTop)));
  expect(await form.evaluate(drawn), 'A keyboard that closes moves nothing').toBe(0);
});

test('the Back key closes what lies over a screen, leaves the screen, and at last the wallet', async ({
  page,
  wallet,
}) => {
  const pressBack = () => phoneTells(page, 'App.backButton', { canGoBack: true });
  const leaves = async () =>
    (await phoneCalls(page)).filter(([call]) => call === 'App.minimizeApp').length;
  await pretendPhone(page, { answers: { 'App.minimizeApp': {} } });
  const customer = await wallet.customer();
  await openLogin(page, customer);
  const menu = page.getByRole('link', { name: 'القائمة' });
  await menu.click();
  await page.getByRole('button', { name: 'تغيير اللغة' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();

  await pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/side-menu/);
  await pressBack();
  await expect(menu).toBeVisible();
  expect(await leaves()).toBe(0);
  await pressBack();
  await expect.poll(leaves).toBe(1);
  await typeDigits(page, customer.passcode);
  await expect(page).toHaveURL('/home/home');
  await pressBack();
  await expect.poll(leaves).toBe(2);
});
