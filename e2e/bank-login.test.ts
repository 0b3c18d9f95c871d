import { constants, createPublicKey, publicEncrypt } from 'node:crypto';
import type { APIRequestContext } from '@playwright/test';
import { expect, test } from './support/wallet.ts';

type Body = Record<string, unknown>;

/** The bank as a phone talks to it, without the application. */
class Phone {
  private readonly request: APIRequestContext;
  private token = '';
  private key = '';
  private prefix = '';
  private transactionId = '';

  constructor(request: APIRequestContext) {
    this.request = request;
  }

  async prepare(): Promise<void> {
    const { authentication, response } = await this.post('authentication/v1/login/prepare');
    this.transactionId = authentication.transactionId;
    this.key = response.passwordEncryptionKey;
    this.prefix = response.passwordEncryptionPrefix;
  }

  async post(path: string, secrets: Record<string, string> = {}, plain: Body = {}) {
    const authentication = { transactionId: this.transactionId };
    const data: Body = { authentication, ...plain };
    for (const [name, value] of Object.entries(secrets)) data[name] = this.encrypt(value);
    const headers = { Authorization: this.token };
    const answer = await this.request.post(`/quorvinpay/${path}`, { data, headers });
    this.token = answer.headers()['authorization'] ?? this.token;
    return answer.status() === 200 ? await answer.json() : { status: { code: answer.status() } };
  }

  private encrypt(value: string): string {
    const der = Buffer.from(this.key, 'base64');
    const key = createPublicKey({ key: der, format: 'der', type: 'spki' });
    const padding = constants.RSA_PKCS1_PADDING;
    return publicEncrypt({ key, padding }, Buffer.from(this.prefix + value)).toString('base64');
  }
}

const done = { status: { code: 'I000000' } };
const refused = (code: string | number) => ({ status: { code } });

test('a new member registers once, and only after the code', async ({ request, wallet }) => {
  const { mobileNumber, poiNumber } = await wallet.customer('new');
  const phone = new Phone(request);
  await phone.prepare();
  const register = () =>
    phone.post('core-management/v1/user/register', { mobileNumber, poiNumber, passCode: '2468' });
  expect(await register()).toMatchObject(refused('data.invalid'));

  const sent = await phone.post('authentication/v1/login', {
    username: mobileNumber,
    poi: poiNumber,
  });
  const code = { otpRef: sent.response.otpRef, otp: '1234' };
  const confirm = (otp: string) => phone.post('authentication/v1/login/otp', {}, { ...code, otp });
  expect(await confirm('0000')).toMatchObject(refused('E430122'));
  expect(await confirm('1234')).toMatchObject({ ...done, response: { newMember: true } });
  expect(await confirm('1234')).toMatchObject(refused('E430123'));
  expect(await register()).toMatchObject(done);
  expect(await register()).toMatchObject(refused('data.invalid'));
});

test('three wrong passcodes close the wallet until the passcode is replaced', async ({
  request,
  wallet,
}) => {
  const { mobileNumber, poiNumber, walletNumber, passcode } = await wallet.customer();
  const phone = new Phone(request);
  const logIn = async (password: string) => {
    await phone.prepare();
    return phone.post('authentication/v1/login', { username: mobileNumber, password });
  };
  for (const code of ['E430043', 'E430043', 'E430185'])
    expect(await logIn('0000')).toMatchObject(refused(code));
  expect(await logIn(passcode)).toMatchObject(refused('E430185'));

  const numbers = { mobileNumber, poiNumber };
  const path = 'core-management/v1/user/forget-password';
  const sent = await phone.post(`${path}/prepare`, numbers);
  const code = { otpRef: sent.response.otpRef, otp: '1234', walletNumber };
  expect(await phone.post(`${path}/confirm`, { ...numbers, passCode: '2468' }, code)).toMatchObject(
    done,
  );
  expect(await logIn('2468')).toMatchObject(done);
});

test('after the logout the wallet is closed, even with the newest token', async ({
  request,
  wallet,
}) => {
  const { mobileNumber, walletNumber, passcode } = await wallet.customer('dormant');
  const phone = new Phone(request);
  await phone.prepare();
  await phone.post('authentication/v1/login', { username: mobileNumber, password: passcode });
  const reactivate = `core-management/v1/wallet/${walletNumber}/reactivate/prepare`;
  expect(await phone.post(reactivate)).toMatchObject(done);
  expect(await phone.post('authentication/v1/quorvinpay/logout')).toMatchObject(done);
  expect(await phone.post(reactivate)).toMatchObject(refused(403));
});

test('a login to internet banking shows the accounts after a code or a bank token', async ({
  request,
  wallet,
}) => {
  const { mobileNumber, walletNumber, passcode } = await wallet.customer();
  const phone = new Phone(request);
  await phone.prepare();
  await phone.post('authentication/v1/login', { username: mobileNumber, password: passcode });
  const path = `core-management/v1/user/${walletNumber}/quorvin-login`;
  const login = { username: 'customer', password: 'Riyadh-24' };
  const wrong = await phone.post(`${path}/prepare`, { ...login, password: 'guessed' });
  expect(wrong).toMatchObject(refused('E430044'));

  for (const { type, info } of [
    { type: 'smsToken', info: '1234' },
    { type: 'token', info: '123456' },
  ]) {
    const { transactionId } = (await phone.post(`${path}/prepare`, login)).authentication;
    const confirm = (code: string) =>
      phone.post(`${path}/confirm`, login, {
        authentication: { info: code, type, transactionId },
      });
    expect(await confirm('0000')).toMatchObject(refused('E430122'));
    const accounts = [{ accountIndex: '1' }, { accountIndex: '2' }];
    expect(await confirm(info)).toMatchObject({ ...done, response: { accounts } });
  }
});
