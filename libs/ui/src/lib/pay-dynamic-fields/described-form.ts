import { booleanAttribute, DestroyRef, Directive, inject, input, signal } from '@angular/core';
import { endpoint, payload, Reply } from '@quorvin-mobile/utility';
import { Observable, tap } from 'rxjs';
import { styleNamed } from '../components/qo-input/field-rules';
import { AskedList } from '../list-face/asked-list';
import type { CodeDescItem } from '../pay-list-modal/code-desc-item';

type DescribedField = {
  lovs?: CodeDescItem[];
  hasDepend?: boolean;
  dependantLov?: string;
  fieldName?: string;
};

type Control = 'text' | 'number' | 'date' | 'list';

const TEXT_OR_LIST = 'DROPDOWN/TEXT';

/** A form whose fields the back end describes, with lists that hang on the choice in another field. */
@Directive()
export abstract class DescribedForm<F extends DescribedField, Entry extends object> {
  private readonly requests = new Map<F, AskedList>();
  private readonly dependent = signal<ReadonlySet<F>>(new Set());

  /** The fields in their order. */
  readonly formFields = input<readonly F[] | null>();
  /** The screen's own object. It is filled in place, and read by the screen when the customer goes on. */
  readonly inputModel = input<Record<string, string | Entry | undefined>>({});
  /** The screen's verdict on its whole form: false shows what is missing. */
  readonly formValidity = input(false, { transform: booleanAttribute });

  protected readonly styleNamed = styleNamed;
  /** The control for each type of field; a type without one is not shown. */
  protected abstract readonly controls: Record<string, Control>;
  protected abstract keyOf(field: F): string;
  protected abstract ask(path: string): Observable<Reply<CodeDescItem[]>>;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.requests.forEach((request) => request.stop()));
  }

  protected controlOf(type: string, field: F): Control | undefined {
    if (type === TEXT_OR_LIST) return this.lovsOf(field)?.length ? 'list' : 'text';
    return this.controls[type];
  }

  protected textOf(field: F): string {
    const value = this.inputModel()[this.keyOf(field)];
    return typeof value === 'string' ? value : '';
  }

  protected entryOf(field: F): Entry | undefined {
    const value = this.inputModel()[this.keyOf(field)];
    return typeof value === 'object' ? value : undefined;
  }

  protected store(field: F, value: string | Entry): void {
    this.inputModel()[this.keyOf(field)] = value;
  }

  /** True once the field's list has been asked for: it offers nothing else from then on. */
  protected isDependent(field: F): boolean {
    return this.dependent().has(field);
  }

  /** The screen's descriptor holds the list; the signal tells the view when another has come. */
  protected lovsOf(field: F): CodeDescItem[] | undefined {
    this.dependent();
    return field.lovs;
  }

  protected sourceOf(field: F): AskedList | undefined {
    this.dependent();
    return this.requests.get(field);
  }

  /** Only the answer to the latest choice fills the other field's list. */
  protected getLOV(field: F, parentCode: string): void {
    const target = this.targetOf(field);
    if (!target) return;
    this.reset(target, new Set([field]));
    this.offer(target, []);
    const path = endpoint`lov?lovType=${field.dependantLov}&parentCode=${parentCode}`;
    const answer = (): Observable<unknown> =>
      this.ask(path).pipe(
        payload(),
        tap((list = []) => this.offer(target, list)),
      );
    this.requests.set(target, new AskedList(answer));
  }

  /** What was chosen under another parent goes, and with it what hangs on that choice in turn. */
  private reset(field: F, seen: Set<F>): void {
    if (seen.has(field)) return;
    this.requests.get(field)?.stop();
    this.requests.delete(field);
    delete this.inputModel()[this.keyOf(field)];
    if (this.isDependent(field)) this.offer(field, []);
    const next = this.targetOf(field);
    if (next) this.reset(next, seen.add(field));
  }

  private offer(field: F, list: CodeDescItem[]): void {
    field.lovs = list;
    this.dependent.update((fields) => new Set(fields).add(field));
  }

  private targetOf({ hasDepend, dependantLov }: F): F | undefined {
    if (!hasDepend || !dependantLov) return undefined;
    return this.formFields()?.find(({ fieldName }) => fieldName === dependantLov);
  }
}
