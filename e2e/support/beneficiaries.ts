import type { Locator, Page } from '@playwright/test';
import { button, type Language } from './wallet.ts';

/** Words on the way to money abroad. */
export const ABROAD = {
  ar: { tile: 'تحويل دولي', wu: 'ويسترن يونيون', history: 'الحوالات' },
  en: { tile: 'International transfer', wu: 'Western Union', history: 'Transfers' },
};
export const DIRECT = 'QuorvinPay Direct';

/** A saved beneficiary, here or abroad. */
export const row = (page: Page, text: string): Locator => page.locator('li.row', { hasText: text });

/** From the dashboard to the beneficiaries of one network. */
export async function openNetwork(
  page: Page,
  language: Language,
  network = ABROAD[language].wu,
): Promise<void> {
  await button(page, ABROAD[language].tile).click();
  await page.getByRole('button', { name: network }).click();
}

/** From the dashboard to what has been sent through one network. */
export async function openHistory(page: Page, language: Language, network?: string): Promise<void> {
  await openNetwork(page, language, network);
  await button(page, ABROAD[language].history).click();
}
