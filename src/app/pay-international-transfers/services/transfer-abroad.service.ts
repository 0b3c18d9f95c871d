import { inject, Service } from '@angular/core';
import {
  CallManner,
  IN_BACKGROUND,
  oneAtATime,
  payload,
  Reply,
  succeeded,
} from '@quorvin-mobile/utility';
import { filter, map, Observable, of, switchMap, tap } from 'rxjs';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { DirectQuote, directOrder, inRiyals, nearerRiyals } from './direct-order';
import { ForeignBeneficiary } from './foreign-beneficiary';
import { PayInternationalTransfersService } from './pay-international-transfers.service';
import {
  DirectResult,
  TransferEntries,
  TransferOrder,
  TransferQuote,
  abroadTotal,
  WuResult,
} from './transfer-order';
import { wuOrder } from './wu-order';

type Sent = CodeSent & { wuSessionId?: string };

/** From the amount to the money's leaving, through either network. */
@Service()
export class TransferAbroadService {
  private readonly bank = inject(PayInternationalTransfersService);
  private readonly shared = inject(PaySharedDataService);
  private readonly balance = inject(BalanceService);
  private readonly helper = inject(PayHelperService);
  private readonly messages = inject(CustomerMessages);
  private readonly once = oneAtATime();

  /** For a riyal: what the customer sees before an amount is priced. */
  firstQuote(benef: ForeignBeneficiary): Observable<Reply<TransferQuote>> {
    if (this.bank.pageType() === 'orvex-direct') return this.directQuote(benef, 1, IN_BACKGROUND);
    const body = { amount: 1, promoCode: null, amountCurrency: 'SAR' };
    return this.bank.getCurrencyRate(body, benef.beneficiaryCode, IN_BACKGROUND);
  }

  /** Has a value only when the bank has priced the transfer and the balance covers it. */
  price(
    benef: ForeignBeneficiary,
    entries: TransferEntries,
    first?: TransferQuote,
  ): Observable<TransferOrder> {
    const order = () =>
      this.bank.pageType() === 'orvex-direct'
        ? this.priceDirect(benef, entries, first)
        : this.priceWu(benef, entries);
    return this.once(order).pipe(
      tap((priced) => priced || this.messages.tell('error', 'API_ERRORS.ERR_E430210')),
      filter((priced) => !!priced),
      switchMap((priced) =>
        this.balance.whenCovered(abroadTotal(priced.summary)).pipe(map(() => priced)),
      ),
    );
  }

  /** Sends the transfer that the customer sees, whatever becomes of the form meanwhile. */
  confirmTransfer(order: TransferOrder): OtpFlow<WuResult & DirectResult, Sent> {
    const { beneficiaryCode, network, summary } = order;
    return {
      sendCode: () =>
        order.network === 'western-union'
          ? this.bank.validateSendMoney(order.body, beneficiaryCode)
          : this.bank.prepareOrvexDirectTransfer(order.body),
      confirm: (otp, sent) => this.send(order, otp, sent),
      confirmed: ({ response }) => {
        this.bank.receipt.set({ ...response, network, summary, time: this.helper.getFullDate() });
        this.forgetOrder();
        return address(
          PAGES.INTERNATIONAL_TRANSFERS,
          PAGES.INTERNATIONAL_TRANSFERS_TRANSACTION_CONFIRMATION_SUCCESS,
        );
      },
      unconfirmed: () => this.forgetOrder(),
    };
  }

  private send(
    order: TransferOrder,
    otp: string,
    sent: Reply<Sent>,
  ): Observable<Reply<WuResult & DirectResult>> {
    if (order.network === 'orvex-direct') return this.bank.confirmOrvexDirectTransfer(otp, sent);
    const { otpRef, wuSessionId } = sent.response ?? {};
    const authentication = sent.authentication?.transactionId;
    const code = { otp, otpRef, wuSessionId, authentication };
    return this.bank.wuTransfer({ ...order.body, ...code }, order.beneficiaryCode);
  }

  private priceWu(
    benef: ForeignBeneficiary,
    entries: TransferEntries,
  ): Observable<TransferOrder | undefined> {
    const { amount, currency, promoCode } = entries;
    const body = { amount, promoCode: promoCode || null, amountCurrency: currency.code };
    return this.bank.getCurrencyRate(body, benef.beneficiaryCode).pipe(
      // A promo code that has expired is only a warning.
      payload(({ status }) => status.type !== 'ERROR'),
      map((quote = {}) => wuOrder(benef, entries, quote, this.shared.deviceInfo())),
    );
  }

  /** The fees grow with the amount in riyals, which only a first quote tells. */
  private priceDirect(
    benef: ForeignBeneficiary,
    entries: TransferEntries,
    first?: TransferQuote,
  ): Observable<TransferOrder | undefined> {
    const quoteFor = (riyals: number | string): Observable<DirectQuote> =>
      this.directQuote(benef, riyals).pipe(
        payload(succeeded),
        map((quote = {}) => ({ riyals, quote })),
      );
    const known = first ? of(first) : quoteFor(1).pipe(map(({ quote }) => quote));
    return known.pipe(
      switchMap((quote) => quoteFor(inRiyals(entries, quote))),
      switchMap((quoted) => {
        const nearer = nearerRiyals(entries, quoted);
        return nearer ? quoteFor(nearer) : of(quoted);
      }),
      map((quoted) => directOrder(benef, entries, quoted)),
    );
  }

  private directQuote(
    { currency }: ForeignBeneficiary,
    riyals: number | string,
    manner?: CallManner,
  ): Observable<Reply<TransferQuote>> {
    return this.bank.getCurrencyRateOrvex(riyals, currency, manner);
  }

  private forgetOrder(): void {
    this.bank.dataToBeConfirmed.set(undefined);
    this.bank.selectedBeneficiary.set(undefined);
  }
}
