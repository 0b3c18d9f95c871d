import { inject, Service } from '@angular/core';
import {
  CallManner,
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  isAccepted,
  payload,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable, switchMap, tap } from 'rxjs';
import { CodeSent } from '../../pay-otp/otp-flow';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import {
  AmountInquiry,
  Bill,
  BillDetails,
  Biller,
  BillerCategory,
  BillerService,
  BillForEdit,
  BillPaymentResult,
  BillsReceipt,
  OneTimePayment,
  OneTimeReceipt,
  PayableBill,
  PaymentResult,
  SavedBillReceipt,
  SdadOrder,
} from './sdad-records';

/** What a code is asked for. */
export type BillPaymentType = 'multi-payment' | 'one-time' | 'moi' | 'moi-refund';

const BILLS = 'bills-management/v1/';
const WALLET_BILL = `${BILLS}quorvin-pay/bill`;

/** Billers, their services and the wallet's bills, at the bank. Government payments ask here as well. */
@Service()
export class SdadService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);

  /** For the choice of a biller. */
  readonly billerCategoryList = this.session.state<BillerCategory[]>(() => []);
  readonly billersList = this.session.state<Biller[] | undefined>(() => undefined);
  readonly biller = this.session.state<Biller | undefined>(() => undefined);

  readonly order = this.session.state<SdadOrder>(() => ({}));
  readonly billForEdit = this.session.state<BillForEdit | undefined>(() => undefined);

  /** The last receipts. */
  readonly multiResponse = this.session.state<BillsReceipt | undefined>(() => undefined);
  readonly oneTPResult = this.session.state<OneTimeReceipt | undefined>(() => undefined);
  readonly savedBill = this.session.state<SavedBillReceipt | undefined>(() => undefined);

  /** The chosen one, for the form that asked for it. Nothing is left for the next form. */
  takeBiller(): Biller | undefined {
    const biller = this.biller();
    this.biller.set(undefined);
    return biller;
  }

  /** Both lists, for a choice or a filter. Fails when the bank refuses one of them. */
  loadBillers(): Observable<unknown> {
    return this.callbillersCategories().pipe(
      payload(),
      switchMap((reply) => {
        this.billerCategoryList.set(reply?.billerCategoryList ?? []);
        return this.callBillersList();
      }),
      payload(),
      tap((reply) => this.billersList.set(reply?.billersList ?? [])),
    );
  }

  /** "7" for the billers of the government: their list tells by itself that it is loading. */
  callBillersList(billerType?: '7'): Observable<Reply<{ billersList?: Biller[] }>> {
    return this.xhr.call({
      endPoint: `${BILLS}quorvinPay/billers`,
      body: {
        billerStatus: 'E',
        includeBillerDetails: 'false',
        deviceInfo: this.shared.deviceInfo(),
        billerType,
      },
      movesMoney: false,
      ...(billerType && IN_BACKGROUND),
    });
  }

  callbillersCategories(): Observable<Reply<{ billerCategoryList?: BillerCategory[] }>> {
    return this.get(`${BILLS}billers/biller-categories`);
  }

  callServicesPerBiller(billerId: string): Observable<Reply<{ servicesList?: BillerService[] }>> {
    return this.get(BILLS + endpoint`quorvin-payments/billers/${billerId}/services`);
  }

  /** The active bills, or those that can be activated again: their list tells a failure by itself. */
  getAllBills(active: boolean): Observable<Reply<{ paymentInfoList?: Bill[] }>> {
    const { walletNumber } = this.shared.walletInfo();
    const status = active ? 'ENABLED' : 'NOT_ENABLED';
    return this.get(
      BILLS + endpoint`quorvinpay/bills/${walletNumber}?billStatus=${status}`,
      active ? IN_BACKGROUND : { spinEnabled: false },
    );
  }

  callAddBill(bill: BillDetails): Observable<Reply> {
    const { billIdType, billNickname, billNumOrBillingAcct, billerId, billerName } = bill;
    return this.send(WALLET_BILL, {
      ...this.sender(),
      billIdType,
      billNickname,
      billNumOrBillingAcct,
      billerId,
      billerName,
    });
  }

  activeBill(bill: Bill): Observable<Reply> {
    return this.send(WALLET_BILL, this.inactiveBill(bill));
  }

  callEditBills({ billId }: Bill, billNickname: string): Observable<Reply> {
    const deviceInfo = this.shared.deviceInfo();
    return this.send(WALLET_BILL, { deviceInfo, billId, billNickname }, 'PUT');
  }

  callDeleteBills(bill: Bill): Observable<Reply> {
    const { billId, billNumOrBillingAcct, billDesc: billNickname } = bill;
    const body = { ...this.sender(), billId, billNumOrBillingAcct, billNickname };
    return this.send(WALLET_BILL, body, 'DELETE');
  }

  deleteInACtiverBill(bill: Bill): Observable<Reply> {
    return this.send(`${BILLS}sadad/bill`, this.inactiveBill(bill), 'DELETE');
  }

  /** What is due for a bill that the wallet doesn't keep. */
  checkAmount(
    { billerId }: Biller,
    { serviceDesc }: BillerService,
    accountNo: string,
  ): Observable<Reply<AmountInquiry>> {
    const bill = endpoint`billers/${billerId}/service/${serviceDesc}/bills/${accountNo}`;
    return this.send(`${BILLS}adhoc-payment/${bill}/check-amount`, this.shared.deviceInfo());
  }

  prepareOtp(paymentType: BillPaymentType): Observable<Reply<CodeSent>> {
    return this.send(BILLS + endpoint`quorvinPay/${paymentType}/prepare/bill`, this.sender());
  }

  callPostBills(
    billPaymentInfos: PayableBill[],
    otp: string,
    otpRef?: string,
  ): Observable<Reply<{ billPaymentResponses?: BillPaymentResult[] }>> {
    return this.pay('multi-payment', { billPaymentInfos, otp, otpRef });
  }

  payOneTime(
    payment: OneTimePayment,
    otp: string,
    otpRef?: string,
  ): Observable<Reply<PaymentResult>> {
    const { billNumOrBillingAcct, billIdType, amount, billerId } = payment;
    const { applyTax, serviceDescription, payemntType } = payment;
    const { walletNumber } = this.shared.walletInfo();
    return this.pay('one-time-payment', {
      billNumOrBillingAcct,
      billIdType,
      amount,
      billerId,
      applyTax,
      serviceDescription,
      payemntType,
      walletNumber,
      otp,
      otpRef,
    });
  }

  /** Who asks, for most requests. */
  private sender(): object {
    const { walletNumber } = this.shared.walletInfo();
    return { deviceInfo: this.shared.deviceInfo(), walletNumber };
  }

  private inactiveBill(bill: Bill): object {
    const { billNumOrBillingAcct, billIdType, billerId, billerName, billDesc } = bill;
    return {
      billNumOrBillingAcct,
      billIdType,
      billerId,
      billerName,
      billNickname: billDesc,
      walletNumber: this.shared.walletInfo().walletNumber,
    };
  }

  private get<T>(endPoint: string, manner: CallManner = {}): Observable<Reply<T>> {
    return this.xhr.call({ method: 'GET', endPoint, ...manner });
  }

  private send<T>(
    endPoint: string,
    body: object,
    method: 'POST' | 'PUT' | 'DELETE' = 'POST',
  ): Observable<Reply<T>> {
    return this.xhr.call({ method, endPoint, body, movesMoney: false });
  }

  private pay<T>(kind: string, body: object): Observable<Reply<T>> {
    return this.xhr.call({
      endPoint: `${BILLS}quorvinPay/${kind}/bill`,
      body,
      success: isAccepted,
      movesMoney: true,
    });
  }
}
