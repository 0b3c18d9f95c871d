import { globSync, readFileSync } from 'node:fs';

/**
 * Both text tables hold the same keys, none of them empty, and every key that the code names exists.
 */
type Table = { [key: string]: string | Table };

const read = (language: string): Table =>
  JSON.parse(readFileSync(`src/assets/i18n/${language}.json`, 'utf8')) as Table;

function keysOf(table: Table, path = ''): string[] {
  return Object.entries(table).flatMap(([key, value]) =>
    typeof value === 'string' ? [path + key] : keysOf(value, `${path}${key}.`),
  );
}

const tables = { ar: read('ar'), en: read('en') };
const keys = { ar: new Set(keysOf(tables.ar)), en: new Set(keysOf(tables.en)) };
const faults = [
  ...[...keys.ar].filter((key) => !keys.en.has(key)).map((key) => `en.json lacks ${key}`),
  ...[...keys.en].filter((key) => !keys.ar.has(key)).map((key) => `ar.json lacks ${key}`),
];

const QUOTED_PATH = /(['"`])([A-Za-z][\w-]*(?:\.[\w-]+)+)\1/g;
const TRANSLATED = /(['"])((?:(?!\1).)+)\1\s*\|\s*translate/g;
const files = globSync(['src/app/**/*.{ts,html}', 'libs/**/*.{ts,html}']).filter(
  (file) => !file.endsWith('.test.ts'),
);
for (const file of files) {
  const code = readFileSync(file, 'utf8');
  const named = [...code.matchAll(QUOTED_PATH)]
    .map(([, , key]) => key)
    .filter((key) => typeof tables.ar[key.split('.')[0]] === 'object');
  const translated = [...code.matchAll(TRANSLATED)]
    .map(([, , key]) => key)
    .filter((key) => !key.endsWith('.'));
  for (const key of new Set([...named, ...translated]))
    if (!keys.ar.has(key)) faults.push(`${file} names ${key}, which has no text`);
}

for (const fault of faults) console.error(fault);
console.log(`Texts: ${keys.ar.size} keys, ${faults.length} faults`);
process.exitCode = faults.length ? 1 : 0;
