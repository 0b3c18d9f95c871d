/*
 * Sends gifts from the dashboard and checks them on both sides: the giver's outcome and balance,
 * and the letter the receiver opens. give takes the page through persons, envelope, message and
 * amount up to the confirmation, and leaves the code to the test. One test mixes receivers who can
 * and can't have the gift, the other loses the bank's answer.
 */
import type { Page } from '@playwright/test';
import {
  balance,
  button,
  choosePersons,
  COMMON,
  expect,
  expectNoWayBack,
  LANGUAGES,
  logIn,
  readUnconfirmed,
  test,
  typeCode,
  typeCodeTwice,
} from './support/wallet.ts';

const TEXTS = {
  ar: {
    gift: 'أرسل هدية أو عيدية',
    second: 'هلال',
    design: 'اختيار هذا التصميم',
    done: 'تم إرسال الهدية بنجاح',
    received: /هدية عيد الفطر من/,
  },
  en: {
    gift: 'Send a gift or Eidiyah',
    second: 'Crescent',
    design: 'Choose this design',
    done: 'Gift sent successfully',
    received: /Eid Al Fitr gift from/,
  },
};

const NO_WALLET = '0590000003';
/**
 * Mixes two scripts, a sign and a line break, all of which have to reach the receiver.
 */
const MESSAGE = 'Happy Eid #1\nعيدكم مبارك';

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  /** From the dashboard to the code screen, in the second envelope for Eid al-Fitr. */
  async function give(page: Page, numbers: string[], amount: string, total: string): Promise<void> {
    await button(page, texts.gift).click();
    await choosePersons(page, numbers);
    await expect(page.locator('pay-envelope').first()).toBeInViewport();
    const second = button(page, texts.second);
    // The whole second envelope has to be in view, so it can be chosen without scrolling first.
    await expect(second).toBeInViewport({ ratio: 1 });
    await second.click();
    await button(page, texts.design).click();
    // The keyboard types into whatever has the focus, so the message has to wait for the text box.
    await expect(page.getByRole('textbox')).toBeFocused();
    await page.keyboard.type(MESSAGE);
    await button(page, texts.next).click();
    await page.getByRole('textbox', { name: texts.amount }).fill(amount);
    await button(page, texts.send).click();
    await expect(page.locator('.total')).toContainText(total);
    await button(page, texts.confirm).dblclick();
  }

  test(`${language}: a gift reaches everybody who can have it, in its envelope`, async ({
    browser,
    page,
    wallet,
  }) => {
    test.slow();
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    await logIn(page, customer, language);
    const own = customer.mobileNumber;
    // The amount is typed in Arabic digits with an Arabic decimal sign: 12.5 for each of three
    // persons makes the total of 37.50.
    await give(page, [friend.mobileNumber, own, NO_WALLET], '١٢٫٥', '37.50');
    await typeCodeTwice(page);
    await expect(page.locator('.outcome')).toContainText(texts.checkEach);
    await expect(page.locator('.card', { hasText: texts.done })).toHaveCount(2);
    await expect(page.locator('.card', { hasText: own })).toContainText(texts.refused);
    // The giver's own number is refused, so two gifts of 12.50 leave the wallet: 8,250.75 - 25.00
    // = 8,225.75. The friend's balance grows by one of them, to 8,263.25.
    await expectNoWayBack(page, '8,225.75');

    const other = await browser.newPage();
    await logIn(other, friend, language);
    await expect(balance(other)).toContainText('8,263.25');
    await other.getByRole('button', { name: texts.received }).first().click();
    // Reads the text as rendered, where a line break counts as white space even if an element
    // makes it.
    await expect(other.locator('.letter')).toHaveText(MESSAGE, { useInnerText: true });
    await expect(other.locator('pay-envelope img')).toHaveAttribute('src', /eid-alfiter-2/);
  });

  test(`${language}: a gift whose answer is lost has left the wallet once`, async ({
    page,
    wallet,
  }) => {
    // The smallest phone
    await page.setViewportSize({ width: 320, height: 568 });
    const customer = await wallet.customer();
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    await wallet.goWrong({ path: 'transfer/confirm', do: 'lose', walletNumber });
    await give(page, [NO_WALLET], '100', '100.00');
    await typeCode(page, '1234');
    await readUnconfirmed(page, language);
    // 8,250.75 - 100.00 = 8,150.75: the money has left although the answer was lost, and it has
    // left once.
    await expectNoWayBack(page, '8,150.75');
  });
}
