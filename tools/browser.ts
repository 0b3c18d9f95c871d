import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first one has no windows to draw, and walks twice as fast as the others. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'microsoft-edge',
  'msedge',
];
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

function installed(): string | undefined {
  const folders = (process.env['PATH'] ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env['CHROME'] ?? '', ...onPath, ...PLACES].find(
    (file) => file && existsSync(file),
  );
}

/** The browser for the walks: CHROME, else the one installed here, else Debian's where that can be had. */
export function findBrowser(): string {
  const found = installed();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log('No browser found; installing Chromium');
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    const words = ['install', '-y', '-qq', NAMES[0], 'fonts-noto-core'];
    execFileSync('apt-get', words, { stdio: 'inherit' });
  }
  const now = installed();
  if (!now) throw new Error('Install Chromium, Chrome or Edge, or set CHROME to its path');
  return now;
}
