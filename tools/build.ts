import { readFile, writeFile } from 'node:fs/promises';
import { run } from './run.ts';

/** The package for a real bank. Its page may ask only the hosts that these settings name. */
const ASKED = ['BACKEND_URL', 'TAWTHEEQ_URL'];
/** A path is appended to them as it is. */
const END_WITH_SLASH = ['BACKEND_URL', 'HYPERPAY_HOST_URL', 'MAPS_HOST'];
const SETTINGS = 'src/environments/environment.ts';
const PAGE = 'dist/production/index.html';
const OWN = "connect-src 'self'";

function faultOf(name: string, value: unknown): string | undefined {
  // WU_FRAUD_PAGE is only printed on receipts.
  const isAddress = /_(URL|HOST|ORIGIN|PAGE)$/.test(name) && name !== 'WU_FRAUD_PAGE';
  if (!value || !isAddress) return undefined;
  const address = String(value);
  if (!address.startsWith('https://') || !URL.canParse(address))
    return `${name} must begin with https://`;
  if (END_WITH_SLASH.includes(name) && !address.endsWith('/'))
    return `${name} must end with a slash`;
  return undefined;
}

const { environment } = (await import(new URL(`../${SETTINGS}`, import.meta.url).href)) as {
  environment: Record<string, unknown>;
};
const settings = Object.entries(environment);
const faults = settings.map(([name, value]) => faultOf(name, value)).filter(Boolean);
if (faults.length) {
  console.error(`Nothing is built with these settings of ${SETTINGS}:\n  ${faults.join('\n  ')}`);
  process.exit(1);
}
if (!(await run(['ng', 'build', 'wallet']))) process.exit(1);

const hosts = ASKED.map((name) => String(environment[name]))
  .filter((text) => URL.canParse(text))
  .map((address) => new URL(address).origin);
const page = await readFile(PAGE, 'utf8');
if (!page.includes(OWN)) throw new Error(`${PAGE} has no ${OWN}`);
await writeFile(PAGE, page.replace(OWN, [OWN, ...new Set(hosts)].join(' ')));

const empty = settings.filter(([, value]) => value === '').map(([name]) => name);
if (empty.length) console.log(`Still empty in ${SETTINGS}: ${empty.join(', ')}`);
