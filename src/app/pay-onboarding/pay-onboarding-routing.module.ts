import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { onlyOnce } from './first-launch';
import { PayOnboardingComponent } from './pay-onboarding/pay-onboarding.component';

const routes: Routes = [{ path: '', component: PayOnboardingComponent, canActivate: [onlyOnce] }];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayOnboardingRoutingModule {}
