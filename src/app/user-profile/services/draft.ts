import { computed, signal, WritableSignal } from '@angular/core';
import { patch } from '@quorvin-mobile/utility';

/** What a form holds: the stored values, also when they arrive late, and over them what the customer has entered. */
export class Draft<T extends Record<string, string>> {
  private readonly entered = signal<Partial<T>>({});

  readonly value = computed(() => ({ ...this.read(), ...this.entered() }));
  /** An entry put back to the stored value is no change. */
  readonly isChanged = computed(() => {
    const [value, stored] = [this.value(), this.read()];
    return this.members.some((member) => value[member] !== stored[member]);
  });

  private readonly members: (keyof T)[];

  constructor(private readonly stored: { [Member in keyof T]: WritableSignal<T[Member]> }) {
    this.members = Object.keys(stored);
  }

  enter(members: Partial<T>): void {
    patch(this.entered, members);
  }

  /** Makes the entries the stored values, once the bank has taken them. */
  keep(): void {
    const value = this.value();
    for (const member of this.members) this.stored[member].set(value[member]);
  }

  private read(): T {
    const entries = this.members.map((member) => [member, this.stored[member]()]);
    return Object.fromEntries(entries) as T;
  }
}
