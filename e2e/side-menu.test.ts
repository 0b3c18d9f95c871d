import { pretendPhone } from './support/phone.ts';
import { expect, LANGUAGES, logIn, openLogin, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    menu: 'القائمة',
    row: 'إلغاء ربط هذا الجهاز',
    unlink: 'إلغاء الربط',
    done: 'تم إلغاء ربط الجهاز بنجاح',
  },
  en: {
    menu: 'Menu',
    row: 'Unlink this device',
    unlink: 'Unlink',
    done: 'The device has been unlinked successfully',
  },
};

for (const language of LANGUAGES) {
  const texts = TEXTS[language];

  test(`${language}: an unlinked phone keeps nothing of its customer`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await openLogin(page, customer, language);
    await page.getByRole('link', { name: texts.menu }).click();

    await page.route('**/delink-device', (route) => route.abort(), { times: 1 });
    await page.getByRole('button', { name: texts.row }).click();
    await page.getByRole('button', { name: texts.unlink, exact: true }).click();
    await expect(page.getByRole('alert')).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('fLogin'))).toBe('N');

    await page.getByRole('button', { name: texts.row }).click();
    await page.getByRole('button', { name: texts.unlink, exact: true }).click();
    await expect(page.getByText(texts.done)).toBeVisible();
    const kept = await page.evaluate(() => ({ ...localStorage }));
    expect(kept).toEqual({
      ONBOARDING_DONE: 'true',
      LANG: JSON.stringify(language),
      giftsNo: '[]',
    });
  });
}

test('the menu changes the language at once, and Back leads to the login', async ({
  page,
  wallet,
}) => {
  await openLogin(page, await wallet.customer());
  await page.getByRole('link', { name: 'القائمة' }).click();
  await page.getByRole('button', { name: 'تغيير اللغة' }).click();
  await page.getByRole('button', { name: 'English' }).click();
  await expect(page.getByRole('button', { name: 'Invite a friend' })).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Please enter your passcode')).toBeVisible();
});

test('an unlinked phone has lost the saved login, every document and every way back', async ({
  page,
  wallet,
}) => {
  await pretendPhone(page);
  const customer = await wallet.customer('complete', { profileImage: 'data:image/png;base64,' });
  await logIn(page, customer);
  const phone = () => page.context().cookies();
  await expect.poll(phone).toHaveLength(2);
  await page.waitForFunction(() => localStorage.getItem('app-theme'));
  await page.evaluate(() => (document.cookie = 'invoice.pdf=kept; path=/'));
  await page.goto('/authenticate/login');
  await page.getByRole('link', { name: TEXTS.ar.menu }).click();
  await page.getByRole('button', { name: TEXTS.ar.row }).click();
  await page.getByRole('button', { name: TEXTS.ar.unlink, exact: true }).click();
  await expect(page.getByText(TEXTS.ar.done)).toBeVisible();
  await expect.poll(phone).toEqual([]);
  const kept = ['LANG', 'ONBOARDING_DONE', 'app-theme', 'giftsNo'];
  expect(await page.evaluate(() => Object.keys(localStorage).sort())).toEqual(kept);
  await page.goBack();
  await expect(page).toHaveURL(/signup$/);
});
