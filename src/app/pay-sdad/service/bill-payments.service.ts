import { inject, Service } from '@angular/core';
import { exceeds, isAccepted, Reply, STATUSCODE, succeeded, sum } from '@quorvin-mobile/utility';
import { filter, Observable, tap } from 'rxjs';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { BillSelectionService, SelectedBill } from './bill-selection.service';
import { BillPaymentResult, OneTimePayment, PayableBill, PaymentResult } from './sdad-records';
import { SdadService } from './sdad.service';

/** Payments of bills, each confirmed by a code. */
@Service()
export class BillPaymentsService {
  private readonly sdad = inject(SdadService);
  private readonly selection = inject(BillSelectionService);
  private readonly balance = inject(BalanceService);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly messages = inject(CustomerMessages);

  /** Has a value only when the bills can be paid like this. */
  whenPayable(selected: SelectedBill[]): Observable<unknown> {
    const haveAmounts = selected.every(({ amount }) => exceeds(amount ?? '', 0));
    return this.balance.whenCovered(sum(selected.map(({ amount }) => amount))).pipe(
      tap(() => haveAmounts || this.messages.tell('error', 'Sdad.ERROR_TOTAL_IS_0')),
      filter(() => haveAmounts),
    );
  }

  /** Pays the bills that the customer sees ticked now. */
  payBills(
    selected: SelectedBill[],
  ): OtpFlow<{ billPaymentResponses?: BillPaymentResult[] }, CodeSent> {
    const bills = selected.map((one, index) => this.payable(one, index));
    return {
      sendCode: () => this.sdad.prepareOtp('multi-payment'),
      codeIsSent: succeeded,
      success: isAccepted,
      confirm: (otp, sent) => this.sdad.callPostBills(bills, otp, sent.response?.otpRef),
      confirmed: ({ response }) => {
        const results = response?.billPaymentResponses ?? [];
        const resultOf = ({ billIndex }: PayableBill): BillPaymentResult | undefined =>
          results.find((result) => result.billIndex === billIndex);
        this.sdad.multiResponse.set({
          bills: bills.map((bill) => ({ ...bill, result: resultOf(bill) })),
          time: this.helper.getFullDate(),
        });
        this.selection.clear();
        return address(PAGES.SDAD, PAGES.SDADMULTIPAYMENTSUMMARY);
      },
      unconfirmed: () => this.selection.clear(),
    };
  }

  /** Pays a bill that the wallet doesn't keep. */
  payOneTime(payment: OneTimePayment): OtpFlow<PaymentResult, CodeSent> {
    return {
      sendCode: () => this.sdad.prepareOtp('one-time'),
      codeIsSent: succeeded,
      success: isAccepted,
      confirm: (otp, sent) => this.sdad.payOneTime(payment, otp, sent.response?.otpRef),
      confirmed: (reply: Reply<PaymentResult>) => {
        this.sdad.oneTPResult.set({
          payment,
          result: reply.response ?? {},
          statusCode: succeeded(reply) ? STATUSCODE.SUCCESS : undefined,
          time: this.helper.getFullDate(),
        });
        this.sdad.order.set({});
        return address(PAGES.SDAD, PAGES.ONETIMEPAYMENTRESULT);
      },
      unconfirmed: () => this.sdad.order.set({}),
    };
  }

  private payable({ bill, amount }: SelectedBill, index: number): PayableBill {
    return {
      billNumOrBillingAcct: bill.billNumOrBillingAcct,
      billIdType: bill.billIdType,
      amount,
      billerId: bill.billerId,
      dueDateTime: bill.dueDateTime,
      billingCycle: bill.billCycle,
      serviceDescription: bill.svcType,
      billIndex: String(index),
      walletNumber: this.shared.walletInfo().walletNumber,
      billerName: bill.billerName,
    };
  }
}
