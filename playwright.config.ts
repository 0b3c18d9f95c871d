import { defineConfig } from '@playwright/test';

/** Most walks also run in an installed Firefox, whose path this is. */
const firefox = process.env['FIREFOX'];

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  reporter: [['list']],
  timeout: 30_000,
  expect: { timeout: 7_000 },
  globalSetup: './e2e/support/serve.ts',
  use: {
    baseURL: process.env['WALLET_URL'],
    timezoneId: 'Asia/Riyadh',
    viewport: { width: 390, height: 844 },
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: process.env['CHROME'] },
    ...(firefox && {
      browserName: 'firefox',
      channel: 'moz-firefox',
      launchOptions: {
        executablePath: firefox,
        firefoxUserPrefs: { 'ui.prefersReducedMotion': 1 },
      },
    }),
  },
});
