import { inject } from '@angular/core';
import { Routes } from '@angular/router';
import { hostingScreen, needs } from '../guards';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { UserProfileData } from './services/user-profile-data';

/** The profile forms. Each is a screen of its own, and a step of the update that the money features ask for. */
export const profileForms: Routes = [
  {
    path: PAGES.USER_PROFILE_UPDATE_INFO,
    loadComponent: () =>
      import('./update-profile-information/update-profile-information.component').then(
        (m) => m.UpdateProfileInformationComponent,
      ),
  },
  {
    path: PAGES.USER_PROFILE_NATIONAL_ADDRESS,
    loadComponent: () =>
      import('./update-national-address/update-national-address.component').then(
        (m) => m.UpdateNationalAddressComponent,
      ),
  },
];

/** The child routes of every screen that places `pay-kyc-disclaimer`. */
export const kycSteps: Routes = [
  ...profileForms,
  {
    path: 'update-success',
    loadComponent: () =>
      import('./update-success/update-success.component').then((m) => m.UpdateSuccessComponent),
  },
].map((step) => ({
  ...step,
  canActivate: [needs(() => inject(UserProfileData).viewAsSteps(), hostingScreen)],
}));
