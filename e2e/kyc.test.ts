import type { Page } from '@playwright/test';
import { button, COMMON, expect, type Language, LANGUAGES, logIn, test } from './support/wallet.ts';

// Every walk fills in many fields.
test.describe.configure({ timeout: 90_000 });

const TEXTS = {
  ar: {
    addBalance: 'إضافة رصيد',
    waysToAdd: 'نسخ رقم الآيبان',
    update: 'تحديث',
    close: 'إغلاق',
    occupation: ['المهنة', 'مهندس'],
    highRisk: ['المهنة', 'قاض'],
    employer: 'اسم جهة العمل',
    source: ['مصدر الدخل', 'راتب'],
    income: ['الدخل الشهري', 'من 9,000 إلى 13,999 ريال سعودي'],
    office: 'هل أنت من الأشخاص المعرضين سياسياً؟',
    city: ['اسم المدينة', 'جدة'],
    address: ['الحي', 'اسم الشارع', 'الرمز البريدي', 'الرقم الإضافي', 'رقم الوحدة', 'رقم المبنى'],
    done: 'شكراً لك!',
    call: 'اتصل الآن',
    later: 'لاحقاً',
  },
  en: {
    addBalance: 'Add balance',
    waysToAdd: 'Copy IBAN',
    update: 'Update',
    close: 'Close',
    occupation: ['Occupation', 'Engineer'],
    highRisk: ['Occupation', 'Judge'],
    employer: 'Employer name',
    source: ['Income source', 'Salary'],
    income: ['Monthly income', '9,000 to 13,999 SAR'],
    office: 'Are you a politically exposed person?',
    city: ['City name', 'Jeddah'],
    address: [
      'District',
      'Street name',
      'Postal code',
      'Additional number',
      'Unit number',
      'Building number',
    ],
    done: 'Thank you!',
    call: 'Call now',
    later: 'Later',
  },
};

type Texts = (typeof TEXTS)[Language];

async function choose(page: Page, [picker, item]: string[]): Promise<void> {
  await page.locator('pay-input-list').getByRole('button', { name: picker }).click();
  await button(page, item).click();
}

/** From the strip on the dashboard to the first step. */
async function startUpdate(page: Page, texts: Texts): Promise<void> {
  await page.locator('.strip').click();
  await page.getByRole('dialog').filter({ visible: true }).getByText(texts.update).last().click();
  await expect(page).toHaveURL(/update-profile-information$/);
}

async function fillWork(page: Page, texts: Texts): Promise<void> {
  await choose(page, texts.occupation);
  await page.getByLabel(texts.employer).fill('Najd Bakeries');
  await choose(page, texts.source);
  await choose(page, texts.income);
}

async function fillAddress(page: Page, texts: Texts): Promise<void> {
  await choose(page, texts.city);
  const entries = ['Al Olaya', 'King Fahd Road', '12211', '6712', '4', '3421'];
  for (const [index, label] of texts.address.entries())
    await page.getByLabel(label).fill(entries[index]);
}

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  test(`${language}: the missing data are told in steps, with ways back, and free the locked services`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer('profileMissing'), language);
    await button(page, texts.addBalance).click();
    await expect(page.locator('.message').filter({ visible: true })).toBeVisible();
    await page.keyboard.press('Escape');

    await startUpdate(page, texts);
    await button(page, texts.close).click();
    await expect(page).toHaveURL(/home\/home$/);
    await expect(page.locator('.strip')).toBeFocused();

    await startUpdate(page, texts);
    await fillWork(page, texts);
    await button(page, texts.next).click();
    await expect(page).toHaveURL(/update-national-address$/);
    await expect(page.getByRole('dialog').filter({ visible: true })).toBeFocused();
    await button(page, texts.back).click();
    await expect(page.getByLabel(texts.employer)).toHaveValue('Najd Bakeries');
    await button(page, texts.next).click();
    await expect(page).toHaveURL(/update-national-address$/);
    await button(page, texts.close).click();
    await expect(page).toHaveURL(/home\/home$/);

    await startUpdate(page, texts);
    await button(page, texts.next).click();
    await fillAddress(page, texts);
    await button(page, texts.next).click();
    await expect(page.getByText(texts.done)).toBeVisible();
    await button(page, texts.close).last().click();
    await expect(page).toHaveURL(/home\/home$/);
    await expect(page.locator('.strip')).toBeHidden();
    await button(page, texts.addBalance).click();
    await expect(button(page, texts.waysToAdd)).toBeVisible();
  });

  test(`${language}: a change of its own lasts, and a refused one is not kept`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await expect(page).toHaveURL(/home\/home$/);
    await page.goto('/user-profile/update-profile-information');
    await expect(page.getByLabel(texts.employer)).toHaveValue('Najd Bakeries');
    await expect(button(page, texts.update)).toBeDisabled();
    await page.getByLabel(texts.employer).fill('Hijaz Mills');
    await wallet.goWrong({ path: 'update', do: 'code', code: 'E430210', walletNumber });
    await button(page, texts.update).click();
    await expect(page.getByText(/E430210/)).toBeVisible();
    await page.reload();
    await expect(page.getByLabel(texts.employer)).toHaveValue('Najd Bakeries');

    await page.getByLabel(texts.employer).fill('Hijaz Mills');
    await button(page, texts.update).click();
    await expect(page.getByText(texts.saved)).toBeVisible();
    await expect(page).toHaveURL(/home\/home$/);
    await page.goto('/user-profile/update-profile-information');
    await expect(page.getByLabel(texts.employer)).toHaveValue('Hijaz Mills');

    await page.goto('/user-profile/update-national-address');
    await choose(page, texts.city);
    await button(page, texts.update).click();
    await expect(page.getByText(texts.saved)).toBeVisible();
    await expect(page).toHaveURL(/home\/home$/);
    await page.goto('/user-profile/update-national-address');
    await expect(page.locator('pay-input-list')).toContainText(texts.city[1]);
  });

  test(`${language}: a public office needs a call to the bank`, async ({ page, wallet }) => {
    await logIn(page, await wallet.customer('profileMissing'), language);
    await startUpdate(page, texts);
    await fillWork(page, texts);
    await choose(page, texts.highRisk);
    await page.getByRole('switch', { name: texts.office }).check();
    await button(page, texts.next).click();
    await fillAddress(page, texts);
    await button(page, texts.next).click();
    const call = page.getByRole('link', { name: texts.call }).filter({ visible: true });
    await expect(call).toHaveAttribute('href', /^tel:/);
    await button(page, texts.later).click();
    await expect(page).toHaveURL(/home\/home$/);
    await expect(call).toBeVisible();
  });
}

test('whoever lacked only the first step may close the second', async ({ page, wallet }) => {
  const texts = { ...COMMON.ar, ...TEXTS.ar };
  const wishes = { nationalAddressComplete: true };
  await logIn(page, await wallet.customer('profileMissing', wishes));
  await startUpdate(page, texts);
  await fillWork(page, texts);
  await button(page, texts.next).click();
  await expect(page).toHaveURL(/update-national-address$/);
  await button(page, texts.close).click();
  await expect(page.locator('.strip')).toBeHidden();
  await button(page, texts.addBalance).click();
  await expect(button(page, texts.waysToAdd)).toBeVisible();
});

test.describe('with motion', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('whoever taps again before the first step opens is not asked again after it', async ({
    page,
    wallet,
  }) => {
    const texts = { ...COMMON.ar, ...TEXTS.ar };
    await logIn(page, await wallet.customer('profileMissing'));
    await page.locator('.strip').click();
    const question = page.locator('.message').filter({ visible: true });
    await question.getByText(texts.update).last().click();
    await page.locator('.strip').dispatchEvent('click');
    await expect(page).toHaveURL(/update-profile-information$/);
    await expect(page.getByLabel(texts.employer)).toBeVisible();
    await expect(question).toHaveCount(0);
    await button(page, texts.close).click();
    await expect(page).toHaveURL(/home\/home$/);
    await expect(question).toHaveCount(0);
  });
});

test('Back after the last step leaves the steps and frees the services', async ({
  page,
  wallet,
}) => {
  const texts = { ...COMMON.ar, ...TEXTS.ar };
  await logIn(page, await wallet.customer('addressMissing'));
  await startUpdate(page, texts);
  await button(page, texts.next).click();
  await fillAddress(page, texts);
  await button(page, texts.next).click();
  await expect(page.getByText(texts.done)).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/home\/home$/);
  await expect(page.getByText(texts.done)).toBeHidden();
  await button(page, texts.addBalance).click();
  await expect(button(page, texts.waysToAdd)).toBeVisible();
});
