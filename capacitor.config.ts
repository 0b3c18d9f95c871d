import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'com.quorvin.pay',
  appName: 'QuorvinPay',
  webDir: 'dist/production',
  // An older web view gets the page all the same: src/assets/ground.js says what to do.
  android: { minWebViewVersion: 111 },
  server: { errorPath: 'index.html' },
  // The ground of the first screen, until the page has drawn it.
  backgroundColor: '#7aabde',
  // Calls to the secure store carry the passcode.
  loggingBehavior: 'none',
  plugins: {
    // The web view may not read the session token of another origin; the phone itself may.
    CapacitorHttp: { enabled: true },
    // Dark signs on the light strip, at night too.
    SystemBars: { style: 'LIGHT', initialViewportFitValueHint: 'cover' },
    StatusBar: { style: 'LIGHT' },
  },
};

export default config;
