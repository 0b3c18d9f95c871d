/** The pictures of each theme. Addresses are relative to the application's page. */
export const PAY_THEMES_IMAGES = {
  DEFAULT: {
    home: {
      transferElements: {
        w2w: 'shared-assets/img/qorvinpay/w2w.svg',
        requestMoney: 'shared-assets/img/qorvinpay/request-money.svg',
        sadad: 'shared-assets/img/qorvinpay/Sadad.svg',
        moi: 'shared-assets/img/qorvinpay/MOI.svg',
        localTransfer: 'shared-assets/img/qorvinpay/Local-transfer.svg',
        internationalTransfer: 'shared-assets/img/qorvinpay/International-transfer.svg',
      },
      headerBills: 'assets/img/header-bills.svg',
    },
    footer: {
      prefix: 'assets/img',
    },
    contactList: {
      noProfileImg: 'shared-assets/img/qorvinpay/profile-blue.svg',
    },
    passcode: {
      menu: 'assets/img/menu-filled-white.svg',
    },
    onboarding: {
      slider1: 'shared-assets/img/qorvinpay/Onboarding-1.svg',
      slider2: 'shared-assets/img/qorvinpay/Onboarding-2.svg',
      slider3: 'shared-assets/img/qorvinpay/Onboarding-3.svg',
    },
    spinner: 'shared-assets/img/qorvinpay/QuorvinPay-Loading.gif',
  },
  FOUNDING: {
    home: {
      transferElements: {
        w2w: 'assets/img/founding-theme/w2w.svg',
        requestMoney: 'assets/img/founding-theme/request-money.svg',
        sadad: 'assets/img/founding-theme/Sadad.svg',
        moi: 'assets/img/founding-theme/MOI.svg',
        localTransfer: 'assets/img/founding-theme/Local-transfer.svg',
        internationalTransfer: 'assets/img/founding-theme/International-transfer.svg',
      },
      headerBills: 'assets/img/founding-theme/header-bills.svg',
    },
    footer: {
      prefix: 'assets/img/founding-theme',
    },
    contactList: {
      noProfileImg: 'assets/img/founding-theme/profile-blue.svg',
    },
    passcode: {
      menu: 'assets/img/founding-theme/menu-filled-white.svg',
    },
    onboarding: {
      slider1: 'assets/img/founding-theme/onboarding1.svg',
      slider2: 'assets/img/founding-theme/onboarding2.svg',
      slider3: 'assets/img/founding-theme/onboarding3.svg',
    },
    spinner: 'assets/img/founding-theme/QuorvinPay-Loading.gif',
  },
};

export type ThemeImages = (typeof PAY_THEMES_IMAGES)['DEFAULT'];
