/*
 * Turns the back end's beneficiaries, transfers and code lists into what the cards and pickers
 * show, and sends the requests for a transfer. `goToSendMoney` stores the chosen beneficiary, and
 * `transfer` builds the address of each later step from it, so the choice has to come first. The
 * report also needs the ids in `transactionMetaData`, which are empty until somebody sets them
 * from the reply to `verifyTransactionData`.
 */
import { inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import {
  CodeDescItem,
  TextValueItem,
  TransactionCardItem,
  TransactionStatus,
  UserCardRecord,
} from '@quorvin-mobile/ui';
import { endpoint, Reply, XhrService } from '@quorvin-mobile/utility';
import { EMPTY, Observable } from 'rxjs';
import { PAGES } from '../../constants/pages';
import {
  FeeQuery,
  FeeQuote,
  RemittanceBeneficiary,
  RemittanceStatus,
  RemittanceTransaction,
  TransactionMetaData,
} from './remittances';

/**
 * A card for the screen together with the members that a transfer needs later, so the chosen card
 * can itself be kept as the selection.
 */
export type RecentBeneficiaryItem = UserCardRecord & {
  /** The back end's reference number. */
  code: string;
  currency: string;
  type?: string;
  countryCode: string;
};

export type RecentTransactionItem = TransactionCardItem & {
  mtcn: string;
  statusClass: TransactionStatus;
  channelType?: string;
  cancellable: boolean;
  countryCode: string;
};

const PICTURES = 'shared-assets/img/vorel/';
const NO_IMAGE = 'NO_IMAGE';
const OWN_NETWORK = 'VOREL';
/**
 * In small letters, because the code is lowered before it is looked up here.
 */
const WAITING = ['pending', 'claim request'];

/**
 * Compared exactly: "VOREL" gets the own mark, while "vorel" or no channel at all gets the other.
 */
const markOf = (channel?: string): string =>
  `${PICTURES}${channel === OWN_NETWORK ? 'vorel' : 'w-u'}.svg`;
const flagOf = (code: string): string => `${PICTURES}flags/${code}.png`;

/** What the dashboard of the remittance application shows, and the transfer to the chosen beneficiary. */
@Service()
export class DashboardPageService {
  private readonly xhr = inject(XhrService);
  private readonly router = inject(Router);

  /**
   * Empty until `goToSendMoney` has run; before that there is neither a code nor a type for an
   * address.
   */
  readonly selectedBeneficiary = signal<Partial<RecentBeneficiaryItem>>({});
  /** The check-out under way, as its preparation has answered. */
  readonly transactionMetaData = signal<TransactionMetaData>({
    transactionId: '',
    functionId: '',
    checkoutUrl: '',
  });

  prepareStatusClass(status?: RemittanceStatus): TransactionStatus {
    // A missing status or code becomes an empty text, which is not in the list, so it shows as
    // success.
    const waits = WAITING.includes(status?.code?.toLowerCase() ?? '');
    return waits ? TransactionStatus.warning : TransactionStatus.success;
  }

  /** The initials of the first and the last name. */
  prepareNoImgContent(name = ''): string {
    const words = name.split(' ');
    // "Mona ali Farouk" gives "Mona" and "Farouk", so "MF". For " Mona" the first word is empty
    // and the last is "Mona", so "M". A single word has no last name.
    const [first, last] = words.length > 1 ? [words[0], words.at(-1)!] : [name.trim(), ''];
    // `charAt` gives an empty text for an empty word, where an index would give undefined.
    return (first.charAt(0) + last.charAt(0)).toUpperCase();
  }

  prepareRecentBeneficiaries(data?: RemittanceBeneficiary[]): RecentBeneficiaryItem[] {
    return (data ?? []).map((person) => {
      const { name, countryName = '', bank, currency = '', remitType = '', image, type } = person;
      // The comma belongs to the part, so a missing bank or currency leaves no comma of its own
      // behind, just the spaces.
      const [before, after] = [bank, currency].map((part) => (part ? `${part},` : ''));
      return {
        name,
        subname: `${countryName}, ${before} ${after} ${remitType}`,
        img: image ? `data:image/png;base64,${image}` : NO_IMAGE,
        miniImg: markOf(type),
        noImgContent: this.prepareNoImgContent(name),
        flagImg: flagOf(person.countryCode),
        code: person.referenceNumber,
        currency,
        type,
        countryCode: person.countryCode,
      };
    });
  }

  prepareRecentTransactions(data?: RemittanceTransaction[]): RecentTransactionItem[] {
    // Unlike a beneficiary's picture, which is bare Base64 and needs a prefix, the picture of a
    // transfer is already an address and is used as it is.
    return (data ?? []).map((transfer) => {
      const { beneficiaryBankName = '', beneficiaryCountryName = '', channelType } = transfer;
      return {
        personName: transfer.beneficiaryName,
        mtcn: transfer.mtcn,
        refId: transfer.referenceNumber,
        destination: `${beneficiaryBankName}, ${beneficiaryCountryName}`,
        personImg: transfer.image || NO_IMAGE,
        currency: transfer.currency,
        amount: transfer.amount,
        status: transfer.status,
        statusClass: this.prepareStatusClass(transfer.status),
        date: transfer.issueDate,
        channelType,
        miniImg: markOf(channelType),
        noImgContent: this.prepareNoImgContent(transfer.beneficiaryName),
        cancellable: transfer.cancellable,
        countryCode: transfer.beneficiaryCountry,
      };
    });
  }

  prepareList(list?: CodeDescItem[]): TextValueItem[] {
    return (list ?? []).map(({ code, desc }) => ({
      value: code,
      text: desc,
      icon: code ? flagOf(code) : '',
    }));
  }

  goToSendMoney(beneficiary: RecentBeneficiaryItem): void {
    // Set before the navigation, so that the form finds its beneficiary when it opens.
    this.selectedBeneficiary.set(beneficiary);
    void this.router.navigate(['/', PAGES.MASTER, PAGES.SEND_MONEY, PAGES.SEND_MONEY_FORM]);
  }

  getFeesRate(requestBody: FeeQuery): Observable<Reply<FeeQuote>> {
    return this.transfer('fees-details', requestBody);
  }

  /**
   * The reply is only handed back. The caller has to put it into `transactionMetaData`, or
   * `downloadReport` will send nothing.
   */
  verifyTransactionData(requestBody: object): Observable<Reply<TransactionMetaData>> {
    return this.transfer('prepare-checkout', requestBody);
  }

  /** Sends nothing before a check-out has been prepared. */
  downloadReport(): Observable<Reply> {
    const { transactionId, functionId } = this.transactionMetaData();
    // `EMPTY` completes without a value, so a subscriber sees neither a reply nor an error.
    if (!transactionId || !functionId) return EMPTY;
    return this.transfer('download-report', { transactionId, functionId });
  }

  private transfer<T>(step: string, body: object): Observable<Reply<T>> {
    // Read when the request is built; a choice made afterwards does not redirect it.
    const { code, type } = this.selectedBeneficiary();
    const channel = type === OWN_NETWORK ? 'vorel-transfer' : 'wu-transfer';
    // With the code "55/1" and the type "VOREL", the step "download-report" goes to
    // beneficiaries/55%2F1/vorel-transfer/download-report.
    return this.xhr.call({ endPoint: endpoint`beneficiaries/${code}/${channel}/${step}`, body });
  }
}
