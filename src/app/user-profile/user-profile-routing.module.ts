import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EditProfileImageComponent } from './edit-profile-image/edit-profile-image.component';
import { profileForms } from './kyc-steps';
import { ResetPasscodeComponent } from './reset-passcode/reset-passcode.component';
import { UserProfileComponent } from './user-profile/user-profile.component';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: UserProfileComponent },
      { path: 'reset', component: ResetPasscodeComponent },
      { path: 'edit', component: EditProfileImageComponent },
      ...profileForms,
    ]),
  ],
  exports: [RouterModule],
})
export class UserProfileRoutingModule {}
