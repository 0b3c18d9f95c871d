import { importProvidersFrom } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { onPhone } from '@quorvin-mobile/utility';
import { AppComponent } from './app/app.component';
import { AppModule } from './app/app.module';
import './app/focus-ring';

async function start(): Promise<void> {
  if (onPhone()) {
    await new Promise((ready) => document.addEventListener('deviceready', ready, { once: true }));
    const { readPhone } = await import('./app/read-phone');
    await readPhone();
  }
  await bootstrapApplication(AppComponent, { providers: [importProvidersFrom(AppModule)] });
}

start().catch((error: unknown) => console.error(error));
