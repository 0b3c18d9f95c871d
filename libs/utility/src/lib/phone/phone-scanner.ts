import type { CapacitorBarcodeScannerPlugin } from '@capacitor/barcode-scanner';
import { registerPlugin } from '@capacitor/core';

/** The phone's half of the plug-in alone: its package brings a scanner for browsers along. */
export const phoneScanner =
  registerPlugin<CapacitorBarcodeScannerPlugin>('CapacitorBarcodeScanner');

/** The plug-in's numbers for what the wallet asks. */
export const QR_CODE = 0;
export const BACK_CAMERA = 1;
export const PORTRAIT = 1;
