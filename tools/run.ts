import { spawn, type ChildProcess } from 'node:child_process';
import { delimiter, resolve } from 'node:path';

const TOOLS = resolve('node_modules/.bin');

/** Runs a tool of this project with its own Node. */
export function start(words: string[], env: NodeJS.ProcessEnv = {}): ChildProcess {
  const [command, ...rest] = words;
  const PATH = [TOOLS, process.env['PATH']].join(delimiter);
  return spawn(command, rest, { stdio: 'inherit', env: { ...process.env, PATH, ...env } });
}

export async function run(words: string[], env?: NodeJS.ProcessEnv): Promise<boolean> {
  const child = start(words, env);
  return new Promise((done) => {
    child.on('error', () => done(false));
    child.on('exit', (code) => done(code === 0));
  });
}
