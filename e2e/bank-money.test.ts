import type { Browser, Page } from '@playwright/test';
import type { Customer } from '../backend/bank/customer.ts';
import { expect, logIn, test } from './support/wallet.ts';

type Body = Record<string, unknown>;

/** The bank as the application of a customer who is logged in talks to it. */
async function bankOf(browser: Browser, customer: Customer) {
  const page: Page = await browser.newPage();
  await logIn(page, customer);
  await expect(page.locator('.amount-main')).toContainText('8,250.75');
  return (path: string, body?: Body, id?: string): Promise<{ status: Body; response: Body }> =>
    page.evaluate(
      async ([address, data, key]) => {
        const stores: Record<string, string> = { ...localStorage, ...sessionStorage };
        const answer = await fetch(address, {
          method: data ? 'POST' : 'GET',
          headers: {
            Authorization: stores['app-token'],
            'Content-Type': 'application/json',
            ...(key && { 'Idempotency-Key': key }),
          },
          body: data,
        });
        return answer.json();
      },
      [`/quorvinpay/${path}`, body && JSON.stringify(body), id] as const,
    );
}

test('a money request is paid once, out of one wallet into the other', async ({
  browser,
  wallet,
}) => {
  const [asker, payer] = [await wallet.customer(), await wallet.customer()];
  const [ask, pay] = [await bankOf(browser, asker), await bankOf(browser, payer)];
  const requests = [{ mobileNumber: payer.mobileNumber, amount: 50.5 }];
  await ask(`transfer-management/v1/${asker.walletNumber}/money-request`, { requests });

  const own = `transfer-management/v1/${payer.walletNumber}/money-requests`;
  const pending = await pay(`${own}?mode=TO&state=initiated`);
  const [{ transactionId }] = pending.response['requests'] as { transactionId: string }[];
  const execute = () => pay(`${own}/${transactionId}/manage?function=execute`, {});
  expect((await execute()).status).toMatchObject({ type: 'SUCCESS' });
  expect((await execute()).status).toMatchObject({ type: 'ERROR' });
  const balance = async (bank: typeof ask, { walletNumber }: Customer) =>
    (await bank(`core-management/v1/wallet/${walletNumber}`)).response['availableBalance'];
  expect([await balance(ask, asker), await balance(pay, payer)]).toEqual([8301.25, 8200.25]);
});

test('a payment that the receiver may not take stays with the payer', async ({
  browser,
  wallet,
}) => {
  const limits = [{ name: 'dailyIncomingLimit', limit: 20000, remaining: 50 }];
  const [asker, payer] = [await wallet.customer('complete', { limits }), await wallet.customer()];
  const [ask, pay] = [await bankOf(browser, asker), await bankOf(browser, payer)];
  const requests = [{ mobileNumber: payer.mobileNumber, amount: 50.5 }];
  const asked = await ask(`transfer-management/v1/${asker.walletNumber}/money-request`, {
    requests,
  });
  expect(asked.status).toMatchObject({ type: 'SUCCESS' });

  const own = `transfer-management/v1/${payer.walletNumber}/money-requests`;
  const open = async () =>
    (await pay(`${own}?mode=TO&state=initiated`)).response['requests'] as Body[];
  const [{ transactionId }] = await open();
  const refused = await pay(`${own}/${transactionId}/manage?function=execute`, {});
  expect(refused.status).toMatchObject({ code: 'E200056' });
  const { response } = await pay(`core-management/v1/wallet/${payer.walletNumber}`);
  expect(response['availableBalance']).toBe(8250.75);
  expect(await open()).toHaveLength(1);
});

test('only the last code of a flow counts', async ({ browser, wallet }) => {
  const customer = await wallet.customer();
  const bank = await bankOf(browser, customer);
  const points = `cards-management/v1/${customer.walletNumber}/bevola-topup/redeem-points`;
  const send = async () => (await bank(`${points}/prepare`, {})).response['otpRef'];
  const confirm = async (otpRef: unknown) => {
    const body = { otp: '1234', otpRef, redeemPoints: 1000, redeemAmount: 10 };
    return (await bank(`${points}/confirm`, body)).status['code'];
  };
  const [first, last] = [await send(), await send()];
  expect([await confirm(first), await confirm(last)]).toEqual(['E430122', 'I000000']);
});

test('what the bank has done is never done again for a copy of the request', async ({
  browser,
  wallet,
}) => {
  const customer = await wallet.customer();
  const { walletNumber } = customer;
  const bank = await bankOf(browser, customer);
  const own = `core-management/v1/wallet/${walletNumber}`;
  const points = `cards-management/v1/${walletNumber}/bevola-topup/redeem-points`;
  const redeem = async (id: string): Promise<string> => {
    const { otpRef } = (await bank(`${points}/prepare`, {})).response;
    const body = { otp: '1234', otpRef, redeemPoints: 1000, redeemAmount: 10 };
    const sending = Array.from({ length: id === 'twice' ? 2 : 1 }, () =>
      bank(`${points}/confirm`, body, id).then(
        ({ status }) => status['code'] as string,
        () => 'lost',
      ),
    );
    return (await Promise.all(sending)).join();
  };
  const cases = [
    { id: 'twice', go: 'slow', told: 'I000000,I000000', balance: 8260.75 },
    // The browser sends its copy by itself.
    { id: 'cut', go: 'cut', told: 'I000000', balance: 8270.75 },
    { id: 'lost', go: 'lose', told: 'lost', balance: 8280.75 },
  ] as const;
  for (const { id, go, told, balance } of cases) {
    await wallet.goWrong({ path: 'redeem-points/confirm', do: go, delay: 300, walletNumber });
    expect(await redeem(id)).toBe(told);
    expect((await bank(own)).response['availableBalance']).toBe(balance);
  }
  await wallet.goWrong({ path: 'limits', do: 'lose', walletNumber });
  await expect(bank(`${own}/limits`)).rejects.toThrow('fetch');
  expect((await bank(`${own}/limits`)).status).toMatchObject({ type: 'SUCCESS' });
});

test('what a customer tells about themselves is kept', async ({ browser, wallet }) => {
  const customer = await wallet.customer('profileMissing');
  const bank = await bankOf(browser, customer);
  const own = `core-management/v1/wallet/${customer.walletNumber}`;
  await bank(`${own}/update`, {
    userContactInfo: { city: '3', postalCode: '12345' },
    addressDetails: { street: 'King Fahd Road' },
  });
  await bank(`${own}/update`, { userContactInfo: { preferedLanguage: 'en' }, isPep: true });
  expect((await bank(own)).response).toMatchObject({
    userContactInfo: { city: '3', postalCode: '12345', preferedLanguage: 'en' },
    addressDetails: { street: 'King Fahd Road' },
    nationalAddressComplete: true,
    accountBasicInfoCompleted: false,
    userUnderReview: true,
    walletRisk: 'H',
  });
});
