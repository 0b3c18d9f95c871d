import { run } from './run.ts';

/** Everything that must hold before a change lands. Names given as words run those checks alone. */
type Check = { name: string; steps: string[][] };

const together: Check[] = [
  { name: 'format', steps: [['prettier', '--check', '--log-level', 'warn', '.']] },
  {
    name: 'lint',
    steps: [
      ['eslint', '.'],
      ['tsc', '-p', 'tsconfig.node.json'],
    ],
  },
  { name: 'texts', steps: [['node', 'tools/check-texts.ts']] },
  { name: 'unit', steps: [['ng', 'test', 'wallet', '--runner-config', 'tools/vitest.config.ts']] },
  {
    name: 'build',
    steps: [
      ['node', 'tools/build.ts'],
      ['node', 'tools/check-size.ts'],
      ['node', 'tools/phones.ts', 'check'],
    ],
  },
  {
    name: 'walks',
    steps: [
      ['ng', 'build', 'wallet', '--configuration', 'local'],
      ['ng', 'build', 'catalogue'],
      ['playwright', 'test'],
    ],
  },
];

const wanted = process.argv.slice(2);
const checks = together.filter(({ name }) => !wanted.length || wanted.includes(name));
const env = { NG_CLI_ANALYTICS: 'false', FORCE_COLOR: '0' };

async function passes({ name, steps }: Check): Promise<boolean> {
  const began = Date.now();
  let passed = true;
  for (const words of steps) passed &&= await run(words, env);
  const seconds = Math.round((Date.now() - began) / 1000);
  console.log(`--- ${name}: ${passed ? 'passed' : 'FAILED'} (${seconds} s)`);
  return passed;
}

// The walks need the machine for themselves; the rest runs side by side.
const walks = checks.filter(({ name }) => name === 'walks');
const results = await Promise.all(checks.filter((check) => !walks.includes(check)).map(passes));
for (const check of walks) results.push(await passes(check));

const failed = results.filter((passed) => !passed).length;
console.log(`checks: ${results.length - failed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
