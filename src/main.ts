import { platformBrowser } from '@angular/platform-browser';
import { onPhone } from '@quorvin-mobile/utility';
import { AppModule } from './app/app.module';
import './app/focus-ring';

async function start(): Promise<void> {
  if (onPhone()) {
    await new Promise((ready) => document.addEventListener('deviceready', ready, { once: true }));
    const { readPhone } = await import('./app/read-phone');
    await readPhone();
  }
  await platformBrowser().bootstrapModule(AppModule);
}

start().catch((error: unknown) => console.error(error));
