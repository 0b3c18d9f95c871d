import { inject, Service } from '@angular/core';
import type { CodeDescItem } from '@quorvin-mobile/ui';
import {
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  isAccepted,
  oneAtATime,
  PayXhrService,
  Reply,
  STATUSCODE,
  succeeded,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { Biller } from '../../pay-sdad/service/sdad-records';
import { SdadService } from '../../pay-sdad/service/sdad.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import {
  MoiBillerAndService,
  MoiEnquiryResponse,
  MoiFieldDescriptor,
  MoiFieldValue,
  MoiOrder,
  MoiPaymentResult,
  MoiReceipt,
} from './moi-records';

const BILLS = 'bills-management/v1/';

/** Fees that are paid to a ministry, and claimed back. */
@Service()
export class GovernmentalDataService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly sdad = inject(SdadService);
  private readonly once = oneAtATime();

  readonly billerObj = this.session.state<Biller | undefined>(() => undefined);
  /** Written whole, once the bank has priced it. */
  readonly order = this.session.state<MoiOrder | undefined>(() => undefined);
  readonly govPaymentResult = this.session.state<MoiReceipt | undefined>(() => undefined);

  /** The fields that a service asks for. */
  callServices(
    billerId: string,
    serviceId: string,
  ): Observable<Reply<{ dynamicFields?: MoiFieldDescriptor[] }>> {
    const { walletNumber } = this.shared.walletInfo();
    const service = endpoint`quorvin-payments/billers/${billerId}/services/${serviceId}`;
    const fields = endpoint`/dynamic-fields/wallet/${walletNumber}`;
    return this.xhr.call({ method: 'GET', endPoint: BILLS + service + fields, ...IN_BACKGROUND });
  }

  /** What a list offers below a choice. */
  getLOVs(lovId: string, code: string): Observable<Reply<{ lovList?: CodeDescItem[] }>> {
    const list = endpoint`billers/services/dynamic-fields/lov-list/${lovId}?filter1=${code}`;
    return this.xhr.call({ method: 'GET', endPoint: BILLS + list });
  }

  /** Asks what the filled form costs. */
  checkDynamicFieldsValidation(
    { billerId, serviceId, payOrRefund }: MoiBillerAndService,
    dynamicFields: MoiFieldValue[],
  ): Observable<Reply<MoiEnquiryResponse>> {
    const { walletNumber } = this.shared.walletInfo();
    const service = endpoint`moi/billers/${billerId}/services/${serviceId}/payment/validate`;
    return this.once(() =>
      this.xhr.call({
        endPoint: BILLS + service,
        body: { dynamicFields, walletNumber, refund: payOrRefund === 'refund' },
        success: isAccepted,
        movesMoney: false,
      }),
    );
  }

  /** Pays or refunds what the customer sees, whatever becomes of the form meanwhile. */
  confirmOrder(order: MoiOrder): OtpFlow<MoiPaymentResult, CodeSent> {
    const { billerAndService, dynamicFields } = order;
    const isPayment = billerAndService.payOrRefund === 'payment';
    return {
      sendCode: () => this.sdad.prepareOtp(isPayment ? 'moi' : 'moi-refund'),
      codeIsSent: succeeded,
      success: isAccepted,
      confirm: (otp, sent) => this.govPayment(order, otp, sent.response?.otpRef),
      confirmed: (reply: Reply<MoiPaymentResult>) => {
        this.govPaymentResult.set({
          billerAndService,
          dynamicFields,
          result: reply.response ?? {},
          statusCode: succeeded(reply) ? STATUSCODE.SUCCESS : undefined,
          time: this.helper.getFullDate(),
        });
        this.order.set(undefined);
        return address(PAGES.GOVERNMENTAL_PAYMENTS, PAGES.PAYMENT_RESULTS);
      },
      unconfirmed: () => this.order.set(undefined),
    };
  }

  private govPayment(
    { billerAndService, dynamicFields, enquireResponse }: MoiOrder,
    otp: string,
    otpRef?: string,
  ): Observable<Reply<MoiPaymentResult>> {
    const { billerId, applyTax, serviceId, serviceDesc, payOrRefund } = billerAndService;
    const { totalFeeAmount, groupPaymentId, paymentId } = enquireResponse;
    return this.xhr.call({
      endPoint: `${BILLS}quorvinPay/moi/payment`,
      body: {
        billIdType: '',
        moiBillPaymentType: payOrRefund.toUpperCase(),
        amount: payOrRefund === 'payment' ? totalFeeAmount : '',
        billerId,
        applyTax,
        serviceId,
        serviceDescription: serviceDesc,
        groupPaymentId,
        paymentId,
        dynamicFields,
        walletNumber: this.shared.walletInfo().walletNumber,
        mobileNo: this.shared.userInfo().mobileNumber,
        otp,
        otpRef,
      },
      success: isAccepted,
      movesMoney: true,
    });
  }
}
