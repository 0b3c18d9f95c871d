import type { Page } from '@playwright/test';
import { PAY_THEMES_IMAGES } from '../src/app/pay-shared/enums/pay-themes.const.ts';
import { expect, LANGUAGES, stored, test } from './support/wallet.ts';

/** The slide on show; the others are there, but out of reach. */
const SLIDE = 'section:not([inert])';
const TEXTS = {
  ar: {
    slides: ['أرسل الأموال واستقبلها', 'سدد فواتيرك', 'ادفع قيمة مشترياتك'],
    start: 'ابدأ الآن',
  },
  en: {
    slides: ['Send and receive money', 'Pay your bills', 'Pay for your purchases'],
    start: 'Start now',
  },
};

/** With the finger: the browser takes the movement for itself where the page lets it scroll. */
async function swipe(page: Page, way: number): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: string, x?: number): Promise<unknown> =>
    browser.send('Input.dispatchTouchEvent', {
      type: type as 'touchStart',
      touchPoints: x === undefined ? [] : [{ x, y: 300 }],
    });
  await touch('touchStart', 195);
  for (let far = 0; far <= 120; far += 10) await touch('touchMove', 195 + way * far);
  await touch('touchEnd');
}

async function drag(page: Page, way: number): Promise<void> {
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195 + way * 120, 300, { steps: 6 });
  await page.mouse.up();
}

for (const language of LANGUAGES) {
  test(`a new customer comes from the splash over all slides to the sign-up (${language})`, async ({
    page,
  }) => {
    await stored(page, { LANG: JSON.stringify(language) });
    await page.goto('/');
    await expect(page.getByRole('img', { name: 'QuorvinPay' })).toBeVisible();
    await expect(page).toHaveURL(/onboarding$/);

    const { slides, start } = TEXTS[language];
    const title = page.locator(SLIDE).getByRole('heading');
    await expect(title).toHaveText(slides[0]);

    // In Arabic the next slide lies to the left: the finger draws it to the right.
    const forward = language === 'ar' ? 1 : -1;
    await swipe(page, -forward);
    await expect(title).toHaveText(slides[0]);
    await swipe(page, forward);
    await expect(title).toHaveText(slides[1]);
    await drag(page, -forward);
    await expect(title).toHaveText(slides[0]);
    await page.locator('pay-slider').press(language === 'ar' ? 'ArrowLeft' : 'ArrowRight');
    await expect(title).toHaveText(slides[1]);
    await page.locator('qo-button').click();
    await expect(title).toHaveText(slides[2]);
    await expect(page.locator(SLIDE)).toBeInViewport({ ratio: 0.99 });
    await page.getByRole('button', { name: start }).click();
    await expect(page).toHaveURL(/authenticate\/signup$/);
  });
}

test('the other language is one tap away', async ({ page }) => {
  await page.goto('/onboarding');
  const title = page.locator(SLIDE).getByRole('heading');
  await expect(title).toHaveText(TEXTS.ar.slides[0]);
  await page.getByRole('button', { name: 'en' }).click();
  await expect(title).toHaveText(TEXTS.en.slides[0]);
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await expect(page.getByRole('button', { name: 'Next' })).toBeVisible();
});

test('every picture of both themes is there', async ({ request }) => {
  const addresses = JSON.stringify(PAY_THEMES_IMAGES).match(/[^"]+\.\w+(?=")/g) ?? [];
  for (const address of addresses) {
    const answer = await request.get(`/${address}`);
    expect(answer.headers()['content-type'], address).toMatch(/^image/);
  }
});
