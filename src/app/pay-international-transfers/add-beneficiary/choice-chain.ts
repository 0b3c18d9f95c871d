import { computed, signal } from '@angular/core';
import { AskedList } from '@quorvin-mobile/ui';
import { payload, Reply, succeeded } from '@quorvin-mobile/utility';
import { EMPTY, map, Observable, tap } from 'rxjs';
import { BeneficiaryBasics, ForeignBank } from '../services/foreign-beneficiary';

type Name = Exclude<keyof BeneficiaryBasics, 'shortName'>;
type Choices = Partial<Record<Name, ForeignBank>>;
type Lists = Partial<Record<Name, ForeignBank[] | null>>;

/** One of the lists. It hangs on all choices above it. */
export type Link = {
  name: Name;
  /** A text key. */
  label: string;
  hasSearch?: boolean;
  /** Gives nothing where the choices leave nothing to ask. */
  load: (chosen: Choices) => Observable<ForeignBank[] | undefined> | undefined;
};

/** Lists of which each offers what fits the choices above it: a country, its currencies, and so on. */
export class ChoiceChain {
  /** Null for one that is in view and has not been answered. */
  readonly lists = signal<Lists>({});
  readonly chosen = signal<Choices>({});
  readonly shown = computed(() => this.links.filter(({ name }) => name in this.lists()));

  /** The list below the latest choice. */
  readonly asked = signal<AskedList | undefined>(undefined);

  /** `opensAtOnce` shows the next list before the bank has answered. */
  constructor(
    private readonly links: Link[],
    private readonly opensAtOnce: boolean,
  ) {}

  /** Asks for the first list, which hangs on no choice. */
  begin(): Observable<unknown> {
    return this.ask(this.links[0]);
  }

  /** Puts back what the customer has left, without asking the bank. */
  resume({ lists, chosen }: { lists: Lists; chosen: Choices }): void {
    this.lists.set(lists);
    this.chosen.set(chosen);
  }

  /** All that hangs on the choice goes, and only the answer to the latest choice fills a list. */
  choose({ name }: Link, item: ForeignBank): void {
    this.asked()?.stop();
    const at = this.links.findIndex((link) => link.name === name) + 1;
    const stay = this.links.slice(0, at).map((link) => link.name);
    this.chosen.update((chosen) => ({ ...only(chosen, stay), [name]: item }));
    this.lists.update((lists) => only(lists, stay));
    const next = this.links.at(at);
    if (next) this.asked.set(new AskedList(() => this.ask(next, this.opensAtOnce)));
  }

  private ask(link: Link, opensAtOnce = false): Observable<unknown> {
    const answer = link.load(this.chosen());
    if (!answer) return EMPTY;
    if (opensAtOnce) this.show(link, null);
    return answer.pipe(
      tap({ next: (list = []) => this.show(link, list), error: () => this.show(link, null) }),
    );
  }

  private show({ name }: Link, list: ForeignBank[] | null): void {
    this.lists.update((lists) => ({ ...lists, [name]: list }));
  }
}

/** The list that a reply carries under this name. */
export const listed = <K extends string>(
  request: Observable<Reply<{ [Member in K]?: ForeignBank[] }>>,
  member: K,
): Observable<ForeignBank[] | undefined> =>
  request.pipe(
    payload(succeeded),
    map((reply) => reply?.[member]),
  );

const only = <T extends object>(record: T, names: string[]): T =>
  Object.fromEntries(Object.entries(record).filter(([name]) => names.includes(name))) as T;
