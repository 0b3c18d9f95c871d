import {
  computed,
  inject,
  Resource,
  ResourceRef,
  Service,
  Signal,
  WritableSignal,
} from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import type { CodeDescItem } from '@quorvin-mobile/ui';
import {
  CallManner,
  CustomerSession,
  endpoint,
  endWhenRefused,
  IN_BACKGROUND,
  LocaleService,
  oneAtATime,
  payload,
  PayXhrService,
  Reply,
  succeeded,
} from '@quorvin-mobile/utility';
import { filter, map, Observable, tap } from 'rxjs';
import { SavedLoginService } from '../../pay-authenticate/services/saved-login.service';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { WalletDetails } from '../../pay-home/services/wallet-details';

const OCCUPATIONS = '36';
const CITIES = '6';
const INCOME_SOURCES = ['Payroll', 'Stock', 'Trading', 'Other'];
const INCOME_BANDS = ['1', '2', '3', '4', '5'];

type ListOfValues = { lovInfo?: { recTypeCode: string; recDesc: string }[] };

/** What has arrived of a list. */
export const entriesOf = (list: Resource<CodeDescItem[]>): CodeDescItem[] =>
  list.hasValue() ? list.value() : [];

/** What the wallet knows about the customer beyond the login data. */
@Service()
export class UserProfileData {
  private readonly session = inject(CustomerSession);
  private readonly xhr = inject(PayXhrService);
  private readonly locale = inject(LocaleService);
  private readonly shared = inject(PaySharedDataService);
  private readonly translate = inject(TranslateService);
  private readonly savedLogin = inject(SavedLoginService);

  readonly accountBasicInfoCompleted_KYC = this.session.state(() => false);
  readonly nationalAddressComplete = this.session.state(() => false);
  /** All that the money features ask for. */
  readonly isComplete = computed(
    () => this.accountBasicInfoCompleted_KYC() && this.nationalAddressComplete(),
  );
  /** "L" or "H". */
  readonly walletRisk = this.session.state(() => '');
  /** A submitted profile update waits for the bank's approval. */
  readonly userUnderReview = this.session.state(() => false);
  readonly pep = this.session.state(() => false);
  /** The profile update runs as steps in a sheet; otherwise each form is a screen of its own. */
  readonly viewAsSteps = this.session.state(() => false);

  /** Null until the customer has answered the question. */
  readonly hasVat = this.session.state<boolean | null>(() => null);
  readonly vatRegistrationNumber = this.text();

  readonly industry = this.text();
  readonly occupation = this.text();
  readonly incomeSource = this.text();
  /** What "Other" stands for. The bank does not tell it again. */
  readonly otherIncomeSource = this.text();
  readonly monthlyIncomeAmount = this.text();
  readonly additionalIncomSource = this.text();
  readonly additionalIncomeAmount = this.text();

  readonly building_Number = this.text();
  readonly street_Name = this.text();
  readonly ditrect_Name = this.text();
  readonly city_Name = this.text();
  readonly post_Code = this.text();
  readonly additionalNumber = this.text();
  readonly unit_Number = this.text();

  private readonly once = oneAtATime();
  private readonly listsWanted = this.session.state(() => false);
  /** From the bank, in the current language, once `fillData` has asked for them. */
  readonly jobNatureData = this.listOfValues(OCCUPATIONS);
  readonly cityNameData = this.listOfValues(CITIES);
  readonly incomeSourceData = this.fixedList(INCOME_SOURCES, 'Income_Source');
  readonly incomeAmountData = this.fixedList(INCOME_BANDS, 'Income_Amount');

  /** Takes over all that the bank's record of the wallet says; what the record lacks becomes empty. */
  take(wallet: WalletDetails): void {
    this.accountBasicInfoCompleted_KYC.set(wallet.accountBasicInfoCompleted);
    this.nationalAddressComplete.set(wallet.nationalAddressComplete);
    this.walletRisk.set(wallet.walletRisk);
    this.userUnderReview.set(wallet.userUnderReview);
    this.pep.set(wallet.pep);
    this.hasVat.set(wallet.hasVat ?? null);

    const { workDetails, accountBasicInfo, addressDetails, userContactInfo } = wallet;
    this.vatRegistrationNumber.set(wallet.vatRegistrationNumber ?? '');
    this.industry.set(workDetails?.industry ?? '');
    this.occupation.set(workDetails?.occupation ?? '');
    this.incomeSource.set(accountBasicInfo?.incomeSource ?? '');
    this.monthlyIncomeAmount.set(accountBasicInfo?.monthlyIncomeAmount ?? '');
    this.additionalIncomSource.set(wallet.additionalIncomSource ?? '');
    this.additionalIncomeAmount.set(wallet.additionalIncomeAmount ?? '');
    this.building_Number.set(addressDetails?.buildingNumber ?? '');
    this.street_Name.set(addressDetails?.street ?? '');
    this.ditrect_Name.set(addressDetails?.district ?? '');
    this.city_Name.set(userContactInfo?.city ?? '');
    this.post_Code.set(userContactInfo?.postalCode ?? '');
    this.additionalNumber.set(addressDetails?.additionalNumber ?? '');
    this.unit_Number.set(addressDetails?.unitNumber ?? '');
  }

  /** In which language the bank writes to the customer. */
  UpdateLanguage(options?: CallManner): Observable<Reply> {
    const preferedLanguage = this.locale.getCurrentLanguage();
    return this.updateWallet({ userContactInfo: { preferedLanguage } }, options);
  }

  /** Changes the given members of the bank's record; the others stay as they are. */
  updateWallet(members: object, options?: CallManner): Observable<Reply> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      endPoint: endpoint`core-management/v1/wallet/${walletNumber}/update`,
      body: { ...members, deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
      ...options,
    });
  }

  /** Every form that offers the lists asks for them; what has arrived is not asked for again. */
  fillData(): void {
    this.listsWanted.set(true);
    for (const list of [this.jobNatureData, this.cityNameData]) if (list.error()) list.reload();
  }

  /**
   * Sends what a form holds. Has a value only when the bank has taken it; else the customer has been told.
   * While one update is under way, a second tap does nothing.
   */
  UpdateProfileWorkDetails(members: object): Observable<Reply> {
    return this.once(() => this.updateWallet(members)).pipe(
      filter((reply) => succeeded(reply)),
      endWhenRefused,
    );
  }

  /** A customer who is not registered for VAT has an empty number. */
  updateVat(vatRegistrationNumber: string): Observable<Reply> {
    const hasVat = !!vatRegistrationNumber;
    return this.UpdateProfileWorkDetails({ vatRegistrationNumber, hasVat }).pipe(
      tap(() => {
        this.hasVat.set(hasVat);
        this.vatRegistrationNumber.set(vatRegistrationNumber);
      }),
    );
  }

  /** Takes a data URL, which the phone keeps as well. */
  updateProfileImage(profileImage: string): Observable<Reply> {
    return this.UpdateProfileWorkDetails({ profileImage }).pipe(
      tap(() => localStorage.setItem(LOCALSTORAGEENUM.PROFILE_PHOTO, profileImage)),
    );
  }

  updateBiometricStatus(bioRecognition: boolean): Observable<Reply> {
    return this.UpdateProfileWorkDetails({ bioRecognition }).pipe(
      tap(() => this.savedLogin.allow(bioRecognition)),
    );
  }

  /** "H" for an occupation that may come with a public office. */
  getRiskLevel(occupationCode: string): Observable<Reply<{ walletRisk: string }>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      endPoint: endpoint`core-management/v1/wallet/${walletNumber}/risk`,
      body: { occupationCode, deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
    });
  }

  private fixedList(codes: string[], texts: string): Signal<CodeDescItem[]> {
    const desc = (code: string): string =>
      this.translate.instant(`Update_User_Info.${texts}.${code}`) as string;
    return computed(() => codes.map((code) => ({ code, desc: desc(code) })));
  }

  private listOfValues(lovType: string): ResourceRef<CodeDescItem[]> {
    return rxResource({
      params: () => (this.listsWanted() ? this.locale.language() : undefined),
      stream: () => this.GetQuery(lovType),
      defaultValue: [],
    });
  }

  private GetQuery(lovType: string): Observable<CodeDescItem[]> {
    return this.xhr
      .call<ListOfValues>({
        endPoint: 'transfer-management/common/lov/inquiry',
        body: { lovType, deviceInfo: this.shared.deviceInfo() },
        movesMoney: false,
        ...IN_BACKGROUND,
      })
      .pipe(
        payload(),
        map((list) =>
          (list?.lovInfo ?? []).map(({ recTypeCode, recDesc }) => ({
            code: recTypeCode,
            desc: recDesc,
          })),
        ),
      );
  }

  private text(): WritableSignal<string> {
    return this.session.state(() => '');
  }
}
