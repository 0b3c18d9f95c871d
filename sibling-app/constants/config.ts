export const CONFIG = {
  /** The entry of the phone's secure store that holds the secret for the biometric login. */
  FINGERPRINT_ID: 'MyVorelID',
  LOGIN_USER: '',
  LOGIN_PASS: '',
  DEV_CODE_VERSION: 'tempDev',
  ANDROID_CODE_VERSION: 'tempAndroid',
  IOS_CODE_VERSION: 'tempIos',
  WINDOWS_CODE_VERSION: 'tempWindows',
  BLACKBERRY10_CODE_VERSION: 'tempBlackBerry',
};
