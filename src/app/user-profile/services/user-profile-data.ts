import { inject, Service, WritableSignal } from '@angular/core';
import {
  CallOptions,
  CustomerSession,
  endpoint,
  LocaleService,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { WalletDetails } from '../../pay-home/services/wallet-details';

/** What the wallet knows about the customer beyond the login data. */
@Service()
export class UserProfileData {
  private readonly session = inject(CustomerSession);
  private readonly xhr = inject(PayXhrService);
  private readonly locale = inject(LocaleService);
  private readonly shared = inject(PaySharedDataService);

  readonly accountBasicInfoCompleted_KYC = this.session.state(() => false);
  readonly nationalAddressComplete = this.session.state(() => false);
  readonly idExpired = this.session.state(() => false);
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
  readonly jobTitle = this.text();
  readonly occupation = this.text();
  readonly incomeSource = this.text();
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

  /** Takes over all that the bank's record of the wallet says; what the record lacks becomes empty. */
  take(wallet: WalletDetails): void {
    this.idExpired.set(wallet.idExpired);
    this.accountBasicInfoCompleted_KYC.set(wallet.accountBasicInfoCompleted);
    this.nationalAddressComplete.set(wallet.nationalAddressComplete);
    this.walletRisk.set(wallet.walletRisk);
    this.userUnderReview.set(wallet.userUnderReview);
    this.pep.set(wallet.pep);
    this.hasVat.set(wallet.hasVat ?? null);

    const { workDetails, accountBasicInfo, addressDetails, userContactInfo } = wallet;
    this.vatRegistrationNumber.set(wallet.vatRegistrationNumber ?? '');
    this.industry.set(workDetails?.industry ?? '');
    this.jobTitle.set(workDetails?.jobTitle ?? '');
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
  UpdateLanguage(options?: CallOptions): Observable<Reply> {
    const preferedLanguage = this.locale.getCurrentLanguage();
    return this.updateWallet({ userContactInfo: { preferedLanguage } }, options);
  }

  /** Changes the given members of the bank's record; the others stay as they are. */
  updateWallet(members: object, options?: CallOptions): Observable<Reply> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      endPoint: endpoint`core-management/v1/wallet/${walletNumber}/update`,
      body: { ...members, deviceInfo: this.shared.deviceInfo() },
      ...options,
    });
  }

  private text(): WritableSignal<string> {
    return this.session.state(() => '');
  }
}
