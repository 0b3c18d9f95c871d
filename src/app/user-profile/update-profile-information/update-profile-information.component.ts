import { Component, computed, DestroyRef, inject, linkedSignal, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import {
  BottomOverlayComponent,
  CodeDescItem,
  ListFaceComponent,
  PayInputListComponent,
  QoInputComponent,
  QoSwitchComponent,
} from '@quorvin-mobile/ui';
import { PATTERN, succeeded, whenAnswered } from '@quorvin-mobile/utility';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { KycFormComponent } from '../kyc-form/kyc-form.component';
import { Draft } from '../services/draft';
import { entriesOf, UserProfileData } from '../services/user-profile-data';

/** The text behind "Other". The bank must confirm this member's name. */
const OTHER_TEXT = 'otherIncomeSource';
const OTHER = 'Other';

type Choice = 'occupation' | 'incomeSource' | 'monthlyIncomeAmount';

/** Work and income; where the risk is high also the question about a public office. */
@Component({
  selector: 'update-profile-information',
  imports: [
    BottomOverlayComponent,
    KycFormComponent,
    ListFaceComponent,
    PayInputListComponent,
    QoInputComponent,
    QoSwitchComponent,
    TranslatePipe,
  ],
  templateUrl: './update-profile-information.component.html',
  styleUrl: './update-profile-information.component.scss',
})
export class UpdateProfileInformationComponent {
  private readonly profile = inject(UserProfileData);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly destroyed = inject(DestroyRef);
  private readonly messages = inject(CustomerMessages);

  private readonly draft = new Draft({
    occupation: this.profile.occupation,
    industry: this.profile.industry,
    incomeSource: this.profile.incomeSource,
    otherIncomeSource: this.profile.otherIncomeSource,
    monthlyIncomeAmount: this.profile.monthlyIncomeAmount,
  });
  protected readonly answers = this.draft.value;
  protected readonly pep = linkedSignal(this.profile.pep);
  private readonly mayHoldOffice = signal(false);
  protected readonly risk = computed(() =>
    this.mayHoldOffice() ? 'H' : this.profile.walletRisk(),
  );
  protected readonly isOtherSource = computed(() => this.answers().incomeSource === OTHER);

  protected readonly choices: Choice[] = ['occupation', 'incomeSource', 'monthlyIncomeAmount'];
  protected readonly titles: Record<Choice, string> = {
    occupation: 'Update_User_Info.PROF_Jop_Natuer',
    incomeSource: 'Update_User_Info.PROF_UPDATE_KYC_ERROR_OTHER_INCOME',
    monthlyIncomeAmount: 'Update_User_Info.PROF_Monthly_Income',
  };
  protected readonly occupations = this.profile.jobNatureData;
  protected readonly lists = computed<Record<Choice, CodeDescItem[]>>(() => ({
    occupation: entriesOf(this.occupations),
    incomeSource: this.profile.incomeSourceData(),
    monthlyIncomeAmount: this.profile.incomeAmountData(),
  }));
  protected readonly showList = signal(false);
  protected readonly listType = signal<Choice>('occupation');

  protected readonly canSend = computed(() => {
    const { industry, otherIncomeSource } = this.answers();
    const isComplete =
      this.choices.every((choice) => this.chosen(choice)) &&
      PATTERN.ENGLISH.test(industry) &&
      (!this.isOtherSource() || !!otherIncomeSource.trim());
    const isChanged = this.draft.isChanged() || this.pep() !== this.profile.pep();
    return isComplete && (isChanged ? !this.profile.userUnderReview() : this.profile.viewAsSteps());
  });

  constructor() {
    this.profile.fillData();
  }

  protected chosen(choice: Choice): CodeDescItem | undefined {
    return this.lists()[choice].find(({ code }) => code === this.answers()[choice]);
  }

  protected showListOf(choice: Choice): void {
    this.profile.fillData();
    this.listType.set(choice);
    this.showList.set(true);
  }

  protected choose({ code }: CodeDescItem): void {
    const choice = this.listType();
    this.draft.enter({ [choice]: code });
    if (choice === 'occupation') this.askForRisk(code);
  }

  protected enter(text: Partial<Record<'industry' | 'otherIncomeSource', string>>): void {
    this.draft.enter(text);
  }

  protected submit(): void {
    const { industry, occupation, incomeSource, monthlyIncomeAmount } = this.answers();
    const { additionalIncomSource, additionalIncomeAmount } = this.profile;
    const isDeclared = this.pep() && !!this.risk();
    const hasMoreIncome = this.profile
      .incomeSourceData()
      .some(({ code }) => code === additionalIncomSource());
    this.profile
      .UpdateProfileWorkDetails({
        incomeSource,
        monthlyIncomeAmount,
        workDetails: { occupation, industry },
        ...(this.isOtherSource() && { [OTHER_TEXT]: this.answers().otherIncomeSource }),
        ...(isDeclared && { isPep: true, updateClassificationInfo: true }),
        ...(hasMoreIncome && {
          additionalIncomSource: additionalIncomSource(),
          additionalIncomeAmount: additionalIncomeAmount() || undefined,
        }),
      })
      .subscribe(() => this.taken(isDeclared));
  }

  private taken(isDeclared: boolean): void {
    this.draft.keep();
    this.profile.accountBasicInfoCompleted_KYC.set(true);
    if (isDeclared) {
      this.profile.pep.set(true);
      this.profile.walletRisk.set('H');
      this.profile.userUnderReview.set(true);
    }
    if (this.destroyed.destroyed) return;
    if (this.profile.viewAsSteps())
      void this.router.navigate(['..', PAGES.USER_PROFILE_NATIONAL_ADDRESS], {
        relativeTo: this.route,
      });
    else {
      this.messages.tell('success', 'UserProfile.EDIT_BIOMETRIC_SUCCESS');
      void this.router.navigateByUrl(address(PAGES.HOME));
    }
  }

  private askForRisk(occupation: string): void {
    this.profile.getRiskLevel(occupation).subscribe(
      whenAnswered((reply) => {
        if (succeeded(reply) && reply.response?.walletRisk === 'H') this.mayHoldOffice.set(true);
      }),
    );
  }
}
