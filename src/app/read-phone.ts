import { readAppVersion, readDevice, watchNetwork } from '@quorvin-mobile/utility';

/** Puts what the phone tells about itself where the application reads it, before its first screen. */
export async function readPhone(): Promise<void> {
  const answers = await Promise.allSettled([readDevice(), readAppVersion(), watchNetwork()]);
  // The wallet opens all the same when a facility fails.
  for (const answer of answers) if (answer.status === 'rejected') console.error(answer.reason);
}
