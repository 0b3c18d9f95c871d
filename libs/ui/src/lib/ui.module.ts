import { NgModule } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { AmountPipe, ShortAmountPipe } from '@quorvin-mobile/utility';
import { BottomOverlayComponent } from './bottom-overlay/bottom-overlay.component';
import { CenterInnerHtmlOverlayComponent } from './center-inner-html-overlay/center-inner-html-overlay.component';
import { QoInputComponent } from './components/qo-input/qo-input.component';
import { QoPageHeaderComponent } from './components/qo-page-header/qo-page-header.component';
import { ConfirmationPopupComponent } from './confirmation-popup/confirmation-popup.component';
import { CopyButtonComponent } from './copy-button/copy-button.component';
import { DatePickerComponent } from './datepicker/datepicker.component';
import { DynamicFieldsComponent } from './dynamic-fields/dynamic-fields.component';
import { HUserComponent } from './h-user/h-user.component';
import { IconButtonComponent } from './icon/icon-button.component';
import { IconComponent } from './icon/icon.component';
import { InputListComponent } from './input-list/input-list.component';
import { ListFaceComponent } from './list-face/list-face.component';
import { ListModalComponent } from './list-modal/list-modal.component';
import { OverlayKeyboardComponent } from './overlay-keyboard/overlay-keyboard.component';
import { PayPageOverlayComponent } from './page-overlay/page-overlay.component';
import { PayDynamicFieldsComponent } from './pay-dynamic-fields/pay-dynamic-fields.component';
import { PayInputListComponent } from './pay-input-list/pay-input-list.component';
import { PayKeyboardComponent } from './pay-keyboard/pay-keyboard.component';
import { PayListModalComponent } from './pay-list-modal/pay-list-modal.component';
import { PictureComponent } from './picture/picture.component';
import { QoButtonComponent } from './qo-button/qo-button.component';
import { QoImageUploadComponent } from './qo-image-upload/qo-image-upload.component';
import { QoKeyboardComponent } from './qo-keyboard/qo-keyboard.component';
import { QoPageTabbarComponent } from './qo-page-tabbar/qo-page-tabbar.component';
import { QoSwitchComponent } from './qo-switch/qo-switch.component';
import { RichTextComponent } from './rich-text/rich-text.component';
import { SearchComponent } from './search/search.component';
import { ShowAllComponent } from './show-all/show-all.component';
import { SliderComponent } from './slider/slider.component';
import { TabsComponent } from './tabs/tabs.component';
import { TransactionDetailsComponent } from './transaction-details/transaction-details.component';
import { UserDetailsComponent } from './user-details/user-details.component';

const KIT = [
  AmountPipe,
  BottomOverlayComponent,
  CenterInnerHtmlOverlayComponent,
  ConfirmationPopupComponent,
  CopyButtonComponent,
  DatePickerComponent,
  DynamicFieldsComponent,
  HUserComponent,
  IconButtonComponent,
  IconComponent,
  InputListComponent,
  ListFaceComponent,
  ListModalComponent,
  PayDynamicFieldsComponent,
  OverlayKeyboardComponent,
  PayInputListComponent,
  PayKeyboardComponent,
  PayListModalComponent,
  PayPageOverlayComponent,
  PictureComponent,
  QoButtonComponent,
  QoImageUploadComponent,
  QoInputComponent,
  QoKeyboardComponent,
  QoPageHeaderComponent,
  QoPageTabbarComponent,
  QoSwitchComponent,
  RichTextComponent,
  SearchComponent,
  ShortAmountPipe,
  ShowAllComponent,
  SliderComponent,
  TabsComponent,
  TransactionDetailsComponent,
  TranslatePipe,
  UserDetailsComponent,
];

/** Every control for a feature's templates, with `ngModel` and the pipes for texts and amounts. The compiler takes only what a template uses. */
@NgModule({ imports: KIT, exports: [...KIT, FormsModule] })
export class UiModule {}
