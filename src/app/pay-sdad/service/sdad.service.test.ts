import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { patch, Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { BACKEND_URL, provideFrame } from '../../../../libs/utility/src/lib/testing/frame';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { Bill, OneTimePayment, PayableBill } from './sdad-records';
import { SdadService } from './sdad.service';

const deviceInfo = { platformVersion: '10', deviceId: 'd1' };
const walletNumber = '9660000001';
const service = {
  serviceId: '7',
  serviceDesc: 'فاتورة الجوال / 5G',
  billIdTypes: 'ACCT',
  applyTax: 'Y',
  typeOfPayment: 'POST',
};
const account = { billNumOrBillingAcct: '0012', billIdType: 'ACCT', billerId: '002' };
const bill: Bill = {
  ...account,
  billId: '81',
  billDesc: 'Home',
  billerName: 'Najd Electricity',
  svcType: 'Consumption',
  billStatusCode: 'BillUnpaid',
};
const named = { ...account, billerName: 'Najd Electricity', billNickname: 'Home' };
const payment: OneTimePayment = {
  ...account,
  amount: '150.5',
  billerName: 'Najd Electricity',
  serviceDescription: 'Consumption',
  applyTax: 'Y',
  payemntType: 'POST',
  dueAmount: '150.00',
};
const code = { otp: '1234', otpRef: 'r1' };

it.each<{
  ask: (sdad: SdadService) => Observable<Reply>;
  path: string;
  body: object;
}>([
  {
    ask: (sdad) => sdad.callAddBill({ ...named, billServiceType: 'Consumption' }),
    path: 'POST quorvin-pay/bill',
    body: { deviceInfo, ...named, walletNumber },
  },
  {
    ask: (sdad) => sdad.activeBill(bill),
    path: 'POST quorvin-pay/bill',
    body: { ...named, walletNumber },
  },
  {
    ask: (sdad) => sdad.callEditBills(bill, '  '),
    path: 'PUT quorvin-pay/bill',
    body: { deviceInfo, billId: '81', billNickname: '  ' },
  },
  {
    ask: (sdad) => sdad.callDeleteBills(bill),
    path: 'DELETE quorvin-pay/bill',
    body: {
      deviceInfo,
      billId: '81',
      billNumOrBillingAcct: '0012',
      billNickname: 'Home',
      walletNumber,
    },
  },
  {
    ask: (sdad) => sdad.deleteInACtiverBill(bill),
    path: 'DELETE sadad/bill',
    body: { ...named, walletNumber },
  },
  {
    ask: (sdad) => sdad.callBillersList('7'),
    path: 'POST quorvinPay/billers',
    body: { billerStatus: 'E', includeBillerDetails: 'false', deviceInfo, billerType: '7' },
  },
  {
    ask: (sdad) => sdad.checkAmount({ billerId: '002', billerDesc: '' }, service, '0012'),
    path: `POST adhoc-payment/billers/002/service/${encodeURIComponent(service.serviceDesc)}/bills/0012/check-amount`,
    body: deviceInfo,
  },
  {
    ask: (sdad) => sdad.prepareOtp('moi-refund'),
    path: 'POST quorvinPay/moi-refund/prepare/bill',
    body: { deviceInfo, walletNumber },
  },
  {
    ask: (sdad) => sdad.callPostBills([{ billIndex: '0' } as PayableBill], '1234', 'r1'),
    path: 'POST quorvinPay/multi-payment/bill',
    body: { billPaymentInfos: [{ billIndex: '0' }], ...code },
  },
  {
    ask: (sdad) => sdad.payOneTime(payment, '1234', 'r1'),
    path: 'POST quorvinPay/one-time-payment/bill',
    body: {
      ...account,
      amount: '150.5',
      serviceDescription: 'Consumption',
      applyTax: 'Y',
      payemntType: 'POST',
      walletNumber,
      ...code,
    },
  },
])('sends $path as the bank takes it', ({ ask, path, body }) => {
  TestBed.configureTestingModule({ providers: [provideFrame()] });
  const shared = TestBed.inject(PaySharedDataService);
  shared.deviceInfo.set(deviceInfo);
  patch(shared.walletInfo, { walletNumber });
  ask(TestBed.inject(SdadService)).subscribe();
  const sent = TestBed.inject(HttpTestingController).expectOne(() => true);
  const { request } = sent;
  const [method, address] = path.split(' ');
  expect([request.method, request.url]).toEqual([
    method,
    `${BACKEND_URL}bills-management/v1/${address}`,
  ]);
  expect(JSON.parse(JSON.stringify(request.body))).toEqual(body);
  sent.flush({ status: { type: 'SUCCESS', code: 'I000000' } });
});
