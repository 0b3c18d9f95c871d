import { JsonPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { HUserComponent, TransactionDetailsComponent } from '@quorvin-mobile/ui';
import { payload } from '@quorvin-mobile/utility';
import { AddBeneficiaryService } from '../../../sibling-app/master/add-beneficary/add-beneficiary.service';
import { DashboardPageService } from '../../../sibling-app/master/dashboard/dashboard-page.service';
import { SharedModule } from '../../../sibling-app/shared/shared.module';

/** What the remittance application's pieces open but don't contain. */
@Component({
  imports: [HUserComponent, SharedModule, TransactionDetailsComponent],
  template: `
    <div class="screen-inset">
      <vorel-send-money-section />
      @for (person of people; track person.code) {
        <button type="button" (click)="service.goToSendMoney(person)">
          <qo-h-user [user]="person" />
        </button>
      }
      @for (transfer of transfers; track transfer.refId) {
        <qo-transaction-details [transaction]="transfer" [statusClass]="transfer.statusClass" />
      }
    </div>
  `,
  styles: 'button { text-align: start; }',
})
export class VorelDashboardPage {
  protected readonly service = inject(DashboardPageService);
  protected readonly people = this.service.prepareRecentBeneficiaries([
    {
      name: 'Mona Farouk',
      countryName: 'Egypt',
      countryCode: 'EG',
      bank: 'Nile Bank',
      currency: 'EGP',
      remitType: 'Deposit to account',
      type: 'VOREL',
      referenceNumber: '5501',
    },
  ]);
  protected readonly transfers = this.service.prepareRecentTransactions([
    {
      beneficiaryName: 'Grace Maria Santos',
      mtcn: '8812045501',
      referenceNumber: '40718201',
      beneficiaryBankName: 'Luzon Bank',
      beneficiaryCountryName: 'Philippines',
      beneficiaryCountry: 'PH',
      currency: 'PHP',
      amount: 15200,
      status: { code: 'PENDING', desc: 'Pending' },
      issueDate: '12-03-2026',
      channelType: 'WU',
      cancellable: true,
    },
  ]);
}

@Component({
  imports: [JsonPipe, RouterLink],
  template: `
    <div class="screen-inset">
      <pre>{{ person | json }}</pre>
      @if (quote.hasValue()) {
        <pre>{{ quote.value() | json }}</pre>
      }
      <a class="link" routerLink="/master/dashboard">master/dashboard</a>
    </div>
  `,
})
export class VorelTransferPage {
  private readonly service = inject(DashboardPageService);
  protected readonly person = this.service.selectedBeneficiary();
  protected readonly quote = rxResource({
    params: () => this.person.currency,
    stream: ({ params: convertedAmountCurrency }) =>
      this.service
        .getFeesRate({ amount: 1000, convertedAmountCurrency, promoCode: '' })
        .pipe(payload()),
  });
}

@Component({
  imports: [JsonPipe],
  template: `<pre>{{ service.preConfigsData() | json }}</pre>`,
})
export class VorelBeneficiaryPage {
  protected readonly service = inject(AddBeneficiaryService);
}

@Component({ template: `<h1>forget-username/enter-iqama-id</h1>` })
export class VorelUserNamePage {}
