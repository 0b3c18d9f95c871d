import { Component, computed, DestroyRef, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import {
  CodeDescItem,
  IconComponent,
  ListFaceComponent,
  PayInputListComponent,
  QoInputComponent,
} from '@quorvin-mobile/ui';
import { PATTERN } from '@quorvin-mobile/utility';
import { HomeService } from '../../pay-home/services/home.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { KycFormComponent } from '../kyc-form/kyc-form.component';
import { Draft } from '../services/draft';
import { entriesOf, UserProfileData } from '../services/user-profile-data';

const anyLength = { minLength: 0, maxLength: 500, numberLength: 0 };
const words = {
  ...anyLength,
  type: 'text',
  fieldStyle: 'engLettersAndNumers',
  rule: PATTERN.ENGLISH,
} as const;
const digits = (numberLength: number) =>
  ({
    ...anyLength,
    type: 'number',
    fieldStyle: 'numberLength',
    rule: new RegExp(`^[0-9]{${numberLength}}$`),
    numberLength,
  }) as const;
const upToFourDigits = {
  ...digits(4),
  fieldStyle: 'NumberCouldRangeBetween',
  rule: /^[0-9]{1,4}$/,
  minLength: 1,
  maxLength: 4,
} as const;

/** The texts of the address, in the order of the screen. The bank takes Latin letters only. */
const FIELDS = [
  { member: 'ditrect_Name', name: 'District', ...words },
  { member: 'street_Name', name: 'Street', ...words },
  { member: 'post_Code', name: 'Postal_code', ...digits(5) },
  { member: 'additionalNumber', name: 'Additional_number', ...digits(4) },
  { member: 'unit_Number', name: 'Unit_number', ...upToFourDigits },
  { member: 'building_Number', name: 'Buliding_number', ...digits(4) },
] as const;

/** The national address. Saved, it leads back to the transfer that waited for it. */
@Component({
  selector: 'orva-update-national-address',
  imports: [
    IconComponent,
    KycFormComponent,
    ListFaceComponent,
    PayInputListComponent,
    QoInputComponent,
    TranslatePipe,
  ],
  templateUrl: './update-national-address.component.html',
  styleUrl: './update-national-address.component.scss',
})
export class UpdateNationalAddressComponent {
  private readonly home = inject(HomeService);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly destroyed = inject(DestroyRef);
  private readonly messages = inject(CustomerMessages);
  protected readonly profile = inject(UserProfileData);

  private readonly draft = new Draft({
    city_Name: this.profile.city_Name,
    ditrect_Name: this.profile.ditrect_Name,
    street_Name: this.profile.street_Name,
    post_Code: this.profile.post_Code,
    additionalNumber: this.profile.additionalNumber,
    unit_Number: this.profile.unit_Number,
    building_Number: this.profile.building_Number,
  });
  protected readonly nationalAdresss = this.draft.value;
  protected readonly fields = FIELDS;
  protected readonly cities = computed(() => entriesOf(this.profile.cityNameData));
  protected readonly city = computed(() =>
    this.cities().find(({ code }) => code === this.nationalAdresss().city_Name),
  );
  protected readonly canSend = computed(
    () =>
      !!this.city() &&
      FIELDS.every(({ member, rule }) => rule.test(this.nationalAdresss()[member])) &&
      (this.draft.isChanged() || this.profile.viewAsSteps()),
  );

  constructor() {
    this.profile.fillData();
    this.destroyed.onDestroy(() => {
      this.home.fromLocal.set(false);
      this.home.fromHomeToNat.set(false);
    });
  }

  protected enter(member: (typeof FIELDS)[number]['member'], text: string): void {
    this.draft.enter({ [member]: text });
  }

  protected choose({ code }: CodeDescItem): void {
    this.draft.enter({ city_Name: code });
  }

  /** In the sheet, the first fields stand together above the keyboard. */
  protected onScroll(name: string, { currentTarget }: Event): void {
    if (name !== 'ditrect_Name' || !this.profile.viewAsSteps()) return;
    const area = (currentTarget as Element).closest('.screen-body');
    area?.scrollTo({ top: 0, behavior: 'smooth' });
  }

  protected submit(): void {
    const national = this.nationalAdresss();
    this.profile
      .UpdateProfileWorkDetails({
        userContactInfo: {
          city: national.city_Name,
          address: `${national.street_Name} ${national.city_Name}`,
          postalCode: national.post_Code,
        },
        addressDetails: {
          district: national.ditrect_Name,
          street: national.street_Name,
          buildingNumber: national.building_Number,
          unitNumber: national.unit_Number,
          additionalNumber: national.additionalNumber,
          poBox: national.post_Code,
        },
      })
      .subscribe(() => {
        this.draft.keep();
        this.profile.nationalAddressComplete.set(true);
        if (!this.destroyed.destroyed) this.leave();
      });
  }

  private leave(): void {
    const { fromHomeToNat, fromLocal } = this.home;
    if (this.profile.viewAsSteps() && !fromHomeToNat() && !fromLocal()) {
      void this.router.navigate(['..', 'update-success'], { relativeTo: this.route });
      return;
    }
    this.messages.tell('success', 'UserProfile.EDIT_BIOMETRIC_SUCCESS');
    const next = fromHomeToNat()
      ? address(PAGES.INTERNATIONAL_TRANSFERS, 'landing')
      : address(fromLocal() ? PAGES.LOCAL_TRANSFER : PAGES.HOME);
    void this.router.navigateByUrl(next);
  }
}
