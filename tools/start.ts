import { createBank } from '../backend/server.ts';
import { start } from './run.ts';

/** The application with live reload, and the local bank behind it. PORT and BANK_PORT move them. */
const port = process.env['PORT'] ?? '4200';
const bankPort = Number(process.env['BANK_PORT'] ?? 0);

const bank = await createBank();
const bankAddress = await bank.listen({ port: bankPort, host: '127.0.0.1' });
const given = new URL(bankAddress).port;

const words = ['ng', 'serve', 'wallet', '--port', port, '--proxy-config', 'proxy.conf.mjs'];
const application = start(words, { BANK_PORT: given, NG_CLI_ANALYTICS: 'false' });
console.log(`QuorvinPay: http://localhost:${port} (the first build takes some seconds)`);

application.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.on(signal, () => application.kill(signal));
