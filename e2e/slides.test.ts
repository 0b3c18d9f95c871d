import { expect, openLogin, test } from './support/wallet.ts';

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

for (const { language, menu, slides } of [
  { language: 'ar', menu: 'القائمة', slides: ['page-from-the-left', 'page-from-the-right'] },
  { language: 'en', menu: 'Menu', slides: ['page-from-the-right', 'page-from-the-left'] },
] as const) {
  test(`${language}: the next page slides in and can be used meanwhile`, async ({
    page,
    wallet,
  }) => {
    await openLogin(page, await wallet.customer(), language);
    await page.evaluate(() => {
      const seen: string[] = [];
      Object.assign(window, { seen });
      document.addEventListener('animationstart', ({ animationName }) => {
        if (!animationName.startsWith('page-from')) return;
        seen.push(animationName);
        const hit = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
        if (hit === document.documentElement) seen.push('blocks taps');
      });
    });
    await page.getByRole('link', { name: menu }).click();
    const seen = expect.poll(() =>
      page.evaluate(() => (window as unknown as { seen: string[] }).seen),
    );
    await seen.toEqual(slides.slice(0, 1));
    await page.goBack();
    await seen.toEqual(slides);
  });
}
