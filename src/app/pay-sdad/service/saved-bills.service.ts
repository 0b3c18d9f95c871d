import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { oneAtATime, Reply, RouteService, succeeded } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { BillDetails, BillForEdit } from './sdad-records';
import { SdadService } from './sdad.service';

const HUB = address(PAGES.SDAD);

/** Changes to the bills that the wallet keeps. They take effect also when their screen has been left meanwhile. */
@Service()
export class SavedBillsService {
  private readonly sdad = inject(SdadService);
  private readonly helper = inject(PayHelperService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly once = oneAtATime();

  add(bill: BillDetails): void {
    this.run(
      () => this.sdad.callAddBill(bill),
      () => {
        this.sdad.order.set({});
        this.showSaved(bill, false);
      },
    );
  }

  activate(bill: BillForEdit): void {
    const { billDesc: billNickname, svcType: billServiceType } = bill;
    this.run(
      () => this.sdad.activeBill(bill),
      () => {
        this.finish(bill);
        this.showSaved({ ...bill, billNickname, billServiceType }, true);
      },
    );
  }

  rename(bill: BillForEdit, nickname: string): void {
    const screen = this.router.url;
    this.run(
      () => this.sdad.callEditBills(bill, nickname),
      () => {
        this.finish(bill);
        this.leave(screen);
      },
    );
  }

  delete(bill: BillForEdit): void {
    const screen = this.router.url;
    const request = (): Observable<Reply> =>
      bill.inactivebill ? this.sdad.deleteInACtiverBill(bill) : this.sdad.callDeleteBills(bill);
    this.run(request, () => {
      this.finish(bill);
      this.leave(screen);
      this.messages.tell('success', 'Sdad.Confirmation.delete');
    });
  }

  private run(request: () => Observable<Reply>, done: () => void): void {
    this.once(request).subscribe({
      next: (reply) => succeeded(reply) && done(),
      error: () => undefined,
    });
  }

  private showSaved(bill: BillDetails, isActivated: boolean): void {
    this.sdad.savedBill.set({ bill, isActivated, time: this.helper.getFullDate() });
    void this.router.navigateByUrl(address(PAGES.SDAD, PAGES.SDADADDSUMMARY));
  }

  /** No step in the history opens its screens again, unless another bill is under work by now. */
  private finish(bill: BillForEdit): void {
    this.sdad.billForEdit.update((current) => (current === bill ? undefined : current));
  }

  private leave(screen: string): void {
    if (this.router.url === screen) this.route.returnTo(HUB);
  }
}
