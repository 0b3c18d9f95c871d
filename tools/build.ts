import { readFile, writeFile } from 'node:fs/promises';
import { run } from './run.ts';

/** The package for a real bank. Its page may ask only the hosts that these settings name. */
const ASKED = ['BACKEND_URL', 'TAWTHEEQ_URL'];
const PAGE = 'dist/production/index.html';
const OWN = "connect-src 'self'";

if (!(await run(['ng', 'build', 'wallet']))) process.exit(1);
const settings = new URL('../src/environments/environment.ts', import.meta.url).href;
const { environment } = (await import(settings)) as { environment: Record<string, string> };
const addresses = ASKED.map((name) => environment[name]).filter((text) => URL.canParse(text));
const hosts = new Set(addresses.map((address) => new URL(address).origin));
const page = await readFile(PAGE, 'utf8');
if (!page.includes(OWN)) throw new Error(`${PAGE} has no ${OWN}`);
await writeFile(PAGE, page.replace(OWN, [OWN, ...hosts].join(' ')));
