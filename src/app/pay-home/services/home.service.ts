import { Service, signal } from '@angular/core';

@Service()
export class HomeService {
  /** The dashboard's question for the theme has been answered, or has failed. */
  readonly themeApiFinalized = signal(false);
}
