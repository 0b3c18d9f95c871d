import { Service } from '@angular/core';
import { hostWindow } from './phone/host';

/** The window, through which the kits of the phone project are reached. */
@Service()
export class WindowService {
  readonly nativeWindow = hostWindow();
}
