/*
 * Pays and takes back a traffic fee in each language, and checks the balance after each run. The
 * helpers main and picker find the buttons of whichever step is open, and pick makes one choice
 * from a list. In the first test the balance carries over from the first payment to the second,
 * whose answer is lost, so the order of the two matters. The refund starts with a customer of its
 * own.
 */
import type { Page } from '@playwright/test';
import {
  COMMON,
  expect,
  expectNoWayBack,
  LANGUAGES,
  logIn,
  readUnconfirmed,
  test,
  typeCode,
} from './support/wallet.ts';

/**
 * The entries of regions, cities and offices belong together by position: 0 is Riyadh, Al Kharj
 * and Al Kharj centre, 1 is Makkah, Jeddah and Airport. A change to one list has to be made in the
 * others too.
 */
const TEXTS = {
  ar: {
    tile: 'مدفوعات حكومية',
    biller: 'المرور',
    service: 'نوع الخدمة',
    licence: 'رخصة القيادة',
    permit: 'رخصة الإقامة',
    own: 'استخدام رقم هويتي',
    region: 'المنطقة',
    regions: ['الرياض', 'مكة المكرمة'],
    city: 'المدينة',
    cities: ['الخرج', 'جدة'],
    office: 'مكتب المرور',
    offices: ['وسط الخرج', 'المطار'],
    refund: 'استرداد',
    next: 'سداد جديد',
    border: 'رقم الحدود',
    copied: 'تم النسخ',
  },
  en: {
    tile: 'Government payments',
    biller: 'Traffic',
    service: 'Service type',
    licence: 'Driving licence',
    permit: 'Residence permit',
    own: 'Use my ID number',
    region: 'Region',
    regions: ['Riyadh', 'Makkah'],
    city: 'City',
    cities: ['Al Kharj', 'Jeddah'],
    office: 'Traffic office',
    offices: ['Al Kharj centre', 'Airport'],
    refund: 'Refund',
    next: 'New payment',
    border: 'Border number',
    copied: 'Copied',
  },
};

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  // Found by its place and not by its label, so the same helper serves the form, the summary and
  // the refund.
  const main = (page: Page) => page.locator('.foot button').first();
  const picker = (page: Page, label: string) =>
    page.locator('pay-input-list').getByRole('button', { name: label });

  // place counts from 0 among entries of exactly the same name, so 1 takes the second of them.
  // Waiting for the list to close keeps the next click from landing on it.
  async function pick(page: Page, label: string, entry: string, place = 0): Promise<void> {
    await picker(page, label).click();
    const list = page.getByRole('dialog');
    await list.getByRole('button', { name: entry, exact: true }).nth(place).click();
    await expect(list).toBeHidden();
  }

  test(`${language}: a fee is paid once, and for what was chosen`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    const openBiller = async (): Promise<void> => {
      await page.getByRole('button', { name: texts.tile, exact: true }).click();
      await page.getByRole('button', { name: texts.biller, exact: true }).click();
    };

    await openBiller();
    await pick(page, texts.service, texts.licence);
    await page.getByRole('switch', { name: texts.own }).click();
    // The second round changes the region after city and office were chosen. Both have to fall
    // back to showing their labels, and the button has to stay disabled, or a fee for Makkah could
    // go to an office in Al Kharj.
    for (const place of [0, 1]) {
      await pick(page, texts.region, texts.regions[place]);
      await expect(main(page)).toBeDisabled();
      await expect(picker(page, texts.city)).toHaveText(texts.city);
      await expect(picker(page, texts.office)).toHaveText(texts.office);
      await pick(page, texts.city, texts.cities[place]);
      await pick(page, texts.office, texts.offices[place]);
    }
    // The second click of the pair must not run on through the summary, which is read next.
    await main(page).dblclick();
    await expect(page.locator('pay-rows')).toContainText(customer.poiNumber);
    await expect(page.locator('pay-rows')).toContainText(texts.offices[1]);
    await expect(page.locator('.total')).toContainText('1,234.50');
    await main(page).dblclick();
    await typeCode(page, '1234');
    await expect(page.locator('.outcome')).toBeVisible();
    await page.getByRole('button', { name: texts.next }).click();
    await expect(page).toHaveURL('/governmental-payments');
    await expect(page.locator('qo-search')).toBeVisible();
    // The form, the billers in place of the confirmation, and the receipt.
    for (const part of ['pay-tabs', 'qo-search', '.outcome']) {
      await page.goForward();
      await expect(page.locator(part)).toBeVisible();
    }
    // 8,250.75 - 1,234.50 = 7,016.25. Had the double click on the confirmation paid twice,
    // 5,781.75 would be left.
    await expectNoWayBack(page, '7,016.25');

    await openBiller();
    await pick(page, texts.service, texts.permit, 1);
    // Typed in Arabic digits, the number has to show up in the summary as 3000000001.
    await page.getByRole('textbox', { name: texts.border }).fill('٣٠٠٠٠٠٠٠٠١');
    await main(page).click();
    await expect(page.locator('pay-rows')).toContainText('3000000001');
    // Set up only now, so that the first payment gets its answer and this one doesn't.
    await wallet.goWrong({ path: 'moi/payment', do: 'lose', walletNumber });
    await main(page).click();
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    // 7,016.25 - 1,234.50 = 5,781.75: the fee was taken once, though its answer never came.
    await expectNoWayBack(page, '5,781.75');
  });

  test(`${language}: a fee comes back`, async ({ context, page, wallet }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await logIn(page, await wallet.customer(), language);
    await page.getByRole('button', { name: texts.tile, exact: true }).click();
    await page.getByRole('button', { name: texts.biller, exact: true }).click();
    await page.getByRole('button', { name: texts.refund, exact: true }).click();
    await pick(page, texts.service, texts.permit, 1);
    const number = page.getByRole('textbox', { name: texts.border });
    // This number is refused with an alert and the form stays open, so the same field can be
    // corrected and sent again.
    await number.fill('2000000001');
    await main(page).click();
    await expect(page.getByRole('alert')).toBeVisible();
    await number.fill('3000000001');
    await main(page).click();
    await expect(page.locator('.total')).toBeHidden();
    await main(page).click();
    await typeCode(page, '1234');
    await page.locator('qo-copy-button button').click();
    await expect(page.locator('qo-copy-button')).toContainText(texts.copied);
    // The reference isn't known beforehand. It is read back from the clipboard, for which the
    // permissions above are needed, and has to match the summary.
    const reference = await page.evaluate(() => navigator.clipboard.readText());
    await expect(page.locator('.summary')).toContainText(reference);
    await page.locator('.foot button').last().click();
    // The fee is added to the balance: 8,250.75 + 1,234.50 = 9,485.25.
    await expect(page.locator('orva-balance .amount-main')).toContainText('9,485.25');
  });
}
