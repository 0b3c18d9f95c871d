import type { Page } from '@playwright/test';
import { pretendPhone } from './support/phone.ts';
import { expect, type Language, LANGUAGES, stored, test, typeDigits } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

const WORDS = {
  ar: {
    user: 'اسم المستخدم',
    password: 'كلمة المرور',
    repeated: 'تأكيد كلمة المرور',
    remember: 'تذكرني',
    login: 'تسجيل الدخول',
    forgotten: 'نسيت كلمة المرور؟',
    next: 'التالي',
    enterCode: 'أدخل رمز التفعيل المرسل إلى',
    resend: 'إعادة الإرسال',
    wrongLogin: 'اسم المستخدم أو كلمة المرور غير صحيحة',
    wrongCode: 'رمز التفعيل غير صحيح، يرجى المحاولة مرة أخرى',
    updated: 'تم تحديث كلمة مرورك بنجاح',
    later: 'عذراً، حدث خطأ ما. يرجى المحاولة لاحقاً',
    country: 'دولة المستفيد',
    currency: 'العملة',
    lacksCountry: 'حقل دولة المستفيد مطلوب',
    lacksCurrency: 'حقل العملة مطلوب',
    send: 'التحويل إلى مستفيد جديد',
    countries: ['مصر', 'الفلبين', 'اليمن'],
  },
  en: {
    user: 'User name',
    password: 'Password',
    repeated: 'Confirm password',
    remember: 'Remember me',
    login: 'Log in',
    forgotten: 'Forgot password?',
    next: 'Next',
    enterCode: 'Please enter the 4-digit code sent to',
    resend: 'Resend',
    wrongLogin: 'The user name or password is not correct',
    wrongCode: 'The verification code is not correct, please try again',
    updated: 'Your password was updated successfully',
    later: 'Something went wrong. Please try again later',
    country: 'Destination country',
    currency: 'Currency',
    lacksCountry: 'Destination country field is required',
    lacksCurrency: 'Currency field is required',
    send: 'Send to a new beneficiary',
    countries: ['Egypt', 'Philippines', 'Yemen'],
  },
};
const DASHBOARD = '/master/dashboard';
const PASSWORD = 'Riyadh-24';

/** No other walk of this run has the same. */
const userLike = (name: string): string => `${name}${Math.floor(Math.random() * 1e9)}`;

async function open(page: Page, language: Language, address = '/authenticate'): Promise<void> {
  await stored(page, { LANG: `"${language}"` });
  await page.goto(address);
}

async function logIn(
  page: Page,
  language: Language,
  username: string,
  password = PASSWORD,
  remember = false,
): Promise<void> {
  const words = WORDS[language];
  await page.getByRole('textbox', { name: words.user }).fill(username);
  await page.getByRole('textbox', { name: words.password }).fill(password);
  await page.getByRole('switch', { name: words.remember }).setChecked(remember);
  await page.getByRole('button', { name: words.login, exact: true }).click();
}

/** Reads what the dialog says, and closes it. */
async function expectTold(page: Page, message: string): Promise<void> {
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText(message);
  await dialog.getByRole('button').click();
  await expect(dialog).toHaveCount(0);
}

/** The switches of the bank would meet the walks beside this one. */
async function breakNext(page: Page, path: string): Promise<void> {
  await page.route(`**/vorel/**/${path}`, (route) => route.abort(), { times: 1 });
}

for (const language of LANGUAGES) {
  const words = WORDS[language];

  test(`customers of Vorel log in with a password, and with a code (${language})`, async ({
    page,
  }) => {
    await page.clock.install();
    await open(page, language);
    await logIn(page, language, userLike('reem'), 'wrong');
    await expectTold(page, words.wrongLogin);
    await logIn(page, language, userLike('reem'));
    await expect(page).toHaveURL(DASHBOARD);

    await page.goto('/authenticate');
    await logIn(page, language, userLike('sami'));
    await expect(page).toHaveURL(/verify-code/);
    await expect(page.getByRole('heading')).toHaveText(words.enterCode);
    await typeDigits(page, '1111');
    await expectTold(page, words.wrongCode);
    await expect(page.getByText(/0[01]:\d\d/)).toBeVisible();
    await page.clock.runFor(60_000);
    await breakNext(page, 'resend-otp');
    await page.getByRole('button', { name: words.resend }).click();
    await expectTold(page, words.later);
    await expect(page.getByRole('button', { name: words.resend })).toHaveCount(0);
    for (let digit = 0; digit < 4; digit++) await page.keyboard.press('Backspace');
    await typeDigits(page, '1234');
    await expect(page).toHaveURL(DASHBOARD);
    await page.goBack();
    await expect(page).toHaveURL('/authenticate');
  });

  test(`a finger takes the place of the code, until it is refused (${language})`, async ({
    page,
    context,
    baseURL,
  }) => {
    await pretendPhone(page);
    const secret = { name: 'capacitor-storage_MyVorelID', value: 'huda-secret', url: baseURL };
    await context.addCookies([secret]);
    const username = userLike('huda');
    await open(page, language);
    const refusal = { status: { type: 'ERROR', code: 'E1', desc: 'Not today' } };
    await page.route(
      '**/second-level-authentication',
      (route) => route.fulfill({ json: refusal }),
      {
        times: 1,
      },
    );
    await logIn(page, language, username);
    await expectTold(page, 'Not today');
    await logIn(page, language, username);
    await expect(page).toHaveURL(DASHBOARD);

    await pretendPhone(page, { answers: { 'BiometricAuthNative.internalAuthenticate': 'fails' } });
    await page.goto('/authenticate');
    await logIn(page, language, username);
    await expect
      .poll(async () => (await context.cookies()).map(({ value }) => value))
      .toContain('not-registered');
    await expect(page).toHaveURL('/authenticate');
    await page.getByRole('button', { name: words.login, exact: true }).click();
    await expect(page).toHaveURL(/verify-code/);
    await typeDigits(page, '1234');
    await expect(page).toHaveURL(DASHBOARD);
  });

  test(`a forgotten password gives way to a new one (${language})`, async ({ page }) => {
    const username = userLike('reem');
    await open(page, language);
    await page.getByRole('link', { name: words.forgotten }).click();
    await page.getByRole('textbox', { name: words.user }).fill(username);
    await page.getByRole('button', { name: words.next }).click();
    await expect(page).toHaveURL(/forgot-password-verification/);
    await typeDigits(page, '1234');
    await expect(page).toHaveURL(/new-pass/);
    await page.getByRole('textbox', { name: words.password, exact: true }).fill('Jeddah-25');
    await page.getByRole('textbox', { name: words.repeated }).fill('Jeddah-25');
    await page.getByRole('button', { name: words.login, exact: true }).click();
    await expectTold(page, words.updated);

    await logIn(page, language, username);
    await expectTold(page, words.wrongLogin);
    await logIn(page, language, username, 'Jeddah-25');
    await expect(page).toHaveURL(DASHBOARD);
    for (const address of [/authenticate$/, /forgot-password$/, /authenticate$/]) {
      await page.goBack();
      await expect(page).toHaveURL(address);
    }
  });

  test(`the way to a new beneficiary knows the choice in view (${language})`, async ({ page }) => {
    const [egypt, philippines, yemen] = words.countries;
    const choose = async (label: string, entry: string): Promise<void> => {
      await page.getByRole('button', { name: label }).click();
      await page.getByRole('dialog').getByRole('button', { name: entry }).click();
    };
    const send = page.getByRole('button', { name: words.send });
    const handedOver = async (): Promise<object> => {
      await expect(page).toHaveURL('/master/add-beneficary/basic');
      await expect(page.locator('pre')).not.toBeEmpty();
      return JSON.parse(await page.locator('pre').innerText()) as object;
    };
    await open(page, language, DASHBOARD);
    await expect(async () => {
      await send.click();
      await expect(page.getByText(words.lacksCountry)).toBeVisible({ timeout: 500 });
    }).toPass();
    await breakNext(page, 'remittance-types/EG');
    await choose(words.country, egypt);
    await expectTold(page, words.later);
    await expect(page.getByText(words.lacksCountry)).toHaveCount(0);
    const askedAgain = page.waitForResponse('**/remittance-types/EG');
    await send.click();
    await askedAgain;
    await expect(async () => {
      await send.click();
      await expect(page).toHaveURL('/master/add-beneficary/basic', { timeout: 500 });
    }).toPass();
    expect(await handedOver()).toMatchObject({
      transferBy: { value: 'VOREL' },
      selectedCountry: { value: 'EG', text: egypt },
      selectedCurrency: { value: '', text: '' },
      currencyList: [],
      serviceTypes: [{ value: '500' }],
    });

    await page.goBack();
    await page.getByRole('button', { name: 'Western Union' }).click();
    await choose(words.country, yemen);
    await expect(async () => {
      await send.click();
      await expect(page.getByText(words.lacksCurrency)).toBeVisible({ timeout: 500 });
    }).toPass();
    await breakNext(page, 'currencies/PH');
    await choose(words.country, philippines);
    await expectTold(page, words.later);

    // The types for the first currency never come, and count no longer.
    await page.route('**/remittance-types/PH/PHP', () => undefined);
    await choose(words.country, philippines);
    await choose(words.currency, 'USD');
    await expect(async () => {
      await send.click();
      await expect(page).toHaveURL('/master/add-beneficary/basic', { timeout: 500 });
    }).toPass();
    expect(await handedOver()).toMatchObject({
      transferBy: { value: 'WU' },
      selectedCountry: { value: 'PH' },
      selectedCurrency: { value: 'USD' },
      currencyList: [{ value: 'PHP' }, { value: 'USD' }],
      serviceTypes: [{ value: '000' }],
    });
  });
}

test('the login knows who wants to be remembered on this device', async ({ page }) => {
  const username = userLike('reem');
  await open(page, 'en');
  await logIn(page, 'en', username, PASSWORD, true);
  await expect(page).toHaveURL(DASHBOARD);
  await page.goto('/authenticate');
  await expect(page.getByRole('textbox', { name: WORDS.en.user })).toHaveValue(username);
  await expect(page.getByRole('switch', { name: WORDS.en.remember })).toBeChecked();
});

test('the login opens when its preparation fails', async ({ page }) => {
  await stored(page, { LANG: '"en"' });
  await breakNext(page, 'login/prepare');
  await page.goto('/authenticate');
  await expectTold(page, WORDS.en.later);
  await logIn(page, 'en', userLike('reem'));
  await expect(page).toHaveURL(DASHBOARD);
});
