import type { Page } from '@playwright/test';
import type { PhoneContact } from './support/contacts.ts';
import { phoneCalls, pretendPhone } from './support/phone.ts';
import { expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: { send: 'تحويل إلى محفظة', next: 'التالي', settings: 'الإعدادات', cancel: 'إلغاء' },
  en: { send: 'Send money', next: 'Next', settings: 'Settings', cancel: 'Cancel' },
};

const contact = (display: string, ...numbers: string[]): PhoneContact => ({
  id: display,
  displayName: display,
  phoneNumbers: numbers.map((value) => ({ type: 'MOBILE', value })),
});
const contacts = [
  contact('Reem', '0112345678'),
  contact('هند', '966 55 000 1234', '+966 (0)55 000 1234'),
];

/** In the list, and once more above it when chosen. */
const person = (page: Page, name: string) => page.getByRole('checkbox', { name });

for (const language of LANGUAGES) {
  const texts = TEXTS[language];
  const send = (page: Page) => page.getByRole('button', { name: texts.send }).click();

  async function chooseByNumber(page: Page): Promise<void> {
    await page.getByRole('searchbox').fill('+966 59 999 9999');
    await person(page, '0599999999').click();
    await expect(page.getByRole('button', { name: texts.next })).toBeEnabled();
  }

  test(`${language}: persons of the phone, and a typed number`, async ({ page, wallet }) => {
    await pretendPhone(page, { contacts });
    await logIn(page, await wallet.customer(), language);
    await send(page);
    await expect(page.getByRole('checkbox')).toHaveText([/هند.*0550001234/]);
    await person(page, 'هند').click();
    await chooseByNumber(page);
    await page.getByRole('searchbox').fill('');
    // The row that the search had found goes; the chosen number stays above the list.
    await expect(person(page, '0599999999')).toHaveCount(1);
    await person(page, '0599999999').click();
    await expect(page.getByRole('checkbox', { checked: true })).toHaveText([/هند/, /هند/]);
  });

  test(`${language}: an empty phone book leads on`, async ({ page, wallet }) => {
    await pretendPhone(page, { contacts: [] });
    await logIn(page, await wallet.customer(), language);
    await send(page);
    await chooseByNumber(page);
  });

  test(`${language}: contacts that stay private lead on`, async ({ page, wallet }) => {
    await pretendPhone(page, { contacts: 'refused' });
    await logIn(page, await wallet.customer(), language);
    await send(page);
    await page.getByRole('button', { name: texts.settings }).click();
    const asked = async () => (await phoneCalls(page)).map(([name]) => name);
    await expect.poll(asked).toContain('NativeSettings.open');
    await expect(page).toHaveURL('/home/home');

    await send(page);
    await page.getByRole('button', { name: texts.cancel }).click();
    await chooseByNumber(page);
  });
}

test('a lookup that fails leaves the dashboard usable', async ({ page, wallet }) => {
  await pretendPhone(page, { contacts });
  const customer = await wallet.customer();
  await logIn(page, customer, 'en');
  await wallet.goWrong({ path: 'friends', do: 'fail', walletNumber: customer.walletNumber });
  const send = page.getByRole('button', { name: 'Send money' });
  await send.click();
  await page.locator('pay-alert').getByRole('button', { name: 'Close' }).click();
  await send.click();
  await expect(person(page, 'هند')).toBeVisible();
});

test('among 5,000 contacts every letter narrows the list', async ({ page, wallet }) => {
  test.slow();
  const many = Array.from({ length: 5000 }, (_, index) =>
    contact(`Person ${index}`, `+9665${10000000 + index}`),
  );
  await pretendPhone(page, { contacts: many });
  await logIn(page, await wallet.customer(), 'en');
  await page.getByRole('button', { name: 'Send money' }).click();
  const rows = page.getByRole('checkbox');
  await expect(rows).toHaveCount(50);
  await rows.last().scrollIntoViewIfNeeded();
  await expect(rows).toHaveCount(100);
  await page.getByRole('searchbox').pressSequentially('n 4999');
  await expect(rows).toHaveText([/Person 4999/]);
});
