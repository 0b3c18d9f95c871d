import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'com.quorvin.pay',
  appName: 'QuorvinPay',
  webDir: 'dist/production',
  // Calls to the secure store carry the passcode.
  loggingBehavior: 'none',
  plugins: {
    // The web view may not read the session token of another origin; the phone itself may.
    CapacitorHttp: { enabled: true },
  },
};

export default config;
