import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import {
  CustomerSession,
  EmbeddedBrowser,
  endpoint,
  LocaleService,
  patch,
  PayXhrService,
  Reply,
  SpinnerService,
  succeeded,
  today,
  writeDate,
} from '@quorvin-mobile/utility';
import { catchError, defer, filter, finalize, map, Observable, of, switchMap, take } from 'rxjs';
import { environment } from '../../../environments/environment';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { WALLET_TIRES_ENUM } from '../../pay-shared/enums/wallet-tires.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { IdentityVerificationResult } from './identity-verification-result';

/**
 * "refused" by the portal, "notUpgraded" by the bank, which has told why. "unknown": the portal has no
 * result yet, and nothing has changed.
 */
export type Activation = 'activated' | 'notUpgraded' | 'refused' | 'unknown';

/** The answer of the bank to an internet-banking login. */
export type QuorvinLogin = {
  cif: string;
  userId: string;
  quorvinId: string;
  firstName: string;
  fatherName: string;
  grandFatherName: string;
};

/** Supplied by a script of the host page. */
declare function getRequestParameters(
  poiNumber: string,
  language: string,
  production: boolean,
  test: boolean,
  token: string,
): string;

const PRODUCTION = environment.TYPE.toLowerCase() === 'prod';
/** In the address of the page on which the gateway ends, whatever it has found. */
const END_MARKS = ['SamlResponse', 'ReceiveScasTawtheeqRs'];
const { BASIC, GOLDEN } = WALLET_TIRES_ENUM;

/** Has the customer's identity verified by the national portal, and the wallet upgraded. */
@Service()
export class ActivationWalletService {
  private readonly xhr = inject(PayXhrService);
  private readonly http = inject(HttpClient);
  private readonly browser = inject(EmbeddedBrowser);
  private readonly locale = inject(LocaleService);
  private readonly spinner = inject(SpinnerService);
  private readonly translate = inject(TranslateService);
  private readonly shared = inject(PaySharedDataService);
  private readonly session = inject(CustomerSession);

  /** The bank's no to the upgrade, until the customer has had time to read it. */
  readonly refusal = this.session.state<Reply | undefined>(() => undefined);

  activate(): Observable<Activation> {
    return this.checkIdentity().pipe(
      switchMap((person) => {
        if (!person) return of('unknown' as const);
        if (!this.isCustomer(person)) return of(this.settle('refused'));
        return this.updateWalletTier(person).pipe(
          map((reply) => {
            if (succeeded(reply)) return this.settle('activated', person);
            this.refusal.set(reply);
            return this.settle('notUpgraded', person);
          }),
        );
      }),
    );
  }

  /** Logs in to internet banking for a top-up. The caller has encrypted both texts. */
  quorvinLoginPrepare(login: {
    username: string;
    password: string;
  }): Observable<Reply<QuorvinLogin>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      endPoint: endpoint`core-management/v1/user/${walletNumber}/quorvin-login/prepare`,
      body: { ...login, function: 'add_balance', deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
    });
  }

  private checkIdentity(): Observable<IdentityVerificationResult | null> {
    const token = `PAYC${this.shared.walletInfo().walletNumber}${Date.now()}`;
    const { poiNumber = '' } = this.shared.userInfo();
    const language = this.locale.getCurrentLanguage();
    const query = getRequestParameters(poiNumber, language, PRODUCTION, !PRODUCTION, token);
    const closeCaption = this.translate.instant('iabCloseBtn') as string;
    const look = { closeCaption, withAddress: !PRODUCTION, withoutCookies: true };
    return this.browser.open(`${environment.SAML_RQ_URL}?${query}`, look).pipe(
      filter((address) => !address || END_MARKS.some((mark) => address.includes(mark))),
      // Closes the browser. Another page with the mark must not upgrade a second time.
      take(1),
      switchMap((end) =>
        this.getAbsherDatatService(token).pipe(
          // Names nobody; whoever closed the portal early has not been refused by it.
          catchError(() => of(end ? {} : null)),
        ),
      ),
    );
  }

  /** The gateway is not the wallet's back end: no envelope, no session token. */
  private getAbsherDatatService(token: string): Observable<IdentityVerificationResult | null> {
    return defer(() => {
      this.spinner.start();
      const params = { token };
      return this.http.get<IdentityVerificationResult | null>(environment.TAWTHEEQ_URL, { params });
    }).pipe(finalize(() => this.spinner.stop()));
  }

  private isCustomer({ userid }: IdentityVerificationResult): boolean {
    const { poiNumber } = this.shared.userInfo();
    return !!poiNumber && String(userid) === poiNumber;
  }

  private updateWalletTier(person: IdentityVerificationResult): Observable<Reply> {
    const { walletNumber } = this.shared.walletInfo();
    const body = {
      walletNumber,
      walletTier: GOLDEN,
      poiNumber: this.shared.userInfo().poiNumber,
      poiExpiryDate: person.idExpiryDateGregorian || person.iqamaExpiryDateGregorian,
      poiExpiryDateHijri: person.iqamaExpiryDateHijri || person.idExpiryDateHijri,
      birthDate: person.dob,
      birthDateHijri: person.dobHijri,
      gender: person.gender,
      nationalityCode: person.nationalityCode,
      nationality: person.nationalityCode,
      iamVerificationDate: writeDate(today(), 'YYYY-MM-DD'),
      usernameEn: {
        firstName: person.englishFirstName,
        fatherName: person.englishFatherName,
        grandFatherName: person.englishGrandFatherName,
        familyName: person.englishFamilyName,
        fullName: person.englishName,
      },
      usernameAr: {
        firstName: person.arabicFirstName,
        fatherName: person.arabicFatherName,
        grandFatherName: person.arabicGrandFatherName,
        familyName: person.arabicFamilyName,
        fullName: person.arabicName,
      },
      deviceInfo: this.shared.deviceInfo(),
    };
    return this.xhr.call({
      endPoint: endpoint`core-management/v1/wallet/${walletNumber}/upgrade`,
      body,
      movesMoney: false,
    });
  }

  /** The next start greets whoever the portal has recognised, and nobody else. */
  private settle(
    outcome: Exclude<Activation, 'unknown'>,
    { englishFirstName }: IdentityVerificationResult = {},
  ): Activation {
    const { poiNumber } = this.shared.userInfo();
    const walletTier = outcome === 'activated' ? GOLDEN : BASIC;
    patch(this.shared.walletInfo, { walletTier });
    if (outcome === 'activated') patch(this.shared.userInfo, { poiType: poiNumber });
    localStorage.setItem(LOCALSTORAGEENUM.USER_FIRST_EN_NAME, englishFirstName ?? '');
    localStorage.setItem(LOCALSTORAGEENUM.WALLETT_IER, walletTier);
    return outcome;
  }
}
