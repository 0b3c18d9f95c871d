import type { Reply } from '@quorvin-mobile/utility';
import type { Observable } from 'rxjs';
import type { Question } from '../../services/customer-messages.service';

/** What beneficiaries of every kind have. */
export type SavedBeneficiary = {
  beneficiaryCode: string;
  nickname: string;
  fullName?: string;
  /** "active", "newBeneficiary" before the activation, or another one. */
  beneficiaryStatus: string;
};

/** What can be done with the marked beneficiary. */
export type Step = 'send' | 'activate' | 'edit';

/** What differs from one kind of beneficiary to the other. */
export type BeneficiaryKind<T extends SavedBeneficiary> = {
  /** What the search reads. */
  searched: (beneficiary: T) => (string | undefined)[];
  /** Below nickname and full name. */
  facts: (beneficiary: T) => string[];
  /** Text keys, by status. */
  tags: Record<string, string>;
  /** What the button does, by status; for all others `otherStep`. */
  steps: Record<string, Step>;
  otherStep?: Step;
  /** Asked before the removal. */
  question: (beneficiary: T) => Question;
  remove: (beneficiaryCode: string) => Observable<Reply>;
  /** Before anybody is saved there is a button, and nothing else. */
  beginsWithButton?: boolean;
};

type Saved = { isLoading(): boolean; hasValue(): boolean; value(): unknown[] };

/** True once the bank has said that nobody is saved. */
export const nobodySaved = (list: Saved): boolean =>
  !list.isLoading() && list.hasValue() && !list.value().length;
