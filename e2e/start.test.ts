import {
  balance,
  expect,
  holdSessionEnd,
  logIn,
  stored,
  test,
  typeDigits,
} from './support/wallet.ts';

test('an address typed by hand does not pass the login', async ({ page }) => {
  await stored(page, { ONBOARDING_DONE: 'true', fLogin: 'N' });
  await page.goto('/home/home');
  await expect(page).not.toHaveURL(/home/);
});

test('the address of a feature leads to a screen, also where its flow begins elsewhere', async ({
  page,
  wallet,
}) => {
  await logIn(page, await wallet.customer());
  await page.goto('/nowhere');
  await expect(page).toHaveURL('/home/home');
  for (const feature of [
    'add-balance',
    'gift',
    'shared',
    'wallet-to-wallet-request',
    'wallet-to-wallet-transfer',
    'authenticate',
  ]) {
    await page.goto(`/${feature}`);
    await expect(page.getByRole('heading', { level: 1 })).toBeAttached();
  }
});

test('a token of long ago ends the session once, and keeps nobody out', async ({
  page,
  wallet,
}) => {
  const customer = await wallet.customer();
  await logIn(page, customer, 'en');
  await expect(page).toHaveURL(/home\/home/);

  await page.addInitScript(() => sessionStorage.setItem('app-token', 'of long ago'));
  let refused = 0;
  page.on('response', (response) => (refused += Number(response.status() === 403)));
  await page.reload();
  await expect(page).toHaveURL(/authenticate\/login/);
  await expect(page.getByRole('alert')).toHaveText(['Your session has ended. Please log in again']);
  await expect.poll(() => refused).toBeGreaterThan(5);

  await page.reload();
  await typeDigits(page, customer.passcode);
  await expect(page).toHaveURL(/home\/home/);
});

test('the end of the session takes a question away that lies over the screen', async ({
  page,
  wallet,
}) => {
  await logIn(page, await wallet.customer(), 'en');
  const endSession = await holdSessionEnd(page, 'money-requests');
  await page.getByRole('navigation').getByRole('link', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  endSession();
  await expect(page.getByText('Your session has ended. Please log in again')).toBeVisible();
  await expect(page).toHaveURL(/authenticate\/login/);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a screen whose code is gone opens with a new page, once there is one', async ({
  page,
  wallet,
}) => {
  await logIn(page, await wallet.customer(), 'en');
  await expect(page).toHaveURL('/home/home');
  const profile = page.locator('.header .avatar');
  const told = page.getByText('Something went wrong');
  const close = page.getByRole('button', { name: 'Close' });
  let isOldPage = true;
  page.on('request', (request) => (isOldPage &&= !request.isNavigationRequest()));
  await page.route('**/*.js', (script) =>
    isOldPage ? script.fulfill({ status: 404 }) : script.continue(),
  );
  await page.route('**/cards', (request) => request.fulfill({ status: 503 }));
  const cards = page.getByRole('navigation').getByRole('link', { name: 'Cards' });
  for (const screen of [profile, profile, cards]) {
    await screen.click();
    await expect(told).toBeVisible();
    await close.click();
    await expect(told).toBeHidden();
    // What was missed in the morning doesn't count in the evening.
    await page.clock.setFixedTime('2100-01-01');
  }
  await profile.click();
  await expect(page.getByRole('link', { name: 'Change passcode' })).toBeVisible();
});

test('a start on a bad line goes on by itself once the line is back', async ({ page }) => {
  const missed: Error[] = [];
  page.on('pageerror', (error) => missed.push(error));
  await page.clock.install();
  await stored(page, { ONBOARDING_DONE: 'true', fLogin: 'N', LANG: '"en"' });
  let isBad = true;
  await page.route(/chunk-|i18n/, (part) => (isBad ? part.abort() : part.continue()));
  await page.goto('/');
  // The bottom navigation, and the screen after the splash.
  await expect.poll(() => missed.length).toBe(2);
  isBad = false;
  await page.clock.fastForward(10_000);
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/\w/);
});

test('the bottom navigation comes by itself after its code was missed', async ({
  page,
  wallet,
}) => {
  await logIn(page, await wallet.customer(), 'en');
  await expect(page.getByRole('navigation')).toBeVisible();
  let isBad = true;
  await page.route('**/*.js', async (script) => {
    const response = await script.fetch();
    const isFooter = (await response.text()).includes('as FooterComponent');
    await (isBad && isFooter ? script.abort() : script.fulfill({ response }));
  });
  await page.clock.install();
  await page.reload();
  await expect(balance(page)).toBeVisible();
  await expect(page.getByRole('navigation')).toHaveCount(0);
  isBad = false;
  await page.clock.fastForward(10_000);
  await expect(page.getByRole('navigation')).toBeVisible();
});
