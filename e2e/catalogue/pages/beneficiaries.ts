/*
 * Feeds the beneficiary list with fixed rows, and a second time with none, to show the filled and
 * the empty state. Both lists share one `kind`, which tells the generic component what to search,
 * show, offer and ask for this sort of row.
 */
import { Component } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { EMPTY, of } from 'rxjs';
import {
  BeneficiaryKind,
  SavedBeneficiary,
} from '../../../src/app/pay-shared/components/beneficiaries/saved-beneficiary';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';

type Abroad = SavedBeneficiary & { country: string; currency: string };

const WORDS = 'International_transfers.Beneficiaries_transactions.';
/**
 * One row per status; the position becomes the code, so reordering changes the codes. The last row
 * gets code "3" and the full name "Old friend Rahman".
 */
const ROWS: [nickname: string, status: string, country: string, currency: string][] = [
  ['أمينة', 'active', 'الهند', 'INR'],
  ['Imran', 'newBeneficiary', 'Pakistan', 'PKR'],
  ['Maria Concepcion de los Santos', 'inactive', 'Philippines', 'PHP'],
  ['Old friend', 'blocked', 'Egypt', 'EGP'],
];

/** As transfers abroad have them: two tags, three buttons, and a status with none. */
@Component({
  imports: [PaySharedModule],
  template: `
    <div class="screen"><pay-beneficiaries [list]="list" [kind]="kind" /></div>
    <div class="screen"><pay-beneficiaries [list]="nobody" [kind]="kind" /></div>
  `,
})
export class BeneficiariesPage {
  protected readonly nobody = rxResource({ stream: () => of<Abroad[]>([]), defaultValue: [] });
  /**
   * `of` emits at once, so no loading state lasts long enough to be looked at here.
   */
  protected readonly list = rxResource({
    stream: () =>
      of(
        ROWS.map(([nickname, beneficiaryStatus, country, currency], index): Abroad => ({
          beneficiaryCode: `${index}`,
          nickname,
          fullName: `${nickname} Rahman`,
          beneficiaryStatus,
          country,
          currency,
        })),
      ),
    defaultValue: [],
  });
  protected readonly kind: BeneficiaryKind<Abroad> = {
    searched: ({ nickname, fullName }) => [nickname, fullName],
    // Keyed by status: "active" has a step but no tag, and "blocked" appears in neither map, which
    // is the row without a button.
    facts: ({ country, currency }) => [country, currency, 'Cash'],
    tags: { inactive: `${WORDS}Inactive`, newBeneficiary: `${WORDS}New` },
    steps: { active: 'send', newBeneficiary: 'activate', inactive: 'edit' },
    question: ({ nickname }) => ({
      title: `${WORDS}delete-wu`,
      message: `${WORDS}delete-question`,
      values: { name: nickname },
      yes: 'Menu.logout-popup.ok',
      no: 'Menu.logout-popup.cancel',
    }),
    // Completes without emitting, so code that waits for a value after a removal gets none, and
    // the rows here stay as they are.
    remove: () => EMPTY,
  };
}
