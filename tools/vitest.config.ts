import { defineConfig } from 'vitest/config';

/** The bank's days, wherever the tests run. */
process.env['TZ'] = 'Asia/Riyadh';

/** A busy machine is slow, not wrong. */
export default defineConfig({ test: { testTimeout: 30_000, hookTimeout: 30_000 } });
