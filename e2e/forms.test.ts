/*
 * Fills in a form of the catalogue in each language and compares what it hands back. The server's
 * lists are answered by the test itself, with entries that spell out what was asked for.
 */
import { expect, LANGUAGES, stored, test } from './support/wallet.ts';

test.use({ baseURL: process.env['CATALOGUE_URL'] });

const WORDS = {
  ar: { name: 'الاسم الأول', bank: 'البنك', branch: 'الفرع' },
  en: { name: 'First name', bank: 'Bank', branch: 'Branch' },
};

for (const language of LANGUAGES)
  test(`described forms collect what the customer enters (${language})`, async ({ page }) => {
    await stored(page, { LANG: `"${language}"` });
    // Builds the entry from the query: lovType=city with parentCode=EG gives the code city-EG and
    // the text "of city-EG". Choosing that text below works only if the form passed on the code of
    // the country chosen before.
    await page.route('**/lov?*', (route) => {
      const { searchParams } = new URL(route.request().url());
      const code = `${searchParams.get('lovType')}-${searchParams.get('parentCode')}`;
      const status = { type: 'SUCCESS', code: 'I000000' };
      return route.fulfill({ json: { status, response: [{ code, desc: `of ${code}` }] } });
    });
    await page.goto('/forms');
    const words = WORDS[language];
    const choose = async (label: string, entry: string) => {
      await page.getByRole('button', { name: label }).click();
      await page.getByRole('dialog').getByRole('button', { name: entry }).click();
    };

    await page.getByRole('textbox', { name: words.name }).fill('reem');
    await choose(words.bank, 'Alpha Bank');
    await choose(words.branch, 'of BRANCH-A');
    await choose('Country', 'Egypt');
    await choose('City', 'of city-EG');
    await page.getByRole('button', { name: 'next' }).click();

    const output = page.locator('output');
    await expect(output).not.toBeEmpty();
    // The output holds two results with different shapes: the first keeps code and desc under
    // named keys, the second value and text under numbers.
    const [wallet, sibling] = JSON.parse(await output.innerText()) as unknown[];
    expect(wallet).toEqual({
      'BEN.NAME': 'reem',
      'BEN.BANK': { code: 'A', desc: 'Alpha Bank' },
      'BEN.BRANCH': { code: 'BRANCH-A', desc: 'of BRANCH-A' },
    });
    expect(sibling).toEqual({
      2: { value: 'EG', text: 'Egypt' },
      3: { value: 'city-EG', text: 'of city-EG' },
    });
  });
