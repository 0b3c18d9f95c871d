import { inject } from '@angular/core';
import {
  ActivatedRouteSnapshot,
  CanActivateFn,
  createUrlTreeFromSnapshot,
  RedirectCommand,
  Routes,
} from '@angular/router';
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

/** Back, forward or a reload may lead to a step when no update is under way: the hosting screen stays alone. */
const underWay: CanActivateFn = (route: ActivatedRouteSnapshot) =>
  inject(UserProfileData).viewAsSteps() ||
  new RedirectCommand(createUrlTreeFromSnapshot(route, ['..']), { replaceUrl: true });

/** The child routes of every screen that places `pay-kyc-disclaimer`. */
export const kycSteps: Routes = [
  ...profileForms,
  {
    path: 'update-success',
    loadComponent: () =>
      import('./update-success/update-success.component').then((m) => m.UpdateSuccessComponent),
  },
].map((step) => ({ ...step, canActivate: [underWay] }));
