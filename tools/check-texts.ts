import { globSync, readFileSync } from 'node:fs';
import { TOLD_CODES } from '../backend/bank/reply.ts';

/**
 * Both text tables of an application hold the same keys, and every key that its code names exists there
 * or in the application around. So does the text of each refusal that customers read.
 */
type Table = { [key: string]: string | Table };

const QUOTED_PATH = /(['"`])([A-Za-z][\w-]*(?:\.[\w-]+)+)\1/g;
/** The history names its texts one by one, outside any group. */
const HISTORY = /(['"])((?:TRX|GFT)_\w+)\1/g;
/** Where only text keys stand: finds them also when their whole group has no text. */
const LABELLED =
  /(?<![\])\w])(?:label|title|text|failed|empty|placeholder)(?:=|: )(['"])([A-Za-z][\w-]*(?:\.[\w-]+)+)\1/g;
const TRANSLATED = /(['"])((?:(?!\1).)+)\1\s*\|\s*translate/g;
const faults: string[] = [];

function keysOf(table: Table, path = ''): string[] {
  return Object.entries(table).flatMap(([key, value]) =>
    typeof value === 'string' ? [path + key] : keysOf(value, `${path}${key}.`),
  );
}

function check(tables: string, code: string[], around = new Set<string>()): Set<string> {
  const read = (language: string): Set<string> =>
    new Set(keysOf(JSON.parse(readFileSync(`${tables}/${language}.json`, 'utf8')) as Table));
  const [ar, en] = [read('ar'), read('en')];
  faults.push(
    ...[...ar].filter((key) => !en.has(key)).map((key) => `${tables}/en.json lacks ${key}`),
    ...[...en].filter((key) => !ar.has(key)).map((key) => `${tables}/ar.json lacks ${key}`),
  );
  const known = new Set([...ar, ...around]);
  const groups = new Set(
    [...known].filter((key) => key.includes('.')).map((key) => key.split('.')[0]),
  );
  for (const file of globSync(code).filter((name) => !name.endsWith('.test.ts'))) {
    const text = readFileSync(file, 'utf8');
    const named = [...text.matchAll(QUOTED_PATH)]
      .map(([, , key]) => key)
      .filter((key) => groups.has(key.split('.')[0]));
    const translated = [...text.matchAll(TRANSLATED)]
      .map(([, , key]) => key)
      .filter((key) => !key.endsWith('.'));
    const ofHistory = [...text.matchAll(HISTORY)].map(([, , key]) => key);
    const labels = [...text.matchAll(LABELLED)].map(([, , key]) => key);
    for (const key of new Set([...named, ...translated, ...ofHistory, ...labels]))
      if (!known.has(key)) faults.push(`${file} names ${key}, which has no text`);
  }
  return ar;
}

const wallet = check('src/assets/i18n', ['src/app/**/*.{ts,html}', 'libs/**/*.{ts,html}']);
for (const code of Object.values(TOLD_CODES))
  if (!wallet.has(`API_ERRORS.ERR_${code}`))
    faults.push(`backend/bank/reply.ts refuses with ${code}: API_ERRORS.ERR_${code} has no text`);
check('sibling-app/i18n', ['sibling-app/**/*.{ts,html}'], wallet);

for (const fault of faults) console.error(fault);
console.log(`Texts: ${wallet.size} keys, ${faults.length} faults`);
process.exitCode = faults.length ? 1 : 0;
