import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { profileForms } from './kyc-steps';

@NgModule({ imports: [RouterModule.forChild(profileForms)], exports: [RouterModule] })
export class UserProfileRoutingModule {}
