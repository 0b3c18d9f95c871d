import { NgModule } from '@angular/core';
import { FooterComponent } from './components/footer/pay-footer.component';
import { HeaderComponent } from './components/header/header.component';
import { OtpSheetComponent } from './components/otp-sheet/otp-sheet.component';

const PARTS = [FooterComponent, HeaderComponent, OtpSheetComponent];

/** The wallet's own page parts, for the screens of all features. */
@NgModule({ imports: PARTS, exports: PARTS })
export class PaySharedModule {}
