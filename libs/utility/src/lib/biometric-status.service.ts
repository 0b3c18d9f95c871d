import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { StorageService } from './storage.service';

const STORED_STATUS = 'BIO';

/** Whether the biometric login is on, as last set on this device; null where it never was. */
@Service()
export class BiometricStatusService {
  private readonly storage = inject(StorageService);

  readonly IsBiometricActive$ = new BehaviorSubject<boolean | null>(false);

  initBiometricStatus(): void {
    this.IsBiometricActive$.next(this.storage.get(STORED_STATUS));
  }

  setBiometricStatus(active: boolean): void {
    this.IsBiometricActive$.next(active);
    this.storage.set(STORED_STATUS, active);
  }
}
