import { expect, logIn, openLogin, test, typeDigits } from './support/wallet.ts';

test('what stands lowest on a screen reaches under the gesture bar', async ({ page, wallet }) => {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 59, bottom: 34 } });
  const lowest = () =>
    page.evaluate(() => {
      const place = document.elementFromPoint(innerWidth / 2, innerHeight - 1)!;
      return [...place.classList, place.closest('nav') && 'navigation'].filter(Boolean);
    });
  const customer = await wallet.customer();
  await openLogin(page, customer);
  await expect.poll(lowest).toContain('keys');
  await logIn(page, customer);
  await expect.poll(lowest).toContain('navigation');
  await page.goto('/user-profile/update-national-address');
  await expect.poll(lowest).toContain('foot');
});

test('bills can be paid on the smallest phone with the largest text', async ({ page, wallet }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 59, bottom: 34 } });
  await logIn(page, await wallet.customer());
  await page.goto('/sdad');
  await page.evaluate(() => (document.documentElement.style.fontSize = '200%'));
  await page.locator('pay-bill-card').getByRole('checkbox').first().click();
  // Scrolled, as a finger does: a click of the walk would bring the button into view by itself.
  await page.mouse.move(160, 440);
  await page.mouse.wheel(0, 900);
  const pay = page.getByRole('button', { name: 'سداد', exact: true });
  await expect(pay).toBeInViewport({ ratio: 1 });
});

test('a phone that is too old is told so, in both languages', async ({ page }) => {
  await page.addInitScript(() => Reflect.deleteProperty(Intl, 'Segmenter'));
  await page.goto('/');
  await expect(page.getByText('حدّث نظام جهازك')).toBeInViewport();
  await expect(page.getByText('Update your device')).toBeInViewport();
});

test('whoever has chosen all colours sees how much of the passcode is typed', async ({
  page,
  wallet,
}) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await openLogin(page, await wallet.customer());
  const second = page.locator('pay-passcode-boxes li').nth(1);
  const empty = await second.screenshot();
  await typeDigits(page, '135');
  expect(await second.screenshot()).not.toEqual(empty);
});

test('a new screen is read out, unless it waits for an entry', async ({ page, wallet }) => {
  const heading = (name: string) => page.getByRole('heading', { level: 1, name, exact: true });
  await openLogin(page, await wallet.customer(), 'en');
  await expect(heading('Please enter your passcode')).toBeFocused();
  await page.getByRole('link', { name: 'Forgot passcode?' }).click();
  await expect(page.getByRole('textbox').first()).toBeFocused();
  await expect(page).toHaveTitle('Forgot passcode?');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(heading('Please enter your passcode')).toBeFocused();
  await typeDigits(page, '1357');
  await expect(heading('Home')).toBeFocused();
  await page.getByRole('link', { name: 'Menu' }).click();
  await expect(heading('Menu')).toBeFocused();
  await expect(page).toHaveTitle('Menu');
});

test.describe('with motion', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a login leads to the dashboard without a flicker', async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await openLogin(page, customer);
    await typeDigits(page, customer.passcode.slice(0, 3));
    const frames = page.evaluate(
      () =>
        new Promise<string[]>((done) => {
          const seen = new Set<string>();
          const look = (): void => {
            const shown = ['qo-keyboard', '.busy', '.navigation', '.balance'].filter((part) =>
              document.querySelector(part)?.checkVisibility({ visibilityProperty: true }),
            );
            seen.add(shown.join(' '));
            if (document.querySelector('orva-transaction-row')) done([...seen]);
            else requestAnimationFrame(look);
          };
          look();
        }),
    );
    await typeDigits(page, customer.passcode.slice(3));
    expect(await frames).toEqual(['qo-keyboard', 'qo-keyboard .busy', '.navigation .balance']);
  });

  test('an iPhone shows the rows of a page that has slid in', async ({ page, wallet }) => {
    await logIn(page, await wallet.customer());
    // Safari loses rows with `content-visibility` when an element around them changes its box
    const boxes = page.evaluate(
      () =>
        new Promise<string[]>((done) => {
          const seen: string[] = [];
          const look = (): void => {
            const list = document.querySelector('orva-pay-menu');
            const slides = !!list?.matches('[class*=RoutingAnimation]');
            if (slides || seen.length) seen.push(getComputedStyle(list!).display);
            if (seen.length && !slides) done([...new Set(seen)]);
            else requestAnimationFrame(look);
          };
          look();
        }),
    );
    await page.getByRole('link', { name: 'القائمة' }).click();
    expect(await boxes).toHaveLength(1);
  });
});
