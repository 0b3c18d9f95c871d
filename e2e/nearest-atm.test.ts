/*
 * Tests the search for the nearest ATM, as a list and as a map, from a position given to the
 * browser. The first two tests run in each language on the branches that the bank returns: one
 * narrows the list by filters, the other moves the map and opens a branch from it. The last test
 * puts 401 branches in place of the bank's answer, to see which of them the map marks. The
 * position has to be allowed and set before it is needed, otherwise the screen reports that there
 * is none.
 */
import type { Locator, Page } from '@playwright/test';
import { button, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    menu: 'القائمة',
    services: 'خدمات الصراف الآلي',
    search: 'البحث عن أقرب صراف آلي',
    noPosition: 'الموقع الحالي غير متاح',
    again: 'إعادة المحاولة',
    filter: 'تصفية',
    type: 'سحب وإيداع',
    city: 'المدينة',
    jeddah: 'جدة',
    apply: 'تطبيق',
    list: 'قائمة الصرافات',
    map: 'الخريطة',
    inJeddah: 'السلامة',
    far: 'الياسمين',
    here: 'موقعي',
    nearest: 'طريق الملك فهد',
    distance: '150.39 م',
    directions: 'الاتجاهات',
  },
  en: {
    menu: 'Menu',
    services: 'ATM services',
    search: 'Search for the nearest ATM',
    noPosition: 'Your current location is not available',
    again: 'Try again',
    filter: 'Filter',
    type: 'Withdrawal and deposit',
    city: 'City',
    jeddah: 'Jeddah',
    apply: 'Apply',
    list: 'List',
    map: 'Map',
    inJeddah: 'Al Salamah',
    far: 'Al Yasmin',
    here: 'My location',
    nearest: 'King Fahd Road',
    distance: '150.39 m',
    directions: 'Directions',
  },
};
/**
 * The expected distance is measured from here. The nearest branch, at 24.7128,46.6741, lies 0.0008
 * degrees to the south (about 89 m) and 0.0012 to the west (about 121 m), which makes some 150 m
 * in a straight line.
 */
const HERE = { latitude: 24.7136, longitude: 46.6753, accuracy: 20 };

const rows = (page: Page): Locator => page.locator('nearest-atm .rows button');
const chips = (page: Page): Locator => page.locator('pay-filter-btn .chip');

for (const language of LANGUAGES) {
  const texts = TEXTS[language];

  async function openLocator(page: Page): Promise<void> {
    await page.getByRole('link', { name: texts.menu }).click();
    await page.getByRole('link', { name: texts.services }).click();
    await page.getByRole('link', { name: texts.search }).click();
  }

  test(`${language}: the nearest branches, narrowed and opened`, async ({ page, wallet }) => {
    const customer = await wallet.customer();
    await logIn(page, customer, language);
    await openLocator(page);
    // No permission has been given yet, so the screen must say so; the position is granted only
    // now, and trying again has to pick it up without a reload.
    await expect(page.getByText(texts.noPosition)).toBeVisible();
    await page.context().grantPermissions(['geolocation']);
    await page.context().setGeolocation(HERE);
    await button(page, texts.again).click();
    await expect(rows(page)).toHaveCount(10);
    await expect(rows(page).first()).toContainText(texts.distance);

    await button(page, texts.filter).click();
    await page.locator('atm-filter').getByText(texts.type).click();
    await button(page, texts.city).click();
    await button(page, texts.jeddah).click();
    await button(page, texts.apply).click();
    // Type and city apply together and leave one branch. Without the city there are four, and
    // without the type all ten again.
    await expect(rows(page)).toHaveCount(1);
    await button(page, texts.map).click();
    // The branch is in another city than the customer, so the map has to show the results and not
    // the customer's surroundings.
    await expect(button(page, texts.inJeddah)).toBeInViewport();
    await button(page, texts.list).click();
    await chips(page).filter({ hasText: texts.jeddah }).click();
    await expect(rows(page)).toHaveCount(4);
    // A click needs exactly one match, so this also proves that the type is the only filter left.
    await chips(page).click();
    await expect(rows(page)).toHaveCount(10);

    // What is there already is not asked for again.
    const { walletNumber } = customer;
    // From here on a new request for the list would get no answer, so the ten rows after each
    // return can only come from what was loaded before.
    await wallet.goWrong({ path: 'common/lov/inquiry', do: 'hang', times: 9, walletNumber });
    for (const index of [0, 4, 9]) {
      await rows(page).nth(index).click();
      await expect(page).toHaveURL('/atm-services/atm-details');
      await page.goBack();
      await expect(rows(page)).toHaveCount(10);
    }
    // A single step back leaves the search: filters, map and the details visited have left no
    // entries of their own behind.
    await page.goBack();
    await expect(page).toHaveURL('/atm-services');
  });

  test(`${language}: a branch on the map, by touch and by keyboard`, async ({ page, wallet }) => {
    await page.context().grantPermissions(['geolocation']);
    await page.context().setGeolocation(HERE);
    await logIn(page, await wallet.customer(), language);
    await openLocator(page);
    await button(page, texts.map).click();
    const branch = button(page, texts.nearest);
    await expect(branch).toBeVisible();

    // South-west of the customer, in both languages, and back there after the map was moved.
    const [own, its] = [page.locator('.map-position'), branch];
    // The box is null for an element that is not visible, which is why the branch is awaited
    // first.
    const place = async (mark: Locator) => (await mark.boundingBox())!;
    const start = await place(own);
    // A smaller x is further west and a larger y further south, since y grows downwards. The same
    // holds in Arabic: the map is not mirrored with the text.
    expect((await place(its)).x).toBeLessThan(start.x);
    expect((await place(its)).y).toBeGreaterThan(start.y);
    await page.mouse.move(200, 600);
    await page.mouse.down();
    // Drags the map up by 100 pixels, with moves in between as a finger would make them. The check
    // asks for more than 50, so it does not depend on the exact distance.
    await page.mouse.move(150, 500, { steps: 5 });
    await page.mouse.up();
    await expect.poll(async () => (await place(own)).y).toBeLessThan(start.y - 50);
    await button(page, texts.here).click();
    await expect.poll(() => place(own)).toEqual(start);

    // Only what is around the view is there.
    const far = button(page, texts.far);
    await expect(far).toHaveCount(0);
    // How many key presses it takes is left open: each round moves the map once more and waits
    // only briefly, until the branch has come into view.
    await expect(async () => {
      await page.getByRole('region', { name: texts.map }).press('Shift+ArrowUp');
      await expect(far).toBeVisible({ timeout: 500 });
    }).toPass();
    await button(page, texts.here).click();
    await expect(far).toHaveCount(0);

    await branch.click();
    await expect(page.getByRole('heading', { name: texts.nearest })).toBeVisible();
    await page.goBack();
    await button(page, texts.map).click();
    // The same branch once more, now by the keyboard, so the mark has to work as a real button.
    await branch.press('Enter');
    await expect(page.locator('pay-rows')).toContainText(texts.distance);
    // Listening starts before the click, or the new window could open unnoticed.
    const opened = page.waitForEvent('popup');
    await page.getByRole('link', { name: texts.directions }).click();
    await expect((await opened).locator('h1')).toContainText('24.7128,46.6741');
    // The details do not survive a reload, and the customer is led back to the search.
    await page.reload();
    await expect(page).toHaveURL('/atm-services/nearest-atm');
  });
}

test('the map marks the nearest to its middle of hundreds of branches, and no city alone', async ({
  page,
  wallet,
}) => {
  const { latitude, longitude } = HERE;
  // Twenty rows to the east of the customer, and one branch in another city.
  const lovInfo = Array.from({ length: 400 }, (_, index) => ({
    recTypeCode: `${index}`,
    recDesc: `ATM ${index}`,
    attribute3: `${longitude + (index % 20) / 400}`,
    attribute4: `${latitude + (Math.floor(index / 20) - 10) / 400}`,
  }));
  lovInfo.push({
    recTypeCode: '400',
    recDesc: 'Far away',
    attribute3: `${longitude - 7}`,
    attribute4: `${latitude - 3}`,
  });
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation(HERE);
  // Takes the status from the bank's real answer and replaces only the branches. It must stand
  // before the screen is opened, which is when they are asked for.
  await page.route('**/common/lov/inquiry', async (route) => {
    const response = await route.fetch();
    const { status } = (await response.json()) as { status: object };
    await route.fulfill({ response, json: { status, response: { lovInfo } } });
  });
  await logIn(page, await wallet.customer());
  await page.goto('/atm-services/nearest-atm');
  // The login was given no language, and the screen is then in Arabic.
  await button(page, TEXTS.ar.map).click();
  await expect(page.locator('.map-branch')).toHaveCount(50);
  await button(page, 'ATM 200').focus();
  // All branches but one lie on the eastern side, so the 50 nearest fill about half a circle,
  // roughly six columns deep. Column 8 is beyond that.
  await expect(button(page, 'ATM 208')).toHaveCount(0);

  // The middle moves to the east, and whoever has chosen one by keyboard keeps it.
  await page.mouse.move(380, 500);
  // A negative turn zooms in around the pointer, which stands to the right of the middle; the loop
  // below turns the other way and zooms out.
  await page.mouse.wheel(0, -200);
  await expect(button(page, 'ATM 208')).toBeVisible();
  await expect(button(page, 'ATM 200')).toBeFocused();

  // With the pointer in the middle of the map, zooming out keeps that middle in place. The distant
  // branch has to be marked once it is in view, although hundreds of others are nearer.
  const { x, y, width, height } = (await page.locator('.map').boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    await expect(button(page, 'Far away')).toBeInViewport({ timeout: 500 });
  }).toPass();
});
