import { ABROAD, openHistory, openNetwork, row } from './support/beneficiaries.ts';
import { button, COMMON, expect, LANGUAGES, logIn, test, typeCode } from './support/wallet.ts';

const TEXTS = {
  ar: {
    purpose: 'الغرض من التحويل',
    rent: 'إيجار',
    reason: 'سبب التحويل (ويسترن يونيون)',
    education: 'تعليم',
    home: 'الرئيسية',
    wuHistory: 'حوالات ويسترن يونيون',
  },
  en: {
    purpose: 'Transfer purpose',
    rent: 'Rent',
    reason: 'Transfer reason (Western Union)',
    education: 'Education',
    home: 'Home',
    wuHistory: 'Western Union transfers',
  },
};

/** Thirteen hours behind the bank: for half of each day it is still yesterday there. */
test.use({ timezoneId: 'Pacific/Honolulu' });

/** As the phone's calendar and clock have it, ten hours behind UTC all year: 31-12-2026 | 1:05 */
function onPhone(moment: number): string {
  const there = new Date(moment - 10 * 3_600_000);
  const day = [there.getUTCDate(), there.getUTCMonth() + 1, there.getUTCFullYear()].join('-');
  const minutes = String(there.getUTCMinutes()).padStart(2, '0');
  return `${day} | ${there.getUTCHours() % 12 || 12}:${minutes}`;
}

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...ABROAD[language], ...TEXTS[language] };

  test(`${language}: who is abroad finds what was just sent, at the time of the phone`, async ({
    page,
    wallet,
  }) => {
    await logIn(page, await wallet.customer(), language);
    await openNetwork(page, language);
    await row(page, 'Amina Rahman').getByRole('radio').click();
    await button(page, texts.next).click();
    await page.getByRole('textbox', { name: texts.amount }).fill('77');
    for (const [list, entry] of [
      [texts.purpose, texts.rent],
      [texts.reason, texts.education],
    ]) {
      await page.getByRole('button', { name: list }).click();
      await page.getByRole('dialog').getByRole('button', { name: entry }).click();
    }
    await button(page, texts.next).click();
    await button(page, texts.confirm).click();
    const before = Date.now();
    await typeCode(page, '1234');
    await expect(page.locator('.outcome')).toBeVisible();
    const now = Date.now();

    await button(page, texts.home).click();
    const latest = page.locator('orva-transaction-row').first();
    await expect(latest).toContainText('77.00');
    const time = latest.getByText(onPhone(before)).or(latest.getByText(onPhone(now)));
    await expect(time).toBeVisible();

    await openHistory(page, language);
    await button(page, texts.wuHistory).click();
    await expect(page.locator('li > .row').first()).toContainText('77.00');
  });
}
