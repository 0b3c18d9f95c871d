import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { exceeds } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { BillerService } from '../service/sdad-records';
import { SdadService } from '../service/sdad.service';

/** A new bill for the wallet to keep. */
@Component({
  selector: 'pay-addnewbill',
  standalone: false,
  templateUrl: './pay-addnewbill.component.html',
})
export class PayAddNewBill {
  private readonly sdad = inject(SdadService);
  private readonly router = inject(Router);

  protected readonly biller = this.sdad.takeBiller();
  protected readonly service = signal<BillerService | undefined>(undefined);
  protected readonly billNo = signal('');
  protected readonly billNickName = signal('');
  protected readonly isComplete = computed(
    () => !!this.service() && exceeds(this.billNo(), 1) && this.billNickName().length > 1,
  );

  protected add(): void {
    const [biller, service] = [this.biller, this.service()];
    if (!biller || !service) return;
    this.sdad.order.set({
      billDetails: {
        billIdType: service.billIdTypes,
        billNickname: this.billNickName(),
        billNumOrBillingAcct: this.billNo(),
        billerId: biller.billerId,
        billerName: biller.billerDesc,
        billServiceType: service.serviceDesc,
      },
    });
    void this.router.navigateByUrl(address(PAGES.SDAD, PAGES.SDADCONFIRMATION));
  }
}
