import { expect, test as base, type Locator, type Page, type Route } from '@playwright/test';
import type { Customer } from '../../backend/bank/customer.ts';
import type { State } from '../../backend/bank/customers.ts';
import type { Switch } from '../../backend/bank/switches.ts';

type Wallet = {
  /** A customer whom no other test meets. */
  customer(state?: State, wishes?: Partial<Customer>): Promise<Customer>;
  /** Makes the next request of this customer to a path go wrong. */
  goWrong(next: Switch): Promise<void>;
};

export const test = base.extend<{ wallet: Wallet; policy: void }>({
  /** The page's own policy must not stop anything that a customer needs. */
  policy: [
    async ({ context }, use) => {
      const stopped: string[] = [];
      context.on('console', (entry) => {
        if (entry.text().includes('Content Security Policy')) stopped.push(entry.text());
      });
      await use();
      expect(stopped).toEqual([]);
    },
    { auto: true },
  ],
  wallet: async ({ request }, use) => {
    await use({
      customer: async (state, wishes) => {
        const answer = await request.post('/local/customers', { data: { state, ...wishes } });
        return (await answer.json()) as Customer;
      },
      goWrong: async (next) => {
        await request.post('/local/switches', { data: next });
      },
    });
  },
});

export { expect };

/** Puts entries into the local storage before the application starts. */
export async function stored(page: Page, entries: Record<string, string>): Promise<void> {
  await page.addInitScript((given) => {
    if (sessionStorage.getItem('prepared')) return;
    sessionStorage.setItem('prepared', 'true');
    for (const [key, value] of Object.entries(given)) localStorage.setItem(key, value);
  }, entries);
}

/** Holds the next request to a path. With its answer, which the caller sets free, the session is over. */
export async function holdSessionEnd(page: Page, path: string): Promise<() => void> {
  let endSession = (): void => undefined;
  const refusal = new Promise<void>((done) => (endSession = done));
  const refuse = async (route: Route): Promise<void> => {
    await refusal;
    await route.fulfill({ status: 403 });
  };
  await page.route(`**/${path}*`, refuse, { times: 1 });
  return endSession;
}

/** For every walk in both languages. */
export const LANGUAGES = ['ar', 'en'] as const;
export type Language = (typeof LANGUAGES)[number];

/** Words that many walks meet, beside their own. */
export const COMMON = {
  ar: {
    next: 'التالي',
    back: 'رجوع',
    amount: 'المبلغ',
    send: 'إرسال',
    confirm: 'تأكيد',
    saved: 'تم حفظ التغييرات بنجاح',
    refused: 'البيانات المدخلة غير صحيحة',
    unconfirmed: 'تعذر التأكد من نتيجة',
    checkEach: 'يرجى مراجعة نتيجة كل عملية',
  },
  en: {
    next: 'Next',
    back: 'Back',
    amount: 'Amount',
    send: 'Send',
    confirm: 'Confirm',
    saved: 'Changes saved successfully',
    refused: 'The information entered is not correct',
    unconfirmed: 'We could not confirm the result',
    checkEach: 'Please check the result of each one',
  },
};

export const button = (within: Page | Locator, name: string | RegExp): Locator =>
  within.getByRole('button', { name, exact: true });

/** Opens the login on a phone that is bound to the customer's wallet. */
export async function openLogin(
  page: Page,
  { firstName, mobileNumber, walletNumber }: Customer,
  language: Language = 'ar',
): Promise<void> {
  await stored(page, {
    ONBOARDING_DONE: 'true',
    LANG: JSON.stringify(language),
    fLogin: 'N',
    userFirstEName: firstName,
    mobileNumber,
    walletNumber,
  });
  await page.goto('/authenticate/login');
}

/** Types digits on a keypad of the application. */
export async function typeDigits(page: Page, digits: string): Promise<void> {
  for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).click();
}

/** Ticks persons in the contacts picker, and goes on. */
export async function choosePersons(page: Page, numbers: string[]): Promise<void> {
  for (const number of numbers) {
    await page.getByRole('searchbox').fill(number);
    await page.getByRole('checkbox', { name: number }).click();
  }
  await page.locator('.foot button').click();
}

/** The last one: the screen beneath the code screen may have boxes for a PIN. */
const firstDigit = (page: Page): Locator => page.getByLabel(/^(الخانة|Digit) 1$/).last();

/** Types a code that came by SMS, once the sheet asking for it is ready. */
export async function typeCode(page: Page, code: string): Promise<void> {
  await expect(
    firstDigit(page),
    "The code screen opens after the bank's yes, in `otpRoute` and `<pay-otp-sheet />`",
  ).toBeFocused();
  await page.keyboard.type(code);
}

/** A wrong code is refused, and the right one still taken. */
export async function typeCodeTwice(page: Page): Promise<void> {
  await typeCode(page, '9999');
  await expect(page.getByRole('alert')).toBeVisible();
  await typeCode(page, '1234');
}

/** Reads that nobody knows the end of a payment, and goes where it will show. */
export async function readUnconfirmed(page: Page, language: Language): Promise<void> {
  const told = page.getByRole('alertdialog', { name: COMMON[language].unconfirmed });
  await expect(
    told,
    'If "try again" stands here instead, the request lacks movesMoney: true',
  ).toBeVisible();
  await told.getByRole('button').click();
  await expect(page).toHaveURL('/home/all-trxs');
}

/** Logs the customer in through the screen and waits until the login has led on. */
export async function logIn(page: Page, customer: Customer, language?: Language): Promise<void> {
  await openLogin(page, customer, language);
  await typeDigits(page, customer.passcode);
  await page.waitForFunction(
    () =>
      sessionStorage.getItem('logged-in') === 'true' && location.pathname !== '/authenticate/login',
  );
}

/** What the customer can spend, on the dashboard. */
export const balance = (page: Page): Locator => page.locator('orva-balance .amount-main');

/** What has been sent is offered by no step in the history, and has left the wallet once. */
export async function expectNoWayBack(page: Page, left: string): Promise<void> {
  for (const step of ['goBack', 'goBack', 'goBack', 'goForward', 'goForward'] as const) {
    await page[step]();
    await expect(page).toHaveURL('/home/home');
    await expect(balance(page)).toContainText(left);
  }
}
