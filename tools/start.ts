import { once } from 'node:events';
import { createServer, type AddressInfo } from 'node:net';
import { start } from './run.ts';

/**
 * The application with live reload, or the catalogue of its controls, and the local bank behind it,
 * which starts anew when its code changes. PORT and BANK_PORT move them.
 */
const [project = 'wallet'] = process.argv.slice(2);
const port = process.env['PORT'] ?? (project === 'wallet' ? '4200' : '4201');
const env = { BANK_PORT: process.env['BANK_PORT'] ?? (await freePort()) };

const watching = ['--watch-path=backend', '--watch-preserve-output'];
const bank = start(['node', ...watching, 'backend/server.ts'], env);
const serving = ['ng', 'serve', project, '--port', port, '--proxy-config', 'proxy.conf.mjs'];
const application = start(serving, { ...env, NG_CLI_ANALYTICS: 'false' });
console.log(`The ${project}: http://localhost:${port} (the first build takes some seconds)`);

application.on('exit', (code) => {
  bank.kill();
  process.exit(code ?? 0);
});
for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.on(signal, () => application.kill(signal));

/** The same for every new start of the bank: the application asks there. */
async function freePort(): Promise<string> {
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port: free } = probe.address() as AddressInfo;
  probe.close();
  await once(probe, 'close');
  return String(free);
}
