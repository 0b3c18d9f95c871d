/*
 * Fetches the choices and form rules for a new beneficiary, creates the beneficiary, and holds
 * what the screens on the way share. The lists build on each other: a country leads to remittance
 * types, through currencies for Western Union, and these lead to banks or rules. The choices made
 * before the form are left in `preConfigsData`, and a picture read from the phone is announced
 * through `beneficiaryImgChanges`.
 */
import { inject, Service, signal } from '@angular/core';
import { CodeDescItem, TextValueItem } from '@quorvin-mobile/ui';
import { endpoint, Reply, XhrService } from '@quorvin-mobile/utility';
import { Observable, Subject } from 'rxjs';

/** What has been chosen before the form for a new beneficiary opens. */
export type AddBeneficiaryConfigs = {
  transferBy: TextValueItem;
  countriesList: TextValueItem[];
  currencyList: TextValueItem[];
  selectedCountry: TextValueItem;
  selectedCurrency: TextValueItem;
  serviceTypes: TextValueItem[];
};

/** One field of the form for a new beneficiary. */
export type BeneficiaryRule = {
  fieldName: string;
  fieldLabel: string;
  mandatory: boolean;
  minLength: number;
  maxLength: number;
  fieldStyle: string;
  dropDown: boolean;
  validations: string;
  hasDepend: boolean;
  dependantLov: string;
};

/**
 * The reply may come without its list, so whoever reads `response` must allow for undefined.
 */
type List<T = CodeDescItem> = Observable<Reply<T[]>>;
type Destination = { countryCode: string; remittanceType: string };

/** What the back end wants to know of a new beneficiary. The two channels order their path segments differently. */
@Service()
export class AddBeneficiaryService {
  private readonly xhr = inject(XhrService);

  /** Once the beneficiary exists, the customer goes on to sending. */
  readonly addAndSend = signal(false);
  /**
   * Empty until the choices have been made; a reader must cope with missing members.
   */
  readonly preConfigsData = signal<Partial<AddBeneficiaryConfigs>>({});
  /**
   * A plain subject keeps nothing: whoever subscribes after a picture was chosen does not get that
   * picture.
   */
  readonly beneficiaryImgChanges = new Subject<string>();
  /**
   * The order counts: the send-money section takes the first entry for its first tab and the
   * second for Western Union.
   */
  readonly transferBy: readonly TextValueItem[] = [
    { value: 'VOREL', text: 'Vorel' },
    { value: 'WU', text: 'Western Union' },
  ];

  getCountries(): List<CodeDescItem & { phoneCode?: string }> {
    return this.get('beneficiaries/vorel/countries');
  }

  getWUCountries(): List {
    return this.get('beneficiaries/wu/countries');
  }

  getCurrencies(countryCode: string): List {
    // The `endpoint` tag encodes each value, so one that contains a slash still fills a single
    // path segment.
    return this.get(endpoint`beneficiaries/wu/currencies/${countryCode}`);
  }

  getRemitanceType(countryCode: string): List {
    return this.get(endpoint`beneficiaries/vorel/remittance-types/${countryCode}`);
  }

  getWURemitanceType(countryCode: string, currency: string): List {
    return this.get(endpoint`beneficiaries/wu/remittance-types/${countryCode}/${currency}`);
  }

  getBanks(countryCode: string, remittanceType: string): List {
    return this.get(endpoint`beneficiaries/vorel/banks/${countryCode}/${remittanceType}`);
  }

  /**
   * Here the bank comes last, after the remittance type; the Western Union rules have no bank and
   * put the currency before the type.
   */
  getRules(countryCode: string, remittanceType: string, bankCode: string): List<BeneficiaryRule> {
    return this.get(
      endpoint`beneficiaries/vorel/rules/${countryCode}/${remittanceType}/${bankCode}`,
    );
  }

  getWURules(countryCode: string, currency: string, remittanceType: string): Observable<Reply> {
    return this.get(endpoint`beneficiaries/wu/rules/${countryCode}/${currency}/${remittanceType}`);
  }

  createBeneficiary(
    { countryCode, remittanceType, bankCode }: Destination & { bankCode: string },
    body: object,
  ): Observable<Reply> {
    // Country, type, bank: the same order as in `getRules`. The parts arrive by name, so a caller
    // cannot mix them up.
    const endPoint = endpoint`beneficiaries/vorel/${countryCode}/${remittanceType}/${bankCode}`;
    return this.xhr.call({ endPoint, body });
  }

  createWUBeneficiary(
    { countryCode, currency, remittanceType }: Destination & { currency: string },
    body: object,
  ): Observable<Reply> {
    // Country, currency, type: the same order as in `getWURules`, whatever the order of the names
    // in the parameter.
    const endPoint = endpoint`beneficiaries/wu/${countryCode}/${currency}/${remittanceType}`;
    return this.xhr.call({ endPoint, body });
  }

  /** The chosen picture arrives in `imgObj` later, as a data address. */
  getBase64Img(event: Event, imgObj: { image?: string }, isUserDetails: boolean): void {
    const file = (event.target as HTMLInputElement).files?.[0];
    // Closing the picker without a choice leaves the list of files empty; the picture already
    // there is kept.
    if (!file) return;
    const reader = new FileReader();
    // Runs after the method has returned, so the caller must keep the same `imgObj` and not expect
    // the picture at once.
    reader.onload = () => {
      const address = reader.result as string;
      imgObj.image = address;
      // Others hear of the picture only when it belongs to the user details; otherwise just
      // `imgObj` changes.
      if (isUserDetails) this.beneficiaryImgChanges.next(address);
    };
    reader.readAsDataURL(file);
  }

  /** What stands behind the comma of a data address. */
  prepareBase64Img(image: string): string {
    // From "data:image/png;base64,iVBO" this takes "iVBO". A text without a comma gives an empty
    // string.
    return image.split(',')[1] ?? '';
  }

  /**
   * `T` follows from the return type of the caller; nothing checks the reply against it.
   */
  private get<T>(endPoint: string): Observable<Reply<T>> {
    return this.xhr.call({ method: 'GET', endPoint });
  }
}
