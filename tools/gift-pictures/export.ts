import { chromium } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { findBrowser } from '../browser.ts';

/**
 * Gifts that were sent years ago name these pictures as PNG files. Draw in the SVG files beside this one,
 * then run `node tools/gift-pictures/export.ts`; it needs pngquant.
 */
const SIZE = 400;
const TARGET = 'src/assets/images/Gift-Enhancement/';

const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage({ viewport: { width: SIZE, height: SIZE } });
for (const file of readdirSync(import.meta.dirname).filter((name) => name.endsWith('.svg'))) {
  const drawing = readFileSync(`${import.meta.dirname}/${file}`, 'base64');
  await page.setContent(
    `<body style="margin:0"><img width="${SIZE}" src="data:image/svg+xml;base64,${drawing}">`,
  );
  const picture = `${TARGET}${basename(file, '.svg')}.png`;
  await page.screenshot({ omitBackground: true, path: picture });
  execFileSync('pngquant', ['--speed', '1', '--force', '--output', picture, '256', picture]);
}
await browser.close();
