import { InjectionToken } from '@angular/core';

export type RemittanceConfig = {
  /** The back end's address, ending with a slash. */
  BACKEND_URL: string;
  /** The maps service that names the place at a position, with its key: `https://…/json?key=…`. */
  GEOCODING_URL?: string;
};

/** Not the wallet's token of the same name: only `XhrModule.forRoot` leads here. */
export const XHRTOKEN = new InjectionToken<RemittanceConfig>('xhrConfig');
