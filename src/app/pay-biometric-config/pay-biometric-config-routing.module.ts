import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PayBiometricConfigComponent } from './pay-biometric-config.component';

const routes: Routes = [{ path: '', component: PayBiometricConfigComponent }];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayBiometricConfigRoutingModule {}
