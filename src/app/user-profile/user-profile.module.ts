import { NgModule } from '@angular/core';
import { AvatarComponent } from '../pay-shared/components/avatar/avatar.component';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { BiometricSettingComponent } from './biometric-setting/biometric-setting.component';
import { EditProfileImageComponent } from './edit-profile-image/edit-profile-image.component';
import { ResetPasscodeComponent } from './reset-passcode/reset-passcode.component';
import { UserProfileRoutingModule } from './user-profile-routing.module';
import { UserProfileComponent } from './user-profile/user-profile.component';

@NgModule({
  declarations: [
    BiometricSettingComponent,
    EditProfileImageComponent,
    ResetPasscodeComponent,
    UserProfileComponent,
  ],
  imports: [AvatarComponent, UserProfileRoutingModule, PaySharedModule],
})
export default class UserProfileModule {}
