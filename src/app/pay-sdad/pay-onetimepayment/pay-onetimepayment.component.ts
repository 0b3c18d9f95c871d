import { Component, computed, DestroyRef, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { exceeds, oneAtATime, payload, RouteService, whenAnswered } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { AmountInquiry, BillerService } from '../service/sdad-records';
import { SdadService } from '../service/sdad.service';

const NOTHING_DUE = '0.00';

/** What is due belongs to one account at one service, and to no other. */
type Answer = AmountInquiry & { service: BillerService; billNo: string };

/** A bill that is paid without being kept: the bank first tells what is due. */
@Component({
  selector: 'pay-onetimepayment',
  standalone: false,
  templateUrl: './pay-onetimepayment.component.html',
})
export class PayOneTimePayment {
  private readonly sdad = inject(SdadService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly destroyed = inject(DestroyRef);
  private readonly once = oneAtATime();

  protected readonly biller = this.sdad.takeBiller();
  protected readonly service = signal<BillerService | undefined>(undefined);
  protected readonly billNo = signal('');
  protected readonly amountsOverLay = signal(false);

  private readonly lastAnswer = signal<Answer | undefined>(undefined);
  /** Nothing once the service or the number is another one. */
  protected readonly answer = computed(() => {
    const answer = this.lastAnswer();
    const isStillTrue = answer?.service === this.service() && answer?.billNo === this.billNo();
    return isStillTrue ? answer : undefined;
  });
  protected readonly amount = linkedSignal<string | number>(
    () => this.lastAnswer()?.dueAmount ?? '',
  );
  protected readonly nothingDue = computed(() => this.answer()?.dueAmount === NOTHING_DUE);
  /** The way back to the bills comes with the first account that has nothing due, and stays. */
  protected readonly backButton = linkedSignal<boolean, boolean>({
    source: this.nothingDue,
    computation: (nothingDue, last) => nothingDue || !!last?.value,
  });

  protected readonly inquiryButtonValid = computed(
    () => !!this.service() && exceeds(this.billNo(), 1),
  );
  protected readonly payButtonValid = computed(() => exceeds(this.amount(), 0.99));

  protected setServiceType(service: BillerService): void {
    this.service.set(service);
    this.billNo.set('');
  }

  protected getAmounts(): void {
    const [biller, service, billNo] = [this.biller, this.service(), this.billNo()];
    if (!biller || !service) return;
    this.once(() => this.sdad.checkAmount(biller, service, billNo))
      .pipe(payload(), takeUntilDestroyed(this.destroyed))
      .subscribe(whenAnswered((inquiry) => this.lastAnswer.set({ ...inquiry, service, billNo })));
  }

  protected confiramationPage(): void {
    const [biller, answer] = [this.biller, this.answer()];
    if (!biller || !answer) return;
    const { service, billNo, dueAmount } = answer;
    this.sdad.order.set({
      OneTP: {
        billNumOrBillingAcct: billNo,
        billIdType: service.billIdTypes,
        amount: String(this.amount()),
        billerId: biller.billerId,
        billerName: biller.billerDesc,
        serviceDescription: service.serviceDesc,
        applyTax: service.applyTax,
        payemntType: service.typeOfPayment,
        dueAmount,
      },
    });
    void this.router.navigateByUrl(address(PAGES.SDAD, PAGES.SDADCONFIRMATION));
  }

  protected goBack(): void {
    this.route.returnTo(address(PAGES.SDAD));
  }
}
