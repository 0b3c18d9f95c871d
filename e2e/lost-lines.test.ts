import type { Page } from '@playwright/test';
import { askForCode, TEXTS as SIGN_UP } from './support/sign-up.ts';
import {
  balance,
  button,
  choosePersons,
  expect,
  holdSessionEnd,
  logIn,
  openLogin,
  test,
  typeCode,
  typeDigits,
} from './support/wallet.ts';

const unconfirmed = (page: Page) =>
  page.getByRole('alertdialog').filter({ hasText: 'We could not confirm the result' });

/** Up to the code that turns all points into 125 riyals. */
async function pay(page: Page): Promise<void> {
  await page.locator('orva-balance .add').click();
  await page.locator('orva-add-balance-sheet').getByText('Pluvo points').click();
  await button(page, 'Redeem points').click();
  await button(page, 'Confirm').click();
  await typeCode(page, '1234');
}

/** The payment has led to the transactions, and happened as often as told. */
async function expectPayments(page: Page, times: number): Promise<void> {
  await button(page, 'OK').click();
  await expect(page).toHaveURL('/home/all-trxs');
  const payments = page.locator('orva-transaction-row').filter({ hasText: '+125.00' });
  await expect(page.locator('orva-transaction-row')).not.toHaveCount(0);
  await expect(payments).toHaveCount(times);
}

test.describe('a payment', () => {
  test('whose connection breaks is made once, and has its receipt', async ({ page, wallet }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'redeem-points/confirm', do: 'cut', walletNumber });
    await logIn(page, customer, 'en');
    await pay(page);
    await expect(page.locator('pay-receipt')).toContainText('125.00');
    await page.goto('/home/home');
    await expect(page.locator('.amount-main')).toContainText('8,375.75');
  });

  test('whose answer is lost is made once, and leads to the transactions', async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'redeem-points/confirm', do: 'lose', walletNumber });
    await logIn(page, customer, 'en');
    await pay(page);
    await expect(unconfirmed(page)).toBeVisible();
    await expectPayments(page, 1);
  });

  test('that is never answered holds nobody for more than a minute', async ({ page, wallet }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'redeem-points/confirm', do: 'hang', walletNumber });
    await page.clock.install();
    const sent = page.waitForRequest('**/redeem-points/confirm');
    await logIn(page, customer, 'en');
    await pay(page);
    await sent;
    await page.clock.runFor(59_000);
    await expect(unconfirmed(page)).toBeHidden();
    await page.clock.runFor(1000);
    await expect(unconfirmed(page)).toBeVisible();
    await expectPayments(page, 0);
  });

  // Firefox and Safari break the line before they reload: the message is there, and nobody can read it.
  for (const go of ['hang', 'lose', 'slow'] as const)
    test(`whose end nobody has read is told once after a reload (${go})`, async ({
      page,
      wallet,
    }) => {
      const customer = await wallet.customer();
      const { walletNumber } = customer;
      await wallet.goWrong({ path: 'redeem-points/confirm', do: go, delay: 3000, walletNumber });
      const sent = page.waitForRequest('**/redeem-points/confirm');
      await logIn(page, customer, 'en');
      await pay(page);
      await sent;
      if (go === 'lose') await expect(unconfirmed(page)).toBeVisible();
      await page.reload();
      await expect(unconfirmed(page)).toContainText('your last transaction');
      await expectPayments(page, go === 'hang' ? 0 : 1);
      await page.reload();
      await expect(page.locator('orva-transaction-row')).not.toHaveCount(0);
      await expect(unconfirmed(page)).toBeHidden();
    });

  test('whose tab is closed is told in one of the others, and to its owner alone', async ({
    context,
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'redeem-points/confirm', do: 'hang', walletNumber });
    const sent = page.waitForRequest('**/redeem-points/confirm');
    await logIn(page, customer, 'en');
    await pay(page);
    await sent;
    const tabs = [await context.newPage(), await context.newPage()];
    for (const tab of tabs) await logIn(tab, customer, 'en');
    for (const tab of tabs) await expect(balance(tab)).toContainText('8,250.75');
    const told = async (): Promise<number> =>
      (await Promise.all(tabs.map((tab) => unconfirmed(tab).count()))).reduce((a, b) => a + b);
    expect(await told()).toBe(0);
    await page.close();
    await expect.poll(told).toBe(1);

    const next = await context.newPage();
    await logIn(next, await wallet.customer(), 'en');
    await expect(balance(next)).toContainText('8,250.75');
    await next.waitForTimeout(500);
    await expect(unconfirmed(next)).toBeHidden();
    expect(await told()).toBe(1);
  });

  test('that others were asked for is told after a reload, too', async ({ page, wallet }) => {
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    await logIn(page, customer, 'en');
    await button(page, 'Request money').click();
    await choosePersons(page, [friend.mobileNumber]);
    await page.getByRole('textbox', { name: 'Amount' }).fill('25');
    await button(page, 'Next').click();
    await expect(page.locator('.total')).toContainText('25.00');
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'money-request', do: 'slow', delay: 2000, walletNumber });
    const sent = page.waitForRequest('**/money-request');
    await button(page, 'Send').click();
    await sent;
    await page.reload();
    await expect(unconfirmed(page)).toContainText('check your outgoing requests');
    await button(page, 'OK').click();
    await expect(
      page.getByRole('button', { name: 'Outgoing requests', pressed: true }),
    ).toBeVisible();
    await page.goto('/home/home');
    await expect(balance(page)).toContainText('8,250.75');
    await expect(unconfirmed(page)).toBeHidden();
  });

  test('is unconfirmed when the session ends before its answer', async ({ page, wallet }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'redeem-points/confirm', do: 'hang', walletNumber });
    const endSession = await holdSessionEnd(page, 'qp-vouchers/is-active');
    await logIn(page, customer, 'en');
    const sent = page.waitForRequest('**/redeem-points/confirm');
    await pay(page);
    await sent;
    endSession();
    await expect(unconfirmed(page)).toBeVisible();
    await button(page, 'OK').click();
    await expect(page).toHaveURL('/authenticate/login');
  });
});

for (const { go, told } of [
  { go: 'cut', told: undefined },
  { go: 'lose', told: 'We could not confirm your new passcode' },
] as const)
  test(`a new passcode holds when the line breaks (${go})`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, 'en');
    await expect(page).toHaveURL('/home/home');
    await wallet.goWrong({
      path: 'change-password',
      do: go,
      walletNumber: customer.walletNumber,
    });
    await page.goto('/user-profile');
    await page.getByRole('link', { name: 'Change passcode' }).click();
    await typeDigits(page, `${customer.passcode}2468`);
    await button(page, 'Save').click();
    if (told) {
      await expect(page.getByRole('alertdialog')).toContainText(told);
      await button(page, 'OK').click();
    } else {
      await expect(page).toHaveURL('/user-profile');
    }
    await expect(page.getByRole('alert')).toHaveCount(0);
    await logIn(page, { ...customer, passcode: '2468' }, 'en');
  });

for (const go of ['cut', 'lose'] as const)
  test(`a deleted card is gone when the line breaks (${go})`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, 'en');
    await expect(page).toHaveURL('/home/home');
    await wallet.goWrong({ path: 'topup-cards/', do: go, walletNumber: customer.walletNumber });
    await page.goto('/menu/add-balance-card-manage');
    await button(page, 'Delete card 4821').click();
    await button(page, 'Confirm').click();
    if (go === 'lose') {
      await expect(page.getByRole('alertdialog')).toContainText('check your saved cards');
      await button(page, 'OK').click();
    }
    await expect(page.getByRole('listitem').filter({ hasText: 'XXXX' })).toHaveText([/0937/]);
    await expect(page.getByRole('alert')).toHaveCount(0);
  });

for (const go of ['cut', 'lose'] as const)
  test(`a new member is registered when the line breaks (${go})`, async ({ page, wallet }) => {
    const customer = await wallet.customer('new');
    await askForCode(page, customer, 'en');
    await typeCode(page, '1234');
    await expect(page.getByText(SIGN_UP.en.passcode)).toBeVisible();
    await wallet.goWrong({ path: 'user/register', do: go, walletNumber: customer.walletNumber });
    await typeDigits(page, '2468');
    if (go === 'lose') {
      // The next code finds out that the wallet exists.
      await button(page, SIGN_UP.en.next).click();
      await typeCode(page, '1234');
      await expect(page.getByText(SIGN_UP.en.login)).toBeVisible();
      await typeDigits(page, '2468');
    }
    await expect(button(page, 'Verify')).toBeVisible();
  });

test('after the end of a session every button works again', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  const { walletNumber } = customer;
  const endSession = await holdSessionEnd(page, 'qp-vouchers/is-active');
  await logIn(page, customer, 'en');
  const sendNumber = async (): Promise<void> => {
    await expect(page).toHaveURL('/home/home');
    await page.locator('.header .avatar').click();
    await page.getByRole('link', { name: 'VAT number' }).click();
    await page.getByLabel('I have a VAT number', { exact: true }).check();
    await page.getByRole('textbox').fill('310122393500003');
    await button(page, 'Submit').click();
  };
  await expect(page.locator('.amount-main')).toContainText('8,250.75');
  await wallet.goWrong({ path: '/update', do: 'hang', walletNumber });
  const sent = page.waitForRequest('**/update');
  await sendNumber();
  await sent;
  endSession();
  await expect(page.getByText('Your session has ended')).toBeVisible();
  await typeDigits(page, customer.passcode);
  await sendNumber();
  await expect(page.getByText('310122393500003')).toBeVisible();
});

test('after the end of a session codes are sent again', async ({ page, wallet }) => {
  const customer = await wallet.customer('dormant');
  const { walletNumber } = customer;
  const endSession = await holdSessionEnd(page, 'qp-vouchers/is-active');
  await wallet.goWrong({ path: 'reactivate/prepare', do: 'hang', walletNumber });
  await openLogin(page, customer, 'en');
  await typeDigits(page, customer.passcode);
  const sent = page.waitForRequest('**/reactivate/prepare');
  await button(page, 'Reactivate wallet').click();
  await sent;
  endSession();
  await expect(page.getByText('Your session has ended')).toBeVisible();
  await typeDigits(page, customer.passcode);
  await button(page, 'Reactivate wallet').click();
  await typeCode(page, '1234');
  await expect(page).toHaveURL('/home/home');
});
