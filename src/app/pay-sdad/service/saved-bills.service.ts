import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { oneAtATime, Reply, RouteService, succeeded, whenAnswered } from '@quorvin-mobile/utility';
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
      (isOpen) => {
        this.sdad.order.set({});
        this.showSaved(bill, false, isOpen);
      },
    );
  }

  activate(bill: BillForEdit): void {
    const { billDesc: billNickname, svcType: billServiceType } = bill;
    this.run(
      () => this.sdad.activeBill(bill),
      (isOpen) => {
        this.finish(bill);
        this.showSaved({ ...bill, billNickname, billServiceType }, true, isOpen);
      },
    );
  }

  rename(bill: BillForEdit, nickname: string): void {
    this.run(
      () => this.sdad.callEditBills(bill, nickname),
      (isOpen) => {
        this.finish(bill);
        if (isOpen) this.route.returnTo(HUB);
      },
    );
  }

  delete(bill: BillForEdit): void {
    const request = (): Observable<Reply> =>
      bill.inactivebill ? this.sdad.deleteInACtiverBill(bill) : this.sdad.callDeleteBills(bill);
    this.run(request, (isOpen) => {
      this.finish(bill);
      if (isOpen) this.route.returnTo(HUB);
      this.messages.tell('success', 'Sdad.Confirmation.delete');
    });
  }

  /** `done` learns whether the screen that has asked is still there. */
  private run(request: () => Observable<Reply>, done: (isOpen: boolean) => void): void {
    const screen = this.router.url;
    this.once(request).subscribe(
      whenAnswered((reply) => succeeded(reply) && done(this.router.url === screen)),
    );
  }

  /** In the place of the confirmation, which would be a dead step behind it. */
  private showSaved(bill: BillDetails, isActivated: boolean, replaceUrl: boolean): void {
    this.sdad.savedBill.set({ bill, isActivated, time: this.helper.getFullDate() });
    void this.router.navigateByUrl(address(PAGES.SDAD, PAGES.SDADADDSUMMARY), { replaceUrl });
  }

  /** No step in the history opens its screens again, unless another bill is under work by now. */
  private finish(bill: BillForEdit): void {
    this.sdad.billForEdit.update((current) => (current === bill ? undefined : current));
  }
}
