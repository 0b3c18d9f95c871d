import type { Page } from '@playwright/test';
import { DIRECT, openNetwork, row } from './support/beneficiaries.ts';
import { button, COMMON, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    add: 'إضافة مستفيد جديد',
    previous: 'السابق',
    ok: 'حسناً',
    country: 'الدولة',
    egypt: 'مصر',
    southAfrica: 'جنوب أفريقيا',
    india: 'الهند',
    currency: 'العملة',
    pound: 'جنيه مصري',
    rand: 'راند جنوب أفريقي',
    rupee: 'روبية هندية',
    payout: 'طريقة الاستلام',
    cash: 'استلام نقدي',
    deposit: 'إيداع في حساب',
    account: 'حساب بنكي',
    bank: 'اسم البنك',
    deccan: 'بنك الدكن',
    bankCode: 'رمز البنك',
    required: 'حقل اسم البنك مطلوب',
    fraud: 'الحماية من الاحتيال',
    relation: 'صلة القرابة',
    sibling: 'أخ أو أخت',
    region: 'المنطقة',
    kerala: 'كيرلا',
    other: 'أخرى',
    added: 'تمت إضافة المستفيد بنجاح',
    activation: 'تفعيل المستفيد',
    update: 'تحديث المستفيد',
    edit: 'تعديل الاسم المختصر للمستفيد',
    updated: 'تم تحديث المستفيد بنجاح',
    needsUpdate: 'يحتاج إلى تحديث',
  },
  en: {
    add: 'Add new beneficiary',
    previous: 'Previous',
    ok: 'OK',
    country: 'Country',
    egypt: 'Egypt',
    southAfrica: 'South Africa',
    india: 'India',
    currency: 'Currency',
    pound: 'Egyptian pound',
    rand: 'South African rand',
    rupee: 'Indian rupee',
    payout: 'Payout method',
    cash: 'Cash pick-up',
    deposit: 'Deposit to account',
    account: 'Bank account',
    bank: 'Bank name',
    deccan: 'Deccan Bank',
    bankCode: 'Bank code',
    required: 'Bank name field is required',
    fraud: 'Protect yourself from fraud',
    relation: 'Relationship',
    sibling: 'Brother or sister',
    region: 'Region',
    kerala: 'Kerala',
    other: 'Other',
    added: 'Beneficiary added successfully',
    activation: 'Activate beneficiary',
    update: 'Update beneficiary',
    edit: 'Edit beneficiary nickname',
    updated: 'Beneficiary updated successfully',
    needsUpdate: 'Needs update',
  },
};

const HUB = '/international-transfers/beneficiaries-transactions';

const field = (page: Page, index: string) => page.locator(`input[name="${index}"]`);

async function pick(page: Page, list: string, entry: string): Promise<void> {
  await page.locator('.select:visible', { hasText: list }).click();
  await page.getByRole('dialog').getByRole('button', { name: entry, exact: true }).click();
}

async function fill(page: Page, answers: Record<string, string>): Promise<void> {
  for (const [index, text] of Object.entries(answers)) await field(page, index).fill(text);
}

const ANSWERS = {
  'BENEF.ACC.NO': 'ZA7700451203',
  'BEN.ADDRESS': '12 Beach Road',
  'BEN.BIRTH.DATE': '17/04/1990',
  'BEN.MOBILE': '0918845002',
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  test(`${language}: nobody is added to Western Union without the bank that pays out`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await openNetwork(page, language);
    await page.getByRole('button', { name: texts.add }).click();
    await pick(page, texts.country, texts.egypt);
    await pick(page, texts.currency, texts.pound);
    await pick(page, texts.payout, texts.deposit);
    await field(page, 'shortName').fill('Thandi');
    await button(page, texts.next).click();
    await expect(page.getByText(texts.required)).toBeVisible();
    await expect(field(page, 'bankCode')).toBeHidden();

    await pick(page, texts.country, texts.southAfrica);
    await pick(page, texts.currency, texts.rand);
    await pick(page, texts.payout, texts.deposit);
    await field(page, 'bankCode').fill('ZA42');
    await button(page, texts.next).click();
    await fill(page, { ...ANSWERS, 'BEN.FRST.NAME': 'Thandi', 'BEN.LAST.NAME': 'Dube' });
    await pick(page, texts.relation, texts.sibling);
    await button(page, texts.next).click();
    const notice = page.getByRole('dialog', { name: texts.fraud });
    await notice.getByRole('button', { name: texts.confirm }).click();
    await expect(page.locator('dl')).toContainText('ZA42');
    await button(page, texts.confirm).click();
    await expect(page.locator('.outcome')).toContainText(texts.added);
    await button(page, texts.activation).click();
    await expect(page).toHaveURL(/beneficiary-activation-options$/);
    await page.goBack();
    await expect(page.locator('.outcome')).toContainText(texts.added);
    await page.goBack();
    await expect(page).toHaveURL('/home/home');
  });

  test(`${language}: who is paid in cash needs no bank, and is told what is missing`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await openNetwork(page, language);
    await page.getByRole('button', { name: texts.add }).click();
    await pick(page, texts.country, texts.southAfrica);
    await pick(page, texts.currency, texts.rand);
    await pick(page, texts.payout, texts.cash);
    await field(page, 'shortName').fill('Thandi');
    await button(page, texts.next).click();
    const { 'BENEF.ACC.NO': _, ...answers } = ANSWERS;
    const names = { 'BEN.FRST.NAME': 'Thandi', 'BEN.LAST.NAME': 'Dube' };
    await fill(page, { ...answers, ...names, 'BEN.MOBILE': '091' });
    await pick(page, texts.relation, texts.sibling);

    // The bank describes the form anew, and what was half typed must not stop the customer in silence
    await button(page, texts.previous).click();
    await field(page, 'shortName').fill('Sister');
    await button(page, texts.next).click();
    await expect(field(page, 'BEN.LAST.NAME')).toHaveValue('Dube');
    const notice = page.getByRole('dialog', { name: texts.fraud });
    const confirm = notice.getByRole('button', { name: texts.confirm });
    await button(page, texts.next).click();
    await confirm.click();
    await expect(page.locator('.field-error')).toBeInViewport();
    await fill(page, { 'BEN.MOBILE': answers['BEN.MOBILE'] });
    await button(page, texts.next).click();
    await confirm.click();
    await expect(page.locator('dl')).not.toContainText(texts.bank);

    // Neither way back loses what was typed
    await button(page, texts.back).click();
    await expect(field(page, 'BEN.LAST.NAME')).toHaveValue('Dube');
    await page.goBack();
    await expect(field(page, 'shortName')).toHaveValue('Sister');
    await button(page, texts.next).click();
    await button(page, texts.next).click();
    await confirm.click();
    await button(page, texts.confirm).click();
    await expect(page.locator('.outcome')).toContainText(texts.added);
  });

  test(`${language}: who is added to the direct network may be related in other ways`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await openNetwork(page, language, DIRECT);
    await page.getByRole('button', { name: texts.add }).click();
    await pick(page, texts.payout, texts.account);
    await pick(page, texts.country, texts.india);
    await pick(page, texts.bank, texts.deccan);
    await pick(page, texts.currency, texts.rupee);
    await field(page, 'shortName').fill('Leila');
    await button(page, texts.next).click();
    await fill(page, { ...ANSWERS, 'BENEF.NAME': 'Leila Rahman' });
    await pick(page, texts.region, texts.kerala);
    await pick(page, texts.relation, texts.other);
    await button(page, texts.next).click();
    await expect(page).toHaveURL(/add-orvex-direct-beneficiary$/);
    await page.locator('[id="BEN.RELATION-other"]').fill('Cousin');
    await button(page, texts.next).click();
    await expect(page.locator('dl')).toContainText(/- *Cousin/);

    // The list tells whether a lost addition has arrived, and the confirmation has none left to send
    const { walletNumber } = customer;
    await wallet.goWrong({ path: 'beneficiaries/quorvin-express', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    await page.getByRole('alertdialog').getByRole('button').click();
    await expect(page).toHaveURL(HUB);
    await expect(row(page, 'Leila Rahman')).toHaveCount(1);
    await page.goForward();
    await expect(page).toHaveURL(/add-orvex-direct-beneficiary$/);
    await page.goForward();
    await expect(page).toHaveURL(HUB);
  });

  test(`${language}: an edit changes nobody but who is shown`, async ({ page, wallet }) => {
    await logIn(page, await wallet.customer(), language);
    await openNetwork(page, language);
    await row(page, 'Amina Rahman').getByRole('button').click();
    await page.getByRole('dialog').getByRole('button', { name: texts.edit }).click();
    await field(page, 'nickname').fill('Never saved');
    await button(page, texts.next).click();
    await button(page, texts.back).click();

    await expect(row(page, 'Mona Farouk')).toContainText(texts.needsUpdate);
    await row(page, 'Mona Farouk').getByRole('radio').click();
    await button(page, texts.update).click();
    await field(page, 'nickname').fill('Mum');
    await expect(page.locator('pay-dynamic-fields input')).toHaveCount(1);
    await button(page, texts.next).click();
    await expect(page).toHaveURL(/edit-beneficiary$/);
    await field(page, 'BEN.MOBILE').fill('0100200300');
    await button(page, texts.next).click();
    await button(page, texts.confirm).click();
    const told = page.getByRole('alertdialog', { name: texts.updated });
    await told.getByRole('button', { name: texts.ok }).click();
    await expect(page).toHaveURL(HUB);
    await expect(row(page, 'Mona Farouk')).toContainText('Mum');
    await expect(row(page, 'Mona Farouk')).not.toContainText(texts.needsUpdate);
    await expect(page.getByText('Never saved')).toHaveCount(0);
    await page.goForward();
    await expect(page).toHaveURL(/edit-beneficiary$/);
    await page.goForward();
    await expect(page).toHaveURL(HUB);
  });
}

test('the arrow leads on while the browser still returns to the form whose step Back has closed', async ({
  page,
  wallet,
}) => {
  const texts = TEXTS.en;
  await logIn(page, await wallet.customer(), 'en');
  await openNetwork(page, 'en');
  await page.getByRole('button', { name: texts.add }).click();
  await pick(page, texts.country, texts.southAfrica);
  await pick(page, texts.currency, texts.rand);
  await pick(page, texts.payout, texts.cash);
  await field(page, 'shortName').fill('Thandi');
  await button(page, COMMON.en.next).click();
  await expect(field(page, 'BEN.MOBILE')).toBeVisible();
  await page.evaluate(() => {
    history.forward = () => undefined;
    history.back();
  });
  await expect(field(page, 'shortName')).toBeVisible();
  await button(page, COMMON.en.back).click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Western Union');
});
