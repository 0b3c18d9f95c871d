import { chromium } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { findBrowser } from './browser.ts';

/**
 * The icon and the launch screen of the iOS project, from the wallet's mark: `node tools/phone-pictures.ts`.
 * Android draws its own from android/app/src/main/res/drawable/mark.xml.
 */
const MARK = readFileSync('src/assets/img/mark.svg', 'utf8');
/** The mark fills 21.5 of the 24 units of its drawing, and stands at the upper left. */
const [FILLS, OFF] = [21.5 / 24, 0.75 / 24];
const TARGET = 'ios/App/App/Assets.xcassets/';

/** Sizes in pixels; the mark's colours are those of the splash. A picture without a ground lets the phone choose one. */
const PICTURES = [
  {
    file: 'AppIcon.appiconset/icon.png',
    size: 1024,
    mark: 600,
    ring: '#041d36',
    ground: '#7aabde',
  },
  { file: 'AppIcon.appiconset/icon-dark.png', size: 1024, mark: 600, ring: '#7aabde' },
  {
    file: 'AppIcon.appiconset/icon-tinted.png',
    size: 1024,
    mark: 600,
    ring: '#aaa',
    ground: '#000',
  },
  { file: 'Mark.imageset/mark@2x.png', size: 192, mark: 192, ring: '#041d36' },
  { file: 'Mark.imageset/mark@3x.png', size: 288, mark: 288, ring: '#041d36' },
];

const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage();
for (const { file, size, mark, ring, ground = 'none' } of PICTURES) {
  const side = mark / FILLS;
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<style>
      body { margin: 0; display: grid; place-content: center; height: 100vh; background: ${ground}; overflow: hidden }
      svg { width: ${side}px; height: ${side}px; translate: ${side * OFF}px ${side * OFF}px; color: ${ring}; --mark-tail: #fff }
    </style>${MARK}`,
  );
  await page.screenshot({ omitBackground: ground === 'none', path: TARGET + file });
}
await browser.close();
