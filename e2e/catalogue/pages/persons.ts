import { Component, inject } from '@angular/core';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';
import {
  PayContactsListService,
  PERSONS_FOR,
} from '../../../src/app/pay-shared/services/pay-contacts-list.service';

/** The form for persons as the money request has it: any sign in a note, and nothing above. */
@Component({
  imports: [PaySharedModule],
  template: `
    <pay-persons-form [page]="page" nextLabel="Wlt-to-Wlt.request.list.transfer-btn">
      <p class="screen-inset">What the screen puts above the persons</p>
    </pay-persons-form>
  `,
})
export class PersonsPage {
  protected readonly page = PERSONS_FOR.request;

  constructor() {
    inject(PayContactsListService).beneficiaries.set([
      { mobileNumber: '0550001234', nickName: 'ريم الساير', amount: 250, notes: 'رحلة العلا!' },
      { mobileNumber: '0550005678', nickName: 'ماجد النخيلي' },
      { mobileNumber: '0599999999' },
    ]);
  }
}
