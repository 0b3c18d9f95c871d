/*
 * Tries out the catalogue's buttons, keypads and amount fields with mouse, touch and keyboard. The
 * pages write what they received into an output or a status element, and the tests read it there.
 * Many cases turn on the moment at which something happens: when a finger lands, when a button is
 * released, or when a field loses the focus. For these the tests send press and release
 * separately.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/wallet.ts';

// Playwright's tap works only in a context with touch.
test.use({ baseURL: process.env['CATALOGUE_URL'], hasTouch: true });

test('a disabled button takes no tap and sends no form, a dimmed one works', async ({ page }) => {
  await page.goto('/buttons');
  const taps = page.locator('output');
  const buttons = page.locator('qo-button', { hasText: 'pay-primary' });
  const disabled = buttons.last();
  // force skips the wait for an enabled button, and dispatchEvent sends the click without any
  // pointer. Neither may count.
  await disabled.click({ force: true });
  await disabled.dispatchEvent('click');
  await expect(taps).toHaveText('0 taps');
  await buttons.first().click();
  await page.getByRole('button', { name: 'dimmed' }).click();
  await expect(taps).toHaveText('2 taps');
  await page.getByRole('button', { name: 'Send' }).press('Enter');
  // The word "sent" appears only now, so the presses on the disabled button didn't send the form
  // either.
  await expect(taps).toHaveText('2 taps, sent');
});

type Finger = { x: number; y: number; id: number };

/**
 * Takes the middle of the key. The id tells two fingers apart while both are down.
 */
async function finger(page: Page, key: string, id: number): Promise<Finger> {
  const box = await page.getByRole('button', { name: key, exact: true }).first().boundingBox();
  return { x: box!.x + box!.width / 2, y: box!.y + box!.height / 2, id };
}

test('keys count in the order in which the fingers land', async ({ page }) => {
  await page.goto('/keypads');
  const keys = page.getByRole('status').first();
  const [zero, one] = [await finger(page, '0', 0), await finger(page, '1', 1)];
  // Playwright's tap knows just one finger, so overlapping touches go through the DevTools
  // protocol, which needs a Chromium browser.
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: Finger[]): Promise<unknown> =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', [zero]);
  // The list names every finger on the screen, so the first one is repeated when the second lands.
  await touch('touchStart', [zero, one]);
  await touch('touchEnd', [one]);
  await touch('touchEnd', []);
  await expect(keys).toHaveText('01');

  await page.getByRole('button', { name: '7' }).first().click();
  await page.getByRole('button', { name: '8' }).first().tap();
  await page.getByRole('button', { name: '9' }).first().press('Enter');
  await page.getByRole('button', { name: '2' }).first().click();
  // The keypad is full at five digits: the 2 is dropped, and deleting then takes away the 9.
  await expect(keys).toHaveText('01789');
  await page.getByRole('button', { name: 'حذف رقم' }).first().tap();
  await expect(keys).toHaveText('0178');

  const face = page.getByRole('button', { name: 'الدخول بالبصمة أو الوجه' });
  await face.hover();
  await page.mouse.down();
  // Unlike the digits, which count as the finger lands, this key acts on release. Holding it down
  // must leave the entry as it is.
  await expect(keys).toHaveText('0178');
  await page.mouse.up();
  await expect(keys).toHaveText('face');
});

test('a computer keyboard types on the keypad that lies on top', async ({ page }) => {
  await page.goto('/keypads');
  const keys = page.getByRole('status').first();
  await page.getByRole('button', { name: '7' }).first().click();
  // Enter must not press the 7 again, which was just clicked. The digits then run 7, 7125, and
  // after Backspace 712.
  await page.keyboard.press('Enter');
  await page.keyboard.type('125');
  await page.keyboard.press('Backspace');
  await expect(keys).toHaveText('712');

  await page.getByRole('button', { name: 'amount' }).click();
  const layer = page.getByRole('dialog', { name: 'أدخل المبلغ' });
  await expect(layer).toBeFocused();
  await page.keyboard.type('10.5');
  await expect(layer).toContainText('10.5 SAR');
  await page.keyboard.press('Enter');
  await expect(layer).toBeHidden();
  await expect(keys).toHaveText('10.5');
  // With the layer closed the keyboard belongs to the keypad below again, which still holds its
  // 712 and makes 7123 of it. Nothing of 10.5 went into it.
  await page.keyboard.type('3');
  await expect(keys).toHaveText('7123');
});

test('an amount is corrected in its middle, pasted, and sent with its last digit', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.goto('/fields');
  const amount = page.getByLabel('المبلغ');
  const sent = page.getByRole('status').last();
  await amount.pressSequentially('150');
  // Puts the caret between 5 and 0. The Arabic 2 makes 1520 and the 3 makes 15230, which works out
  // only if the caret stays behind each new digit instead of jumping to the end.
  await amount.press('ArrowLeft');
  // insertText raises an input event without any key press, so the field can't rely on keys alone.
  await page.keyboard.insertText('٢');
  await page.keyboard.type('3');
  await page.keyboard.press('Enter');
  await expect(amount).toHaveValue('15230');
  await expect(sent).toHaveText('15230');

  // An amount pasted with a thousands separator is turned down on sending, and nothing is sent.
  // The button for 200 then replaces the entry.
  await page.evaluate(() => navigator.clipboard.writeText('1,500.00'));
  await amount.press('ControlOrMeta+a');
  await amount.press('ControlOrMeta+v');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('الرجاء إدخال مبلغ صحيح')).toBeVisible();
  await expect(sent).toHaveText('');
  await page.getByRole('button', { name: '200' }).click();
  await expect(amount).toHaveValue('200');

  await page.getByRole('button', { name: 'مسح' }).click();
  await expect(page.getByLabel('ملاحظات')).toBeFocused();
  await expect(page.getByLabel('ملاحظات')).toHaveValue('');
});

test('the amount layer hands on what was typed, and closes only when the screen says so', async ({
  page,
}) => {
  await page.goto('/keypads');
  await page.getByRole('button', { name: 'amount' }).click();
  const layer = page.getByRole('dialog', { name: 'أدخل المبلغ' });
  const point = layer.getByRole('button', { name: 'فاصلة عشرية' });
  for (const key of ['1', 'فاصلة عشرية', '5'])
    await layer.getByRole('button', { name: key, exact: true }).tap();
  // The currency changes after 1.5 was typed. The key for the decimal point goes away, but the
  // entry stays and is handed on unchanged.
  await layer.getByRole('button', { name: 'USD' }).click();
  await expect(point).toBeHidden();
  await expect(layer).toContainText('1.5 USD');
  await layer.getByRole('button', { name: 'تم' }).click();
  await expect(layer).toBeHidden();
  await expect(page.getByRole('status').first()).toHaveText('1.5');
});

test('what comes back after typing does not push the pressed button away', async ({ page }) => {
  await page.goto('/fields');
  await page.getByLabel('المبلغ').pressSequentially('75');
  const strip = page.getByText('Away while');
  await expect(strip).toBeHidden();
  await page.getByRole('button', { name: 'Send' }).hover();
  // Pressing takes the focus from the amount, which would bring the strip back. If it came during
  // these 150 ms, the button could move from under the pointer and the release would miss it. The
  // 75 arriving shows that the press counted.
  await page.mouse.down();
  await page.waitForTimeout(150);
  await page.mouse.up();
  await expect(page.getByRole('status').last()).toHaveText('75');
  await expect(strip).toBeVisible();
  await page.getByLabel('المبلغ').click();
  // Going from one field straight to another must not bring the strip back.
  await page.getByLabel('ملاحظات').click();
  await expect(strip).toBeHidden();
});

test('a press on a greyed button also tells what is wrong with the entry', async ({ page }) => {
  await page.goto('/fields');
  await page.getByLabel('المبلغ').pressSequentially('7..');
  // force makes Playwright press without waiting for the button to be ready. The press still has
  // to bring up the message about 7.. in the field.
  await page.getByRole('button', { name: 'Greyed' }).click({ force: true });
  await expect(page.getByText('الرجاء إدخال مبلغ صحيح')).toBeVisible();
});

test('after a right click a field that is left by Tab tells what is wrong with the entry', async ({
  page,
}) => {
  await page.goto('/fields');
  await page.getByLabel('المبلغ').pressSequentially('7..');
  await page.getByLabel('المبلغ').hover();
  // The browser's menu keeps the release of the button to itself.
  await page.mouse.down({ button: 'right' });
  // No release of the right button is ever sent, so the message must not wait for one when Tab
  // leaves the field.
  await page.keyboard.press('Tab');
  await expect(page.getByText('الرجاء إدخال مبلغ صحيح')).toBeVisible();
});
