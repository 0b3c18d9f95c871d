import { Service } from '@angular/core';

/** Local entries whose names are kept in upper case. */
@Service()
export class PaySharedLocalStorageService {
  getValue(key: string): string | null {
    return localStorage.getItem(key.toUpperCase());
  }

  setValue(key: string, value: string): void {
    localStorage.setItem(key.toUpperCase(), value);
  }
}
