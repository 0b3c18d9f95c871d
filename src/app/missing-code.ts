import { Injector } from '@angular/core';
import { Router } from '@angular/router';
import { SpinnerService } from '@quorvin-mobile/utility';

/** In milliseconds, for what no tap asks for again. Long, because it may also be gone for good. */
export const AGAIN_AFTER = 10_000;
/** In milliseconds, for the server's answer. */
const PATIENCE = 5000;
/** In milliseconds. On a dead line a miss alone can take a minute. */
const IN_A_ROW = 300_000;

let missedAt = 0;

/**
 * For every part of the application whose code could not be fetched. Firefox never asks again for what
 * it has missed, and after a release it may be gone: with the second miss in a row a new page opens the
 * address. Without an answer from the server, or for whoever has gone on or sent something meanwhile, the
 * old one stays; false says that the server has no page.
 */
export async function loadsAnew(injector: Injector, url?: string): Promise<boolean> {
  const isInARow = Date.now() - missedAt < IN_A_ROW;
  missedAt = Date.now();
  if (!isInARow) return false;
  const router = injector.get(Router);
  const address = url ?? router.url;
  const last = router.lastSuccessfulNavigation();
  const signal = AbortSignal.timeout(PATIENCE);
  const page = await fetch(address, { cache: 'no-store', signal }).catch(() => undefined);
  const isFree = !injector.get(SpinnerService).visible$.value;
  if (page?.ok && isFree && router.lastSuccessfulNavigation() === last) location.assign(address);
  return !!page?.ok;
}
