import { booleanAttribute, Component, computed, input, output, signal } from '@angular/core';
import { exceeds } from '@quorvin-mobile/utility';

/** Asks for an amount. What the screen puts inside stands below it, with `above` before it. */
@Component({
  selector: 'orva-top-up-form',
  standalone: false,
  templateUrl: './top-up-form.component.html',
  styles: ':host, form { display: contents; }',
  host: { '[attr.title]': 'null' },
})
export class TopUpFormComponent {
  readonly title = input.required<string>();
  readonly buttonLabel = input('Hyper-Pay.Form.button');
  /** Everything but the amount has been chosen. */
  readonly isChosen = input(false, { transform: booleanAttribute });
  /** The amount. */
  readonly submitted = output<number>();

  protected readonly amount = signal<number | string>('');
  protected readonly isReady = computed(() => this.isChosen() && exceeds(this.amount(), 0));

  protected submit(): void {
    if (this.isReady()) this.submitted.emit(Number(this.amount()));
  }
}
