import { NgModule } from '@angular/core';
import { UiModule } from '@quorvin-mobile/ui';
import { AddBalanceSheetComponent } from './components/add-balance-sheet/add-balance-sheet.component';
import { AmountFieldComponent } from './components/amount-field/amount-field.component';
import { BalanceComponent } from './components/balance/balance.component';
import { BeneficiariesComponent } from './components/beneficiaries/beneficiaries.component';
import { BevolaCardComponent } from './components/bevola-card/bevola-card.component';
import { CallCentreComponent } from './components/call-centre/call-centre.component';
import { ChipsComponent } from './components/chips/chips.component';
import { ChoiceComponent } from './components/choice/choice.component';
import { CodeBoxesComponent } from './components/code-boxes/code-boxes.component';
import { ConfirmationComponent } from './components/confirmation/confirmation.component';
import { FilterBtnComponent } from './components/filter-btn/filter-btn.component';
import { FilterFootComponent } from './components/filter-foot/filter-foot.component';
import { FooterComponent } from './components/footer/pay-footer.component';
import { HeaderComponent } from './components/header/header.component';
import { LanguageSheetComponent } from './components/language-sheet/language-sheet.component';
import { LimitProgressBarComponent } from './components/limit-progress-bar/limit-progress-bar.component';
import { OtpSheetComponent } from './components/otp-sheet/otp-sheet.component';
import { PagedListDirective } from './components/paged-list/paged-list.directive';
import { PasscodeBoxesComponent } from './components/passcode-boxes/passcode-boxes.component';
import { PersonsFormComponent } from './components/persons-form/persons-form.component';
import { PersonChoiceComponent } from './components/person/person-choice.component';
import { PaySummaryCardComponent } from './components/pay-summary-card/pay-summary-card.component';
import { PastTransferComponent } from './components/past-transfer/past-transfer.component';
import { PeriodComponent } from './components/period/period.component';
import { ReceiptComponent } from './components/receipt/receipt.component';
import { RowsComponent } from './components/rows/rows.component';
import { TabsComponent } from './components/tabs/tabs.component';
import { TermsComponent } from './components/terms/terms.component';
import { TotalComponent } from './components/total/total.component';
import { UserInformationDisclaimerComponent } from './components/user-information-disclaimer/user-information-disclaimer.component';
import { WarningComponent } from './components/warning/warning.component';

const PARTS = [
  UiModule,
  AddBalanceSheetComponent,
  AmountFieldComponent,
  BalanceComponent,
  BeneficiariesComponent,
  ChipsComponent,
  ChoiceComponent,
  CodeBoxesComponent,
  ConfirmationComponent,
  HeaderComponent,
  FooterComponent,
  WarningComponent,
  TabsComponent,
  TermsComponent,
  FilterBtnComponent,
  FilterFootComponent,
  UserInformationDisclaimerComponent,
  BevolaCardComponent,
  CallCentreComponent,
  LimitProgressBarComponent,
  PaySummaryCardComponent,
  RowsComponent,
  TotalComponent,
  ReceiptComponent,
  OtpSheetComponent,
  PagedListDirective,
  PasscodeBoxesComponent,
  PastTransferComponent,
  PeriodComponent,
  PersonChoiceComponent,
  PersonsFormComponent,
  LanguageSheetComponent,
];

/** All that the screens of a feature are made of: the wallet's own page parts, with the kit's controls and pipes. */
@NgModule({ imports: PARTS, exports: PARTS })
export class PaySharedModule {}
