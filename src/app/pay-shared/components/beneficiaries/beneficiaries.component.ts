import {
  afterNextRender,
  Component,
  computed,
  inject,
  Injector,
  input,
  output,
  ResourceRef,
  signal,
} from '@angular/core';
import { UiModule } from '@quorvin-mobile/ui';
import { CustomerSession, toEnglishDigitsOnly } from '@quorvin-mobile/utility';
import { tap } from 'rxjs';
import { CustomerMessages } from '../../services/customer-messages.service';
import { BeneficiaryKind, nobodySaved, SavedBeneficiary, Step } from './saved-beneficiary';

const BUTTONS: Record<Step, string> = {
  send: 'Home.KYC.Next_Button',
  activate: 'International_transfers.Beneficiaries_transactions.Activate_beneficiary',
  edit: 'International_transfers.Beneficiaries_transactions.Update_beneficiary',
};

/**
 * The saved beneficiaries of one kind, below the header of a screen: one is marked, and the button, the
 * sheet and the removal are about that one.
 */
@Component({
  selector: 'pay-beneficiaries',
  imports: [UiModule],
  templateUrl: './beneficiaries.component.html',
  styleUrl: './beneficiaries.component.scss',
})
export class BeneficiariesComponent<T extends SavedBeneficiary> {
  private readonly messages = inject(CustomerMessages);
  private readonly session = inject(CustomerSession);
  private readonly injector = inject(Injector);

  /** As `rxResource` makes it, with an empty list as its default. */
  readonly list = input.required<ResourceRef<T[]>>();
  /** What is particular to these beneficiaries. */
  readonly kind = input.required<BeneficiaryKind<T>>();
  readonly add = output();
  readonly send = output<T>();
  readonly activate = output<T>();
  readonly edit = output<T>();

  protected readonly buttons = BUTTONS;
  protected readonly searchText = signal('');
  /** The code of the marked beneficiary. */
  protected readonly marked = signal('');
  protected readonly showControls = signal(false);

  private readonly saved = computed(() => (this.list().hasValue() ? this.list().value() : []));
  protected readonly found = computed(() => this.search());
  protected readonly selected = computed(() =>
    this.saved().find(({ beneficiaryCode }) => beneficiaryCode === this.marked()),
  );
  protected readonly step = computed(() => {
    const { steps, otherStep } = this.kind();
    const status = this.selected()?.beneficiaryStatus;
    return status === undefined ? undefined : (steps[status] ?? otherStep);
  });
  protected readonly beginsWithButton = computed(
    () => !!this.kind().beginsWithButton && nobodySaved(this.list()),
  );
  protected readonly hasTools = computed(() => !this.list().error() && !this.beginsWithButton());

  /** The button that comes takes room from the list: the marked row stays in view. */
  protected mark({ beneficiaryCode }: T, row: HTMLElement): void {
    this.marked.set(beneficiaryCode);
    const options = { injector: this.injector };
    afterNextRender(() => row.scrollIntoView?.({ block: 'nearest' }), options);
  }

  protected narrow(text: string): void {
    this.searchText.set(toEnglishDigitsOnly(text));
    this.marked.set('');
  }

  protected take(step: Step): void {
    const selected = this.selected();
    if (selected) this[step].emit(selected);
  }

  protected remove(): void {
    const selected = this.selected();
    if (!selected) return;
    const { question, remove } = this.kind();
    const list = this.list();
    const { beneficiaryCode: removed } = selected;
    // Only the bank's list shows what a lost answer has said.
    const request = () =>
      remove(removed).pipe(tap({ error: () => this.session.isOpen && list.reload() }));
    this.messages.askBefore(question(selected), request).subscribe(() => {
      this.narrow('');
      list.update((saved) => saved.filter(({ beneficiaryCode }) => beneficiaryCode !== removed));
      list.reload();
      this.messages.tell('success', 'International_transfers.Beneficiaries_transactions.deleted');
    });
  }

  private search(): T[] {
    const wanted = this.searchText().toLowerCase();
    if (!wanted) return this.saved();
    return this.saved().filter((beneficiary) =>
      this.kind()
        .searched(beneficiary)
        .some((text) => text?.toLowerCase().includes(wanted)),
    );
  }
}
