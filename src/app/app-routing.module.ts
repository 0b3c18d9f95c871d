import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { backToDashboard } from './guards';
import { PaySplashComponent } from './pay-splash/pay-splash.component';

/** Open to everybody. */
const open = { canMatch: [backToDashboard] };

const routes: Routes = [{ path: '', pathMatch: 'full', component: PaySplashComponent, ...open }];

@NgModule({
  imports: [
    RouterModule.forRoot(routes, {
      enableViewTransitions: true,
      onSameUrlNavigation: 'reload',
      scrollPositionRestoration: 'enabled',
    }),
  ],
  exports: [RouterModule],
})
export class AppRoutingModule {}
