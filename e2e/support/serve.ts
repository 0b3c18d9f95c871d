import { createBank } from '../../backend/server.ts';
import { findBrowser } from '../../tools/browser.ts';

/** The built application and the local bank, and the catalogue of controls, at free ports, for all walks of this run. */
export default async function serve(): Promise<() => Promise<void>> {
  process.env['CHROME'] ||= findBrowser();
  const bank = await createBank('dist/local');
  process.env['WALLET_URL'] = await bank.listen({ port: 0, host: '127.0.0.1' });
  const catalogue = await createBank('dist/catalogue');
  process.env['CATALOGUE_URL'] = await catalogue.listen({ port: 0, host: '127.0.0.1' });
  return async () => {
    await Promise.all([bank.close(), catalogue.close()]);
  };
}
