import { inject, Service } from '@angular/core';
import type { CodeDescItem, DynamicFieldDescriptor } from '@quorvin-mobile/ui';
import {
  Amount,
  CallManner,
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import type { TransactionRecord } from '../../pay-home/services/transaction-record';
import type { CodeSent } from '../../pay-otp/otp-flow';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import {
  AddedBeneficiary,
  BeneficiaryBasics,
  BeneficiaryEdit,
  FilledForm,
  ForeignBank,
  ForeignBeneficiary,
  Network,
  NewBeneficiary,
  NewBeneficiaryRequest,
  StoredAnswer,
} from './foreign-beneficiary';
import {
  Amendment,
  OpenedRequest,
  OpenedTransaction,
  RefundRequest,
  UpdateRequest,
  WuFilters,
  WuOperation,
  WuTransaction,
  WuTransactionDetails,
} from './past-transfer';
import {
  DirectResult,
  DirectTransferBody,
  TransferOrder,
  TransferQuote,
  AbroadReceipt,
  WuCode,
  WuQuoteRequest,
  WuResult,
  WuTransferBody,
} from './transfer-order';

type Fields = { dynamicFields?: DynamicFieldDescriptor[] };

const METADATA = 'transfer-management/v1/beneficiaries/';
const BENEFICIARIES = 'transfer-management/v1/quorvin-pay/beneficiaries/';
const WU_TRANSACTIONS = 'transfer-management/v1/westernunion-transfer/transactions';
const UNCONFIRMED = 'International_transfers.Beneficiaries_transactions.unconfirmed';
const UNCONFIRMED_REQUEST = 'International_transfers.WU_transaction_details.unconfirmed';

/** Transfers abroad: what the screens of both networks hand to each other, and all that the bank is asked. */
@Service()
export class PayInternationalTransfersService {
  private readonly session = inject(CustomerSession);
  private readonly xhr = inject(PayXhrService);
  private readonly shared = inject(PaySharedDataService);

  /** The network that the customer has chosen. */
  readonly pageType = this.session.state<Network | undefined>(() => undefined);
  /** Of the beneficiaries abroad: 1 shows them, 2 the transfers to them. */
  readonly activeTab = this.session.state<1 | 2>(() => 1);

  /** A new beneficiary as entered, until the customer has confirmed it. */
  readonly beneficiaryData = this.session.state<
    (NewBeneficiary & { form: FilledForm }) | undefined
  >(() => undefined);
  readonly addedBeneficiary = this.session.state<AddedBeneficiary | undefined>(() => undefined);
  /** Whom the customer wants to activate. */
  readonly addedBeneficiaryCode = this.session.state(() => '');
  /** The bank's answer to the last account that was added here. */
  readonly localBenefObj = this.session.state<{ beneficiaryCode?: string } | undefined>(
    () => undefined,
  );
  readonly editedBeneficiary = this.session.state<ForeignBeneficiary | undefined>(() => undefined);
  readonly editedBeneficiaryConfirmation = this.session.state<BeneficiaryEdit | undefined>(
    () => undefined,
  );

  /** Who gets the money. */
  readonly selectedBeneficiary = this.session.state<ForeignBeneficiary | undefined>(
    () => undefined,
  );
  /** Written whole, once the bank has priced it. */
  readonly dataToBeConfirmed = this.session.state<TransferOrder | undefined>(() => undefined);
  readonly receipt = this.session.state<AbroadReceipt | undefined>(() => undefined);

  readonly currentOperation = this.session.state<WuOperation>(() => 'all');
  readonly selectedTransacionDetails = this.session.state<OpenedTransaction | undefined>(
    () => undefined,
  );
  readonly selectedRequest = this.session.state<OpenedRequest | undefined>(() => undefined);
  /** "from-date" and "to-date", each as DD-MM-YYYY. */
  readonly orvexDirectTransactionsFilters = this.session.state<ActiveFilters>(() => ({}));

  // What a new beneficiary can be made of

  getCountries(): Observable<Reply<{ westernUnionCountryList?: CodeDescItem[] }>> {
    return this.read(`${METADATA}wu/metadata`);
  }

  getCurrncies(country: string): Observable<Reply<{ currencies?: CodeDescItem[] }>> {
    return this.ask(METADATA + endpoint`wu/countries/${country}/currencies`);
  }

  getRemitanceTypes(
    country: string,
    currency: string,
  ): Observable<Reply<{ remittanceTypes?: CodeDescItem[] }>> {
    const place = endpoint`wu/countries/${country}/currencies/${currency}`;
    return this.ask(`${METADATA}${place}/remittanceTypes`);
  }

  getBanks(country: string, currency: string): Observable<Reply<{ banks?: CodeDescItem[] }>> {
    return this.ask(METADATA + endpoint`wu/countries/${country}/currencies/${currency}/banks`);
  }

  getRemitanceTypesOrvexDirect(): Observable<Reply<{ quorvinExpressTypeList?: CodeDescItem[] }>> {
    return this.read(`${METADATA}quorvin-express/metadata`);
  }

  getCountriesOrvexDirect(type: string): Observable<Reply<{ countries?: CodeDescItem[] }>> {
    const path = endpoint`quorvin-express/quorvin-express-types/${type}/countries`;
    return this.ask(METADATA + path);
  }

  getBanksOrvexDirect(type: string, country: string): Observable<Reply<{ banks?: ForeignBank[] }>> {
    const place = endpoint`quorvin-express/quorvin-express-types/${type}/countries/${country}`;
    return this.ask(`${METADATA}${place}/banks`);
  }

  getCurrnciesOrvexDirect(
    type: string,
    correspondantBank = '',
  ): Observable<Reply<{ currencies?: CodeDescItem[] }>> {
    const bank = endpoint`remittance-types/${type}/correpondant-banks/${correspondantBank}`;
    return this.ask(`${METADATA}quorvin-express/${bank}/currencies`);
  }

  getDynamicFields(basic: BeneficiaryBasics): Observable<Reply<Fields>> {
    const { bank, country, currency, remitanceType } = basic;
    return this.fields(
      endpoint`westernUnion&remittance-type=${remitanceType.code}` +
        endpoint`&currency-code=${currency.code}&country-code=${country.code}` +
        (bank?.code ? endpoint`&bank-code=${bank.code}` : ''),
    );
  }

  getDynamicFieldsOrvexDirect({
    bank,
    country,
    currency,
  }: BeneficiaryBasics): Observable<Reply<Fields>> {
    return this.fields(
      endpoint`quorvinExpress&country-code=${country.code}&currency-code=${currency.code}` +
        endpoint`&bank-code=${bank?.code}&remittance-type=${bank?.actualRemittanceType}` +
        endpoint`&correspondant-bank-code=${bank?.correspondantBank}`,
    );
  }

  /** What the bank asks today about somebody who is saved already. */
  getDynamicFieldsGeneral(saved: ForeignBeneficiary): Observable<Reply<Fields>> {
    const bankCode = saved.beneficiaryBankDetail?.bankCode;
    return this.fields(
      endpoint`${saved.beneficiaryType}&country-code=${saved.countryCode}` +
        endpoint`&currency-code=${saved.currency}&remittance-type=${saved.remittanceType}` +
        (bankCode ? endpoint`&correspondant-bank-code=${bankCode}` : ''),
    );
  }

  // Beneficiaries

  /** Those of the chosen network. */
  getWUBeneficiaries(): Observable<Reply<{ beneficiaries?: ForeignBeneficiary[] }>> {
    return this.read(
      BENEFICIARIES + (this.pageType() === 'western-union' ? 'wu' : 'quorvin-express'),
    );
  }

  getBenef(beneficiaryCode: string): Observable<Reply<ForeignBeneficiary>> {
    return this.ask(BENEFICIARIES + endpoint`${beneficiaryCode}`);
  }

  addBeneficiary(body: NewBeneficiaryRequest): Observable<Reply<{ beneficiaryCode?: string }>> {
    return this.change('POST', 'wu', body);
  }

  addBeneficiaryOrvexDirect(
    body: NewBeneficiaryRequest,
  ): Observable<Reply<{ beneficiaryCode?: string }>> {
    return this.change('POST', 'quorvin-express', body);
  }

  editBeneficiary(
    body: { nickname: string; dynamicFields?: StoredAnswer[] },
    beneficiaryCode: string,
  ): Observable<Reply> {
    return this.change('PUT', endpoint`${beneficiaryCode}`, body);
  }

  deleteBeneficiary(beneficiaryCode: string): Observable<Reply> {
    return this.change('DELETE', endpoint`${beneficiaryCode}`);
  }

  // Sending

  /** The purposes serve both networks, the reasons Western Union alone. */
  getSendWUMoneyLovs(
    beneficiaryCode: string,
  ): Observable<
    Reply<{ transferPurposeList?: CodeDescItem[]; transferReasonList?: CodeDescItem[] }>
  > {
    return this.read(BENEFICIARIES + endpoint`${beneficiaryCode}/wu/metadata`);
  }

  getCurrencyRate(
    body: WuQuoteRequest,
    beneficiaryCode: string,
    manner: CallManner = {},
  ): Observable<Reply<TransferQuote>> {
    const endPoint = BENEFICIARIES + endpoint`${beneficiaryCode}/wu/fees-inquiry`;
    return this.xhr.call({ endPoint, body, movesMoney: false, ...manner });
  }

  /** Has a code sent for the transfer. */
  validateSendMoney(
    body: WuTransferBody,
    beneficiaryCode: string,
  ): Observable<Reply<CodeSent & { wuSessionId?: string }>> {
    const endPoint = BENEFICIARIES + endpoint`${beneficiaryCode}/wu/validate`;
    return this.xhr.call({ endPoint, body, movesMoney: false });
  }

  wuTransfer(body: WuTransferBody & WuCode, beneficiaryCode: string): Observable<Reply<WuResult>> {
    const endPoint = BENEFICIARIES + endpoint`${beneficiaryCode}/wu/transfer`;
    return this.xhr.call({ endPoint, body, movesMoney: true });
  }

  /** The fees depend on the amount, which is in riyals. */
  getCurrencyRateOrvex(
    sourceAmount: Amount,
    targetCurrency: string,
    manner: CallManner = {},
  ): Observable<Reply<TransferQuote>> {
    const amounts = endpoint`source-amount=${String(sourceAmount)}&target-currency=${targetCurrency}`;
    const endPoint = `${this.shared.cardsPath()}fees/express?${amounts}`;
    return this.xhr.call({ method: 'GET', endPoint, ...manner });
  }

  /** Has a code sent for the transfer. */
  prepareOrvexDirectTransfer(body: DirectTransferBody): Observable<Reply<CodeSent>> {
    return this.sendDirectly('prepare', body, false);
  }

  confirmOrvexDirectTransfer(
    otp: string,
    { authentication, response }: Reply<CodeSent>,
  ): Observable<Reply<DirectResult>> {
    return this.sendDirectly('confirm', { otpRef: response?.otpRef, authentication, otp }, true);
  }

  // Past transfers

  /** Days as DD-MM-YYYY; a period has two ends. */
  getTransactionsOrvexDirect(
    from?: string,
    to?: string,
  ): Observable<Reply<{ transactionsByDate?: { date: string; value: TransactionRecord[] }[] }>> {
    const { walletNumber } = this.shared.walletInfo();
    const type = 'trx-req-type=COUT_EXPRESS&group=true&max-records=300';
    const period = from && to ? endpoint`&from-date=${from}&to-date=${to}` : '';
    return this.read(endpoint`core-management/v1/${walletNumber}/transaction?` + type + period);
  }

  getTransactions(
    filters: WuFilters,
    manner: CallManner = IN_BACKGROUND,
  ): Observable<Reply<{ transactions?: WuTransaction[] }>> {
    return this.ask(WU_TRANSACTIONS + queryOf(filters), manner);
  }

  getOperationTransactions(
    operation: Exclude<WuOperation, 'all'>,
    filters: WuFilters,
    manner: CallManner = IN_BACKGROUND,
  ): Observable<
    Reply<{ refundRequestsList?: RefundRequest[]; updateRequestsList?: UpdateRequest[] }>
  > {
    return this.ask(`${WU_TRANSACTIONS}/${operation}-requests${queryOf(filters)}`, manner);
  }

  getWUTransactionDetails(mtcn: string): Observable<Reply<WuTransactionDetails>> {
    return this.ask(WU_TRANSACTIONS + endpoint`/${mtcn}`);
  }

  /** Calls the money back. The transactions list no such request. */
  refundTransaction(mtcn: string): Observable<Reply<Partial<RefundRequest>>> {
    const endPoint = WU_TRANSACTIONS + endpoint`/${mtcn}/refund-requests`;
    const refunds = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.WU_REFUNDS);
    const shownAt = refunds + endpoint`?mtcn=${mtcn}`;
    return this.xhr.call({ endPoint, movesMoney: true, whenLost: UNCONFIRMED_REQUEST, shownAt });
  }

  amendTransaction(mtcn: string, amendment: Amendment): Observable<Reply<Partial<RefundRequest>>> {
    return this.xhr.call({
      endPoint: WU_TRANSACTIONS + endpoint`/${mtcn}/update-requests`,
      body: { ...amendment, deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
      whenLost: UNCONFIRMED_REQUEST,
    });
  }

  private sendDirectly<T>(
    step: string,
    members: object,
    movesMoney: boolean,
  ): Observable<Reply<T>> {
    const { walletNumber } = this.shared.walletInfo();
    const path = endpoint`transfer-management/v1/quorvin-pay/${walletNumber}/express/transfer/`;
    const body = { ...members, deviceInfo: this.shared.deviceInfo() };
    return this.xhr.call({ endPoint: path + step, body, movesMoney });
  }

  private fields(query: string): Observable<Reply<Fields>> {
    return this.ask(`${METADATA}dynamic-fields?beneficiary-type=${query}`);
  }

  /** When the answer is lost, the list shows what has become of the beneficiary. */
  private change<T>(
    method: 'POST' | 'PUT' | 'DELETE',
    path: string,
    body?: object,
  ): Observable<Reply<T>> {
    const endPoint = BENEFICIARIES + path;
    return this.xhr.call({ method, endPoint, body, movesMoney: false, whenLost: UNCONFIRMED });
  }

  /** What the customer has to wait for. */
  private ask<T>(endPoint: string, manner: CallManner = {}): Observable<Reply<T>> {
    return this.xhr.call({ method: 'GET', endPoint, ...manner });
  }

  private read<T>(endPoint: string): Observable<Reply<T>> {
    return this.ask(endPoint, IN_BACKGROUND);
  }
}

/** A lone date is no period, and dropped. */
function queryOf({ fromDate, toDate, mtcn }: WuFilters): string {
  const parts = [
    fromDate && toDate && endpoint`max-records=30&from-date=${fromDate}&to-date=${toDate}`,
    mtcn && endpoint`mtcn=${mtcn}`,
  ].filter(Boolean);
  return parts.length ? `?${parts.join('&')}` : '';
}
