import { Component, computed, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { payload } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { FilterPipe } from '../../pay-sdad/Pipes/searchFilter.pipe';
import { Biller } from '../../pay-sdad/service/sdad-records';
import { SdadService } from '../../pay-sdad/service/sdad.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { GovernmentalDataService } from '../services/governmental-data.service';

/** Whom to pay: ministries and their services. */
@Component({
  selector: 'orva-govPayment',
  standalone: false,
  templateUrl: './gov-payment.component.html',
})
export class govPaymentComponent {
  private readonly sdad = inject(SdadService);
  private readonly service = inject(GovernmentalDataService);
  private readonly router = inject(Router);
  private readonly filter = new FilterPipe();

  protected readonly searchText = signal('');
  protected readonly list = rxResource({
    stream: () =>
      this.sdad.callBillersList('7').pipe(
        payload(),
        map((reply) => reply?.billersList ?? []),
      ),
    defaultValue: [],
  });
  protected readonly found = computed(() =>
    this.list.hasValue() ? this.filter.transform(this.list.value(), this.searchText()) : [],
  );

  protected goToPage(biller: Biller): void {
    this.service.billerObj.set(biller);
    void this.router.navigateByUrl(address(PAGES.GOVERNMENTAL_PAYMENTS, PAGES.GOV_PREP));
  }
}
