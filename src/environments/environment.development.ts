import type { Environment } from './environment.type';
import { SAMPLE_CODES } from './sample-codes';
import { SAMPLE_CONTACTS } from './sample-contacts';

/** The build that talks to the local bank. */
export const environment: Readonly<Environment> = {
  production: false,
  TYPE: 'TEST',
  OTP_COUNTER: 120,
  HYPERPAY_HOST_URL: '/gateway/cards/',
  HYPERPAY_RESULT_URL: '/gateway/cards/result',
  SAML_RQ_URL: '/gateway/identity/request',
  TAWTHEEQ_URL: '/gateway/identity/result',
  BACKEND_URL: '/quorvinpay/',
  QUORVINPAY_REG_TERMS_AR_URL: '/gateway/terms/registration-ar.pdf',
  QUORVINPAY_REG_TERMS_EN_URL: '/gateway/terms/registration-en.pdf',
  VC_TERMS_AR_URL: '/gateway/terms/card-ar.pdf',
  VC_TERMS_EN_URL: '/gateway/terms/card-en.pdf',
  PUSHWOOSH_APP_ID: 'LOCAL-00000',
  PUSHWOOSH_PROJ_NUM: '100000000000',
  IOS_APP_ID: '1000000000',
  PACKAGE_NAME: 'com.quorvin.pay.local',
  APP_STORE_PAGE: 'https://apple.example/quorvin-pay',
  APP_GALLERY_PAGE: 'https://huawei.example/quorvin-pay',
  GOOGLE_PLAY_PAGE: 'https://google.example/quorvin-pay',
  WEB_PAGE: 'https://quorvin.example/pay',
  GROUP_IP_CUSTOMER_ID_ANDROID: 'local-android',
  GROUP_IP_CUSTOMER_ID_IOS: 'local-ios',
  GROUP_IP_TARGET_URL: '/gateway/signals/',
  GROUP_IP_LOG_URL: '/gateway/signals/log',
  PUBLIC_KEY: '',
  CERTIFICATE_ORIGIN: '',
  CERTIFICATE_FINGERPRINT: '',
  MAPS_URL: '',
  CALL_CENTRE: '920000000',
  CALL_CENTRE_ABROAD: '112000000',
  SAMPLE_CONTACTS,
  SAMPLE_CODES,
};
