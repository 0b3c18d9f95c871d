import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { Customer } from '../backend/bank/customer.ts';
import { phoneCalls, pretendPhone } from './support/phone.ts';
import { button, COMMON, expect, LANGUAGES, logIn, test, typeDigits } from './support/wallet.ts';

const TEXTS = {
  ar: {
    vat: 'الرقم الضريبي',
    noVat: 'إضافة الرقم الضريبي',
    hasVat: 'لدي رقم ضريبي',
    submit: 'إرسال',
    edit: 'تعديل',
    sources: ['مكتبة الصور', 'التقاط صورة'],
    save: 'حفظ',
    passcode: 'تغيير رمز الدخول',
    show: 'إظهار رمز الدخول',
    language: 'اللغة',
    camera: 'يرجى السماح بالوصول إلى الكاميرا',
    settings: 'الإعدادات',
  },
  en: {
    vat: 'VAT number',
    noVat: 'Add VAT number',
    hasVat: 'I have a VAT number',
    submit: 'Submit',
    edit: 'Edit',
    sources: ['Photo library', 'Take photo'],
    save: 'Save',
    passcode: 'Change passcode',
    show: 'Show passcode',
    language: 'Language',
    camera: 'Please allow access to the camera',
    settings: 'Settings',
  },
};
const VAT_NUMBER = '310122393500003';
const REFUSAL = 'E430210';

const setting = (page: Page, name: string) => page.locator('.rows .row').filter({ hasText: name });
const photo = (page: Page) => page.locator('img.avatar');

async function openProfile(page: Page): Promise<void> {
  await expect(page).toHaveURL(/home\/home$/);
  await page.locator('.header .avatar').click();
  await expect(page).toHaveURL(/user-profile$/);
}

async function choosePhoto(page: Page, source: string, edit: string): Promise<void> {
  await openProfile(page);
  await page.getByRole('link', { name: edit, exact: true }).click();
  await page.locator('orva-profileImage .row').first().click();
  await button(page, source).click();
}

/** The next run of the application on the same phone. */
async function startAnew(last: Page): Promise<Page> {
  const page = await last.context().newPage();
  await last.close();
  return page;
}

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  const refusal = ({ walletNumber }: Customer) =>
    ({ path: '/update', do: 'code', code: REFUSAL, walletNumber }) as const;

  test(`${language}: VAT number and language last, and a refused number is not shown`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await openProfile(page);

    const sendNumber = async (): Promise<void> => {
      await page.getByLabel(texts.hasVat, { exact: true }).check();
      await page.getByRole('textbox').fill(VAT_NUMBER);
      await button(page, texts.submit).click();
    };
    await setting(page, texts.vat).click();
    await wallet.goWrong(refusal(customer));
    await sendNumber();
    await expect(page.getByText(REFUSAL)).toBeVisible();
    await page.goBack();
    await expect(page.getByText(texts.noVat)).toBeVisible();
    await page.goForward();
    await sendNumber();
    await expect(page.getByText(VAT_NUMBER)).toBeVisible();

    const other = language === 'ar' ? 'en' : 'ar';
    await setting(page, texts.language).click();
    await page.locator(`.row[lang=${other}]`).click();

    await expect(page).toHaveURL(/home\/home$/);
    await expect(page).toHaveTitle({ ar: 'الرئيسية', en: 'Home' }[other]);
    const next = await startAnew(page);
    await next.goto('/');
    await typeDigits(next, customer.passcode);
    await openProfile(next);
    await expect(next.locator('html')).toHaveAttribute('lang', other);
    await expect(next.getByText(VAT_NUMBER)).toBeVisible();
  });

  test(`${language}: a photo from either source is small, and kept once the bank has it`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await openProfile(page);
    await page.getByRole('link', { name: texts.edit, exact: true }).click();
    for (const source of texts.sources) {
      await page.locator('orva-profileImage .row').first().click();
      const chooser = page.waitForEvent('filechooser');
      await button(page, source).click();
      await (await chooser).setFiles('src/assets/img/founding-theme/sun.png');
    }
    await wallet.goWrong(refusal(customer));
    await button(page, texts.save).click();
    await expect(page.getByText(REFUSAL)).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('profile_photo'))).toBeNull();
    await button(page, texts.save).click();
    await expect(page).toHaveURL(/user-profile$/);
    await expect(photo(page)).toHaveAttribute('src', /^data:image\/jpeg;base64,/);
    const size = (image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight];
    await expect.poll(() => photo(page).evaluate(size)).toEqual([150, 150]);

    // A phone without a copy of the photo gets it from the bank.
    await page.evaluate(() => localStorage.removeItem('profile_photo'));
    await logIn(page, customer, language);
    await expect(photo(page)).toBeVisible();
  });

  test(`${language}: a phone that no longer asks for the camera leads to its settings`, async ({
    page,
    wallet,
  }) => {
    const refused = { camera: 'denied' };
    const answers = {
      'Camera.checkPermissions': refused,
      'Camera.requestPermissions': refused,
    };
    await pretendPhone(page, { answers });
    await logIn(page, await wallet.customer(), language);
    await choosePhoto(page, texts.sources[1], texts.edit);
    const question = page.getByRole('alertdialog').filter({ hasText: texts.camera });
    await button(question, texts.settings).click();
    const asked = async () => (await phoneCalls(page)).map(([call]) => call);
    await expect.poll(asked).toContain('NativeSettings.open');
  });

  test(`${language}: after a new passcode the fingerprint still logs in`, async ({
    page,
    wallet,
  }) => {
    await pretendPhone(page);
    await logIn(page, await wallet.customer('complete', { bioRecognition: true }), language);
    await openProfile(page);
    await setting(page, texts.passcode).click();
    await typeDigits(page, '13572468');
    await button(page, texts.show).click();
    await expect(page.locator('li').filter({ hasText: /\d/ })).toHaveText(['2', '4', '6', '8']);
    await button(page, texts.save).click();
    await expect(page.getByText(texts.saved)).toBeVisible();
    await expect(page).toHaveURL(/user-profile$/);

    const next = await startAnew(page);
    await pretendPhone(next);
    await next.goto('/');
    await expect(next).toHaveURL(/home\/home$/);
  });

  test(`${language}: a login by fingerprint that is switched off stays off`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer('complete', { bioRecognition: true });
    await pretendPhone(page);
    await logIn(page, customer, language);
    await openProfile(page);
    await page.getByRole('switch').uncheck();
    await expect(page.getByText(texts.saved)).toBeVisible();

    const next = await startAnew(page);
    await pretendPhone(next);
    await next.goto('/');
    await typeDigits(next, customer.passcode);
    await openProfile(next);
    await expect(next.getByRole('switch')).not.toBeChecked();
    const asked = (await phoneCalls(next)).map(([call]) => call);
    expect(asked).not.toContain('BiometricAuthNative.internalAuthenticate');
  });
}

test('a reload keeps the whole name', async ({ page, wallet }) => {
  await logIn(page, await wallet.customer());
  await openProfile(page);
  await page.reload();
  await expect(page.getByText('Layan Saad', { exact: true })).toBeVisible();
});

test('a wrong passcode is refused and can be corrected, also after a reload', async ({
  page,
  wallet,
}) => {
  const { save } = TEXTS.ar;
  await logIn(page, await wallet.customer());
  await expect(page).toHaveURL(/home\/home$/);
  await page.goto('/user-profile/reset');
  await typeDigits(page, '99992468');
  await button(page, save).click();
  await expect(page.getByText('E430043')).toBeVisible();
  await expect(page.locator('li.is-filled')).toHaveCount(8);
  await expect(page.locator('.busy')).toHaveCount(0);
  for (let digits = 8; digits; digits--) await page.keyboard.press('Backspace');
  await page.keyboard.type('13572468');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/user-profile$/);
});

const SMALL_COPY = readFileSync('src/assets/img/founding-theme/sun.png', 'base64');
for (const { answer, permission, shown } of [
  { answer: 'a first no', permission: 'prompt-with-rationale', shown: false },
  { answer: 'a photo of a kind that the page cannot read', permission: 'granted', shown: true },
])
  test(`the camera of a phone gives ${answer}`, async ({ page, wallet }) => {
    const { sources, edit, save } = TEXTS.en;
    await pretendPhone(page, {
      answers: {
        'Camera.requestPermissions': { camera: permission },
        'Camera.takePhoto': { webPath: '/photo.heic', thumbnail: SMALL_COPY },
      },
    });
    await logIn(page, await wallet.customer(), 'en');
    await choosePhoto(page, sources[1], edit);
    const asked = async () => (await phoneCalls(page)).map(([call]) => call);
    await expect.poll(asked).toContain('Camera.requestPermissions');
    await expect(button(page, save)).toBeEnabled({ enabled: shown });
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    expect((await asked()).includes('Camera.takePhoto')).toBe(shown);
  });
