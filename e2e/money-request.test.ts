/*
 * Asks other people for money in two ways, by a request to chosen persons and by splitting a bill
 * from a past transaction, in each language. Both tests check that nothing is sent twice: by a
 * double click, by moving through the browser's history, or after an answer that was lost. What
 * counts in the end is what the lists of requests show.
 */
import { button, choosePersons, COMMON, expect, LANGUAGES, logIn, test } from './support/wallet.ts';

const TEXTS = {
  ar: {
    ask: 'طلب تحويل',
    invited: '(تُرسل دعوة عند الحاجة)',
    asked: 'تم إرسال طلب التحويل بنجاح',
    split: 'تقسيم الفاتورة',
    isSplit: 'تم تقسيم الفاتورة بنجاح',
    outgoing: 'الطلبات الصادرة',
  },
  en: {
    ask: 'Request money',
    invited: '(Invitation sent if needed)',
    asked: 'Money request sent successfully',
    split: 'Split bill',
    isSplit: 'Bill split successfully',
    outgoing: 'Outgoing requests',
  },
};

const NO_WALLET = '0590000003';

for (const language of LANGUAGES) {
  const texts = { ...COMMON[language], ...TEXTS[language] };

  test(`${language}: each person is asked once, and sees it`, async ({ browser, page, wallet }) => {
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    await logIn(page, customer, language);
    await button(page, texts.ask).click();
    // Three ways of typing an amount: Arabic digits for 250, plain 10, and 12,5 with a comma for
    // 12.50. Together they make the 272.50 expected below. The customer's own number is among them
    // on purpose of the check that follows: three are chosen, but only two requests succeed.
    const amounts = {
      [friend.mobileNumber]: '٢٥٠',
      [customer.mobileNumber]: '10',
      [NO_WALLET]: '12,5',
    };
    await choosePersons(page, Object.keys(amounts));
    for (const [number, amount] of Object.entries(amounts)) {
      const person = page.getByRole('group', { name: number });
      await person.getByRole('textbox', { name: texts.amount }).fill(amount);
    }
    await button(page, texts.next).click();
    await expect(page.locator('.total')).toContainText('272.50');
    await expect(page.locator('.card', { hasText: NO_WALLET })).toContainText(texts.invited);
    await expect(page.locator('pay-warning')).toBeVisible();

    // The second click must not ask again; the friend's list further down has to show 250.00 just
    // once.
    await button(page, texts.send).dblclick();
    await expect(page.locator('.outcome')).toContainText(texts.checkEach);
    await expect(page.locator('.card', { hasText: texts.asked })).toHaveCount(2);
    // The finished request may not come up again, so each step through the history has to end on
    // the home screen.
    for (const step of ['goBack', 'goBack', 'goForward'] as const) {
      await page[step]();
      await expect(page).toHaveURL('/home/home');
    }
    // A page opened from the browser gets a context of its own, so the friend's login does not
    // replace the customer's.
    const other = await browser.newPage();
    await logIn(other, friend, language);
    await other.goto('/requests');
    await expect(other.getByText('250.00')).toHaveCount(1);
  });

  test(`${language}: a bill is split once, also when the answer is lost`, async ({
    page,
    wallet,
  }) => {
    const [customer, friend] = [await wallet.customer(), await wallet.customer()];
    const { walletNumber } = customer;
    await logIn(page, customer, language);
    // Starts from a fixed address, so it can run a second time from whatever screen the first run
    // ended on.
    const split = async (): Promise<void> => {
      await page.goto('/home/all-trxs');
      await page.locator('.rows .row').first().click();
      await button(page, texts.split).click();
      await choosePersons(page, [friend.mobileNumber, NO_WALLET]);
      await page.getByRole('switch').click();
      const share = page.getByRole('textbox', { name: `${texts.amount} ${friend.mobileNumber}` });
      // Checked before it is changed: 83.33 is the share proposed. Setting the friend's to 12.50
      // must leave the other person's at 83.33, as the card shows afterwards.
      await expect(share).toHaveValue('83.33');
      await share.fill('12,5');
      await button(page, texts.send).click();
      await expect(page.locator('.card', { hasText: NO_WALLET })).toContainText('83.33');
      await button(page, texts.confirm).dblclick();
    };

    await split();
    await expect(page.locator('.outcome')).toContainText(texts.isSplit);
    await expect(page.locator('.card', { hasText: friend.mobileNumber })).toContainText('12.50');

    // Set after the first split, so that one gets its answer and only the second loses it.
    await wallet.goWrong({ path: 'split-bill', do: 'lose', walletNumber });
    await split();
    const told = page.getByRole('alertdialog', { name: texts.unconfirmed });
    await told.getByRole('button').click();
    await expect(page).toHaveURL('/requests');
    await expect(page.getByRole('button', { name: texts.outgoing, pressed: true })).toBeVisible();
    // One from each run. A third would mean that a double click or the lost answer had led to
    // another request.
    await expect(page.getByText('12.50')).toHaveCount(2);
    // No step through the history may offer the confirm button of a bill that is already split.
    for (const step of ['goBack', 'goForward', 'goBack', 'goBack'] as const) {
      await page[step]();
      await expect(button(page, texts.confirm)).toHaveCount(0);
    }
  });
}
