import { NgModule } from '@angular/core';
import { HeaderComponent } from './components/header/header.component';

const PARTS = [HeaderComponent];

/** The wallet's own page parts, for the screens of all features. */
@NgModule({ imports: PARTS, exports: PARTS })
export class PaySharedModule {}
