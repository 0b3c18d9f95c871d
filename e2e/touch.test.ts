import type { Locator, Page } from '@playwright/test';
import { expect, test } from './support/wallet.ts';

/** What a finger does while things move: a mouse and reduced motion would hide these faults. */
test.use({
  baseURL: process.env['CATALOGUE_URL'],
  hasTouch: true,
  contextOptions: { reducedMotion: 'no-preference' },
});

type Place = { x: number; y: number };

async function middle(element: Locator): Promise<Place> {
  const { x, y, width, height } = (await element.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

/** Longer than any layer moves, and than two taps belong together. */
const settle = (page: Page) => page.waitForTimeout(600);

const entry = (page: Page, name: string) =>
  page.getByRole('button', { name }).locator('visible=true').first();

const places = [
  {
    on: "a sheet's entry",
    address: '/sheets',
    opens: 'list',
    taps: 'التحويل البنكي',
    does: 'bank closed',
  },
  {
    on: "a list's entry",
    address: '/pickers',
    opens: 'الدولة',
    taps: 'الإمارات',
    does: 'tap, chosen AE, tap',
  },
  { on: 'a field that opens a list', address: '/pickers', taps: 'الدولة', does: 'tap' },
  {
    on: 'the answer to a question',
    address: '/messages',
    opens: 'classic',
    taps: 'نعم',
    does: 'accepted',
  },
];

async function tapTwice(page: Page, element: Locator, pause: number): Promise<void> {
  await settle(page);
  const { x, y } = await middle(element);
  await page.touchscreen.tap(x, y);
  await page.waitForTimeout(pause);
  await page.touchscreen.tap(x, y);
  await settle(page);
}

for (const { on, address, opens, taps, does } of places)
  test(`two taps on ${on} are one, however quick`, async ({ page }) => {
    for (const pause of [60, 160, 260, 360]) {
      await page.goto(address);
      if (opens) await entry(page, opens).tap();
      await tapTwice(page, entry(page, taps), pause);
      await expect(page.locator('output')).toHaveText(does);
      await expect(page.getByRole('dialog').locator('visible=true')).toHaveCount(opens ? 0 : 1);
    }
  });

test('two taps that remove a person leave the next one, who moves up', async ({ page }) => {
  // Safari's clocks are so coarse that a tap and what it moves have the same time
  await page.addInitScript(() => {
    const coarse = (time: number): number => time - (time % 50);
    const now = performance.now.bind(performance);
    performance.now = () => coarse(now());
    const { get } = Object.getOwnPropertyDescriptor(Event.prototype, 'timeStamp')!;
    Object.defineProperty(Event.prototype, 'timeStamp', {
      get(this: Event) {
        return coarse(get!.call(this) as number);
      },
    });
  });
  await page.goto('/persons');
  const persons = page.getByRole('group');
  await expect(persons).toHaveCount(3);
  await tapTwice(page, persons.first().getByRole('button').first(), 160);
  await expect(persons).toHaveCount(2);
});

/** Moves a wheel by rows, as a finger does that stays on it for a moment. */
async function turn(page: Page, wheel: Locator, rows: number): Promise<void> {
  const { x, y } = await middle(wheel);
  const row = (await wheel.boundingBox())!.height / 5;
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Place[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x, y });
  for (let step = 1; step <= 20; step++)
    await touch('touchMove', { x, y: y - (rows * row * step) / 20 });
  await page.waitForTimeout(300);
  await touch('touchEnd');
  await settle(page);
}

test('the 31st survives a shorter month under the finger', async ({ page }) => {
  await page.goto('/dates');
  await page.locator('#filled').tap();
  await settle(page);
  const wheel = (name: string) => page.getByRole('spinbutton', { name });
  for (const day of ['29', '31', '30', '31']) {
    await turn(page, wheel('الشهر'), 1.2);
    await expect(wheel('اليوم')).toHaveAttribute('aria-valuenow', day);
  }
});
