import { test as base, type Page } from '@playwright/test';
import type { Customer } from '../../backend/bank/customer.ts';
import type { State } from '../../backend/bank/customers.ts';
import type { Switch } from '../../backend/bank/switches.ts';

type Wallet = {
  /** A customer whom no other test meets. */
  customer(state?: State, wishes?: Partial<Customer>): Promise<Customer>;
  /** Makes the next request of this customer to a path go wrong. */
  goWrong(next: Switch): Promise<void>;
};

export const test = base.extend<{ wallet: Wallet }>({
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

export { expect } from '@playwright/test';

/** Puts entries into the local storage before the application starts. */
export async function stored(page: Page, entries: Record<string, string>): Promise<void> {
  await page.addInitScript((given) => {
    if (sessionStorage.getItem('prepared')) return;
    sessionStorage.setItem('prepared', 'true');
    for (const [key, value] of Object.entries(given)) localStorage.setItem(key, value);
  }, entries);
}

/** For every walk in both languages. */
export const LANGUAGES = ['ar', 'en'] as const;
