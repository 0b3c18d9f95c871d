import { Component, computed, inject, input, output, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { CodeDescItem } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';

/** Asks for the fees of an amount from a card of a certain brand. */
@Component({
  selector: 'orva-card-top-up-form',
  standalone: false,
  template: `
    <orva-top-up-form
      [title]="title()"
      [isChosen]="!!chosen()"
      (submitted)="submitted.emit({ amount: $event, cardBrand: chosen()!.code })"
    >
      <pay-choice
        above
        name="card"
        label="Hyper-Pay.card-type"
        title="Hyper-Pay.card-select"
        [list]="cards()"
        [(chosen)]="chosen"
      />
      <small above>{{ 'Hyper-Pay.fees-note' | translate }}</small>
    </orva-top-up-form>
  `,
  styles: ':host { display: contents; }',
  host: { '[attr.title]': 'null' },
})
export class CardTopUpFormComponent {
  private readonly translate = inject(TranslateService);
  private readonly language = inject(LocaleService).language;

  readonly title = input.required<string>();
  readonly submitted = output<{ amount: number; cardBrand: string }>();

  protected readonly chosen = signal<CodeDescItem | undefined>(undefined);
  protected readonly cards = computed(() => {
    this.language();
    return ['MADA', 'VISA', 'MASTER'].map((code) => ({
      code,
      desc: this.translate.instant(`Hyper-Pay.${code}`) as string,
    }));
  });
}
