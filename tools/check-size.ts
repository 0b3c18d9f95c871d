import { readFileSync, statSync } from 'node:fs';
import { gzipSync } from 'node:zlib';

/** What a phone fetches before the first screen shows: the page, its scripts and styles. */
const LIMIT = 130_000;
const ROOT = 'dist/production/';

const page = readFileSync(`${ROOT}index.html`, 'utf8');
const files = new Set([...page.matchAll(/(?:src|href)="([^"]+\.(?:js|css))"/g)].map(([, f]) => f));
const size = [...files, 'index.html']
  .filter((file) => statSync(ROOT + file).isFile())
  .reduce((sum, file) => sum + gzipSync(readFileSync(ROOT + file)).length, 0);

console.log(`First load: ${size} bytes by gzip, at most ${LIMIT}`);
process.exitCode = size > LIMIT ? 1 : 0;
