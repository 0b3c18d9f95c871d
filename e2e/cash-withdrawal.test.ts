import type { Page } from '@playwright/test';
import { encodeQR } from 'qr';
import { SAMPLE_CODES } from '../src/environments/sample-codes.ts';
import { phoneCalls, pretendPhone } from './support/phone.ts';
import {
  balance,
  button,
  COMMON,
  expect,
  expectNoWayBack,
  LANGUAGES,
  logIn,
  readUnconfirmed,
  test,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    tab: 'الصراف',
    other: 'مبلغ آخر',
    scan: 'مسح رمز QR',
    close: 'إغلاق',
    confirm: 'تأكيد السحب',
    done: 'تمت عملية السحب بنجاح',
    notAtm: 'هذا ليس رمز صراف كورفين',
    camera: 'يرجى السماح بالوصول إلى الكاميرا',
    withdrawal: 'سحب من الصراف',
  },
  en: {
    tab: 'ATM',
    other: 'Another amount',
    scan: 'Scan QR code',
    close: 'Close',
    confirm: 'Confirm withdrawal',
    done: 'Withdrawal completed successfully',
    notAtm: 'This is not the code of a Quorvin ATM',
    camera: 'Please allow access to the camera',
    withdrawal: 'ATM withdrawal',
  },
};

type CameraWindow = typeof globalThis & { camera?: MediaStream };

/** What the computer's camera sees: a code, or only a wall. */
async function hold(page: Page, code?: string): Promise<void> {
  const squares = code ? encodeQR(code, 'raw') : [];
  await page.evaluate((squares) => {
    navigator.mediaDevices.getUserMedia = async () => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 360 });
      const surface = canvas.getContext('2d')!;
      const draw = (): void => {
        surface.fillStyle = '#ddd';
        surface.fillRect(0, 0, 480, 360);
        surface.fillStyle = '#222';
        squares.forEach((row, y) =>
          row.forEach((dark, x) => dark && surface.fillRect(100 + 4 * x, 50 + 4 * y, 4, 4)),
        );
      };
      setInterval(draw, 50);
      return ((window as CameraWindow).camera = canvas.captureStream());
    };
  }, squares);
}

async function refuseCamera(page: Page): Promise<void> {
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () =>
      Promise.reject(new DOMException('Refused', 'NotAllowedError'));
  });
}

const isCameraOn = (page: Page): Promise<boolean | undefined> =>
  page.evaluate(() => (window as CameraWindow).camera?.active);

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };
  const [atm, shop, unknown, damaged] = SAMPLE_CODES;

  test(`${language}: the code on an ATM pays out cash once`, async ({ page, wallet }) => {
    await logIn(page, await wallet.customer(), language);
    await page.getByRole('link', { name: texts.tab }).click();
    await page.getByRole('radio', { name: '500' }).click();
    await hold(page);
    for (const close of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
      await button(page, texts.scan).click();
      await expect.poll(() => isCameraOn(page)).toBe(true);
      await close();
      await expect.poll(() => isCameraOn(page)).toBe(false);
    }
    expect(await page.getByRole('alert').count()).toBe(0);

    await hold(page, atm.text);
    await button(page, texts.scan).dblclick();
    await expect(page.locator('.total')).toContainText('506.33');
    expect(await isCameraOn(page)).toBe(false);
    await button(page, texts.confirm).dblclick();
    await expect(page.locator('.outcome')).toContainText(texts.done);
    await expect(page.locator('pay-receipt')).toContainText('12345');
    await expectNoWayBack(page, '7,744.42');
    await expect(page.locator('orva-pay-home')).toContainText(texts.withdrawal);
  });

  test(`${language}: no other code withdraws anything, and a lost answer is never repeated`, async ({
    page,
    wallet,
  }) => {
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    const scan = async ({ name }: { name: string }): Promise<void> => {
      await button(page, texts.scan).click();
      await button(page, name).click();
    };
    await page.getByRole('link', { name: texts.tab }).click();
    await page.getByRole('textbox', { name: texts.other }).fill('٣٠٠');
    await hold(page, 'https://quorvin.example');
    await button(page, texts.scan).click();
    await expect(page.getByText(texts.notAtm)).toBeVisible();
    await refuseCamera(page);
    for (const code of [shop, damaged]) {
      await button(page, texts.scan).click();
      await expect(page.getByText(texts.notAtm)).toBeHidden();
      await button(page, code.name).click();
      await expect(page.getByText(texts.notAtm)).toBeVisible();
    }
    await button(page, texts.scan).click();
    const scanner = page.getByRole('dialog');
    await expect(scanner).toContainText(texts.camera);
    await button(scanner, texts.close).click();
    await expect(scanner).toBeHidden();

    await scan(unknown);
    await expect(button(page, texts.confirm)).toBeVisible();
    expect(await page.getByText(texts.notAtm).count()).toBe(0);
    await button(page, texts.confirm).click();
    await expect(page.getByText(texts.refused)).toBeVisible();
    await page.goBack();
    await expect(button(page, texts.scan)).toBeDisabled();
    await page.goForward();
    await expect(button(page, texts.scan)).toBeDisabled();

    await page.getByRole('textbox', { name: texts.other }).fill('300');
    await scan(atm);
    await wallet.goWrong({ path: 'atm/withdraw', do: 'lose', walletNumber });
    await button(page, texts.confirm).click();
    await readUnconfirmed(page, language);
    await expectNoWayBack(page, '7,944.42');
  });
}

test('a key that is held, or a screen reader, withdraws once', async ({ page, wallet }) => {
  const customer = await wallet.customer();
  const { walletNumber } = customer;
  await logIn(page, customer, 'en');
  await page.getByRole('link', { name: TEXTS.en.tab }).click();
  await page.getByRole('radio', { name: '500' }).click();
  await button(page, TEXTS.en.scan).click();
  await button(page, SAMPLE_CODES[0].name).click();
  // On a slow phone the next page takes its time as well
  await (
    await page.context().newCDPSession(page)
  ).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await wallet.goWrong({ path: 'atm/withdraw', do: 'slow', delay: 200, walletNumber });
  await button(page, TEXTS.en.confirm).evaluate((confirm: HTMLElement) => {
    const clicks = setInterval(() =>
      confirm.isConnected ? confirm.click() : clearInterval(clicks),
    );
  });
  await expect(page.locator('.outcome')).toContainText(TEXTS.en.done);
  // The balance from before the payment must not stand there when the new one can't be had
  await wallet.goWrong({ path: `wallet/${walletNumber}`, do: 'fail', walletNumber });
  await page.goBack();
  await balance(page).getByRole('button', { name: 'Try again' }).click();
  await expect(balance(page)).toContainText('7,744.42');
});

const SCAN = 'CapacitorBarcodeScanner.scanBarcode';
const MAY_USE = 'Camera.requestPermissions';
const REFUSED = { camera: 'denied' };
for (const { name, answers, asks, leadsTo } of [
  {
    name: 'reads the code',
    answers: { [SCAN]: { ScanResult: SAMPLE_CODES[0].text } },
    leadsTo: /-confirm$/,
  },
  { name: 'is closed', answers: { [SCAN]: 'fails OS-PLUG-BARC-0006' } },
  {
    // Android takes a question that was closed for a refusal, and asks again all the same.
    name: 'may not use the camera for now',
    answers: {
      'Camera.checkPermissions': REFUSED,
      [MAY_USE]: { camera: 'prompt-with-rationale' },
    },
  },
  {
    name: 'may not use the camera',
    answers: { 'Camera.checkPermissions': REFUSED, [MAY_USE]: REFUSED },
    asks: true,
  },
])
  test(`the scanner of a phone ${name}`, async ({ page, wallet }) => {
    const { camera, scan, tab } = TEXTS.en;
    await pretendPhone(page, { answers });
    await logIn(page, await wallet.customer(), 'en');
    await page.getByRole('link', { name: tab }).click();
    await page.getByRole('radio', { name: '100' }).first().click();
    await page.getByRole('button', { name: scan }).click();
    const names = async (): Promise<string[]> => (await phoneCalls(page)).map(([call]) => call);
    await expect.poll(names).toContain(SCAN in answers ? SCAN : MAY_USE);
    const question = page.getByRole('alertdialog').filter({ hasText: camera });
    if (asks) {
      await question.getByRole('button', { name: 'Settings' }).click();
      await expect.poll(names).toContain('NativeSettings.open');
    }
    await expect(page).toHaveURL(leadsTo ?? /withdrawal$/);
    await expect(question).toBeHidden();
    await expect(page.getByRole('alert')).toBeHidden();
  });
