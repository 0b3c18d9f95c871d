import { Service } from '@angular/core';
import { onPhone } from './host';

export type BiometricTexts = { description: string; fallback: string; cancel: string };
/** "locked": the sensor refuses everybody after too many attempts. */
export type BiometricAnswer = 'recognised' | 'locked' | 'failed';

/** Asks for a fingerprint or a face, or for the phone's own passcode instead. A browser has no prompt: it fails. */
@Service()
export class Biometrics {
  /** False in a browser, where there is nothing to set up either. */
  readonly exist = onPhone();

  /** Whether the phone knows a finger or a face of its owner. */
  async isAvailable(): Promise<boolean> {
    if (!onPhone()) return false;
    const { BiometricAuth } = await import('@aparajita/capacitor-biometric-auth');
    try {
      return (await BiometricAuth.checkBiometry()).isAvailable;
    } catch {
      return false;
    }
  }

  async verify({ description, fallback, cancel }: BiometricTexts): Promise<BiometricAnswer> {
    if (!onPhone()) return 'failed';
    const { BiometricAuth, BiometryError, BiometryErrorType } =
      await import('@aparajita/capacitor-biometric-auth');
    try {
      await BiometricAuth.authenticate({
        reason: description,
        androidTitle: description,
        allowDeviceCredential: true,
        iosFallbackTitle: fallback,
        cancelTitle: cancel,
      });
      return 'recognised';
    } catch (error) {
      const locked =
        error instanceof BiometryError && error.code === BiometryErrorType.biometryLockout;
      return locked ? 'locked' : 'failed';
    }
  }
}
