import type { PaymentSheetKit, PhoneContact, SampleCode } from '@quorvin-mobile/utility';

export type Environment = {
  production: boolean;
  /** "PROD", or any other value for the test behaviour of the fraud-detection kit and the identity portal. */
  TYPE: string;
  /** Seconds until a new one-time code can be asked for. */
  OTP_COUNTER: number;
  /** Ends with a slash. */
  HYPERPAY_HOST_URL: string;
  /** Where the card form ends. */
  HYPERPAY_RESULT_URL: string;
  /** By which Apple knows the wallet, and the second card gateway. */
  APPLE_PAY_MERCHANT: string;
  APPLE_PAY_MERCHANT_CLICKPAY: string;
  SAML_RQ_URL: string;
  TAWTHEEQ_URL: string;
  /** Ends with a slash: service paths are appended as they are. */
  BACKEND_URL: string;
  QUORVINPAY_REG_TERMS_AR_URL: string;
  QUORVINPAY_REG_TERMS_EN_URL: string;
  VC_TERMS_AR_URL: string;
  VC_TERMS_EN_URL: string;
  PUSHWOOSH_APP_ID: string;
  PUSHWOOSH_PROJ_NUM: string;
  IOS_APP_ID: string;
  PACKAGE_NAME: string;
  /** Where a friend finds the application: one address for each store, and the product's own page. */
  APP_STORE_PAGE: string;
  APP_GALLERY_PAGE: string;
  GOOGLE_PLAY_PAGE: string;
  WEB_PAGE: string;
  GROUP_IP_CUSTOMER_ID_ANDROID: string;
  GROUP_IP_CUSTOMER_ID_IOS: string;
  GROUP_IP_TARGET_URL: string;
  GROUP_IP_LOG_URL: string;
  /** RSA key for secrets sent before the bank has handed out one; none means that they are not sent. */
  PUBLIC_KEY: string;
  /** Origin and SHA-256 fingerprint that the bank's certificate is compared with. */
  CERTIFICATE_ORIGIN: string;
  CERTIFICATE_FINGERPRINT: string;
  /** Of the map's pictures, with {z}, {x} and {y}; without it the map has a plain ground. */
  MAPS_URL: string;
  /** What the licence of these pictures wants on the map. */
  MAPS_CREDIT: string;
  /** Shows the way to a branch; ends with a slash. Without it there are no directions. */
  MAPS_HOST: string;
  /** The call centre's number, without the country prefix. */
  CALL_CENTRE: string;
  /** The same for callers abroad, who dial +966 before it. */
  CALL_CENTRE_ABROAD: string;
  /** The operator's number in the VAT register, on the receipts of transfers abroad. */
  VAT_REGISTRATION_NUMBER: string;
  /** Where Western Union takes reports of fraud: a telephone number and a page. */
  WU_FRAUD_HOTLINE: string;
  WU_FRAUD_PAGE: string;
  /** Stands in for the phone's contacts in a browser; empty in production. */
  SAMPLE_CONTACTS: PhoneContact[];
  /** Stand below the camera's picture of the scanner in a browser; empty in production. */
  SAMPLE_CODES: SampleCode[];
  /** Stands in for the phone's payment sheet in a browser; none in production. */
  SAMPLE_PAYMENT_SHEET?: PaymentSheetKit;
};
