import { InjectionToken } from '@angular/core';

/** Writes to the developer console; silent in a production build. */
export type DebugLog = (...words: unknown[]) => void;

export const DEBUG_LOG = new InjectionToken<DebugLog>('debug log', {
  providedIn: 'root',
  factory: () => () => undefined,
});
