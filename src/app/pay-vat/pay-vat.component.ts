import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { PATTERN } from '@quorvin-mobile/utility';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { UserProfileData } from '../user-profile/services/user-profile-data';

/** Whether the customer is registered for VAT, and under which number. */
@Component({
  selector: 'pay-vat',
  standalone: false,
  templateUrl: './pay-vat.component.html',
  styleUrl: './pay-vat.component.scss',
})
export class PayVatComponent {
  private readonly profile = inject(UserProfileData);
  private readonly router = inject(Router);
  /** Unset while the stored number stands in the field: there is nothing to send then. */
  private readonly typed = signal<string | undefined>(undefined);

  protected readonly choices = [
    { hasVat: true, label: 'Vat.radios.haveVat' },
    { hasVat: false, label: 'Vat.radios.noVat' },
  ];
  protected readonly hasVat = linkedSignal(this.profile.hasVat);
  protected readonly vatNum = computed(() => this.typed() ?? this.profile.vatRegistrationNumber());
  protected readonly canSubmit = computed(
    () => this.hasVat() === false || (!!this.hasVat() && PATTERN.VAT.test(this.typed() ?? '')),
  );

  protected formChange(vatNum: string): void {
    this.typed.set(vatNum);
  }

  protected submit(): void {
    this.profile
      .updateVat(this.hasVat() ? this.vatNum() : '')
      .subscribe(() => void this.router.navigateByUrl(address(PAGES.USER_PROFILE)));
  }
}
