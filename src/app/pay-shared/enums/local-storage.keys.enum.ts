/** The names of what the application keeps on the phone. Entries are plain texts. */
export const LOCALSTORAGEENUM = {
  USER_FIRST_EN_NAME: 'userFirstEName',
  USER_FIRST_NAME: 'userFirstEName',
  /** No longer written: an identity number has no business in the clear. Old entries are removed at start. */
  POINUMBER: 'poiNumber',
  MOBILENUMBER: 'mobileNumber',
  MOBILENUMBERNATIVE: 'mobileNumber',
  /** In the phone's secure store: mobile number and passcode for the login by biometrics. */
  LOGIN_INFO: 'loginInfo',
  PASSCODE: 'passCode',
  /** "N" once this device has completed a login. */
  FLOGIN: 'fLogin',
  QUORVINUSERNAME: 'quorvinUserName',
  WALLETT_IER: 'wallet_tier',
  UPDATE_PERSONAL_DATA: 'update-personal-data',
  /** In the phone's native store; in a browser among the local entries. */
  BIOMETRIC_ON: 'biometricOn',
  /** "true" from a refused login by biometrics until a login succeeds. */
  BIOMETRIC_REFUSED: 'biometricRefused',
  PROFILE_PHOTO: 'profile_photo',
  GIFTSNO: 'giftsNo',
  WALLETNUMBER: 'walletNumber',
  APP_TOKEN: 'app-token',
  /** A list: the card payments that nobody knows the end of, of every wallet. */
  REQUEST_ID: 'requestId',
  APP_THEME: 'app-theme',
  /** "true" while the bank has the marketplace open. */
  MARKET_OPEN: 'market-open',
} as const;
