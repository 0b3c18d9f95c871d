import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { translate } from '@ngx-translate/core';
import { CodeDescItem } from '@quorvin-mobile/ui';
import { formatAmount } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { QuorvinAddBalanceService } from '../../service/quorvin-add-balance.service';

/** How much comes from which of the customer's accounts at the bank. */
@Component({
  selector: 'orva-add-amount-account',
  standalone: false,
  template: `
    <orva-top-up-form
      title="Add_Balance_Quorvin.title"
      buttonLabel="Home.balance.add"
      [isChosen]="!!accounts.length"
      (submitted)="submitAddBalanceForm($event)"
    >
      <p above>{{ 'Add_Balance_Quorvin.description' | translate }}</p>
      @if (accounts.length) {
        <pay-choice
          above
          name="account"
          label="Add_Balance.orva-account"
          [list]="userAccountList()"
          [chosen]="userAccountList()[chosen()]"
          (chosenChange)="chosen.set(userAccountList().indexOf($event!))"
        />
      }
    </orva-top-up-form>
  `,
})
export class QuorvinAccountComponent {
  private readonly service = inject(QuorvinAddBalanceService);
  private readonly router = inject(Router);
  private readonly balanceLabel = translate('Add_Balance_Quorvin.available-balance');

  /** The route opens only with them. */
  protected readonly accounts = this.service.addBalQuorvinAccDetails()!.accounts;
  protected readonly chosen = signal(0);
  protected readonly userAccountList = computed((): CodeDescItem[] => {
    return this.accounts.map(({ accountNumebr, availableBalance, currencyDesc, accountIndex }) => ({
      code: accountIndex,
      desc: `${accountNumebr} | ${this.balanceLabel()} ${formatAmount(availableBalance)} ${currencyDesc}`,
    }));
  });

  constructor() {
    this.service.topUp.set(undefined);
  }

  protected submitAddBalanceForm(amount: number): void {
    this.service.topUp.set({ amount, account: this.accounts[this.chosen()] });
    void this.router.navigateByUrl(address(PAGES.ADDBALANCE, PAGES.ADD_BAL_CONF_QUORVIN));
  }
}
