/** The pictures of each theme. Addresses are relative to the application's page. */
export const PAY_THEMES_IMAGES = {
  DEFAULT: {
    contactList: {
      noProfileImg: 'shared-assets/img/qorvinpay/profile-blue.svg',
    },
    onboarding: {
      slider1: 'shared-assets/img/qorvinpay/Onboarding-1.svg',
      slider2: 'shared-assets/img/qorvinpay/Onboarding-2.svg',
      slider3: 'shared-assets/img/qorvinpay/Onboarding-3.svg',
    },
    spinner: 'shared-assets/img/qorvinpay/QuorvinPay-Loading.gif',
  },
  FOUNDING: {
    contactList: {
      noProfileImg: 'assets/img/founding-theme/profile-blue.svg',
    },
    onboarding: {
      slider1: 'assets/img/founding-theme/onboarding1.svg',
      slider2: 'assets/img/founding-theme/onboarding2.svg',
      slider3: 'assets/img/founding-theme/onboarding3.svg',
    },
    spinner: 'assets/img/founding-theme/QuorvinPay-Loading.gif',
  },
};

/**
 * Taken from DEFAULT, so a key added there becomes required in every object of this type. The
 * paths count as plain strings, because the constant is not declared `as const`; that is why
 * FOUNDING, with the same keys but other paths, fits as well.
 */
export type ThemeImages = (typeof PAY_THEMES_IMAGES)['DEFAULT'];
