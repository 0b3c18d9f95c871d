import { Service } from '@angular/core';

/** The web part of the fraud-detection kit, as its script puts it on the window. */
export type FraudDetectionKit = {
  setAuthStatus(status: 'authorized' | 'guest'): void;
  setAttribute(
    name: string,
    value: string,
    options: { persist: boolean; encryption: 'sha1' },
  ): void;
  setLogin(id: string): void;
  setSessionId(id: string): void;
};

/** Tells the fraud-detection kit who is using the application. Without the kit nothing happens. */
@Service()
export class FraudDetection {
  authorise(mobileNumber: string, walletNumber: string, token: string): void {
    const { kit } = this;
    if (!kit) return;
    kit.setAuthStatus('authorized');
    kit.setAttribute('hashed_login', mobileNumber, { persist: false, encryption: 'sha1' });
    kit.setLogin(walletNumber);
    void sha256(token).then((id) => kit.setSessionId(id));
  }

  leave(): void {
    this.kit?.setAuthStatus('guest');
  }

  private get kit(): FraudDetectionKit | undefined {
    return (window as { fraudDetectionKit?: FraudDetectionKit }).fraudDetectionKit;
  }
}

/** One id for each login that is worthless as a credential. */
async function sha256(text: string): Promise<string> {
  const hash = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  return Array.from(new Uint8Array(hash), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
