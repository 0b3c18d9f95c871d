import { hostWindow } from './host';

type SmsRetriever = {
  getAppHash(done: (hash: string) => void, failed: (error: unknown) => void): void;
  startWatching(done: (sms: { Message: string }) => void, failed: (error: unknown) => void): void;
};

/** Android's reader for messages to this application. An iPhone and a browser have none: both promises fail there. */
async function smsRetriever(): Promise<SmsRetriever> {
  const host = hostWindow().cordova as { plugins?: { smsRetriever?: SmsRetriever } } | undefined;
  if (!host?.plugins?.smsRetriever) throw new Error('No reader for messages');
  return host.plugins.smsRetriever;
}

/** The mark by which Android recognises the messages to this application. */
export async function smsHash(): Promise<string> {
  const reader = await smsRetriever();
  return new Promise((resolve, reject) => reader.getAppHash(resolve, reject));
}

/** The text of the next message that carries the mark. Android waits five minutes for it. */
export async function nextSms(): Promise<string> {
  const reader = await smsRetriever();
  return new Promise((resolve, reject) =>
    reader.startWatching(({ Message }) => resolve(Message), reject),
  );
}
