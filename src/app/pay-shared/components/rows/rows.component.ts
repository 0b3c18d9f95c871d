import { booleanAttribute, Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CopyButtonComponent, IconComponent } from '@quorvin-mobile/ui';
import { RefusalTexts } from '@quorvin-mobile/utility';
import {
  DetailBlock,
  DetailRow,
  outcomeRow,
  OUTCOMES,
  RIYAL,
  Status,
  textOf,
  valuesOf,
} from './detail-row';

/** What a confirmation, a receipt or a past transaction tells: one block, or one for each person or bill. */
@Component({
  selector: 'pay-rows',
  imports: [CopyButtonComponent, IconComponent, TranslatePipe],
  templateUrl: './rows.component.html',
  styleUrl: './rows.component.scss',
})
export class RowsComponent {
  private readonly refusals = inject(RefusalTexts);

  /** One for each person or bill. */
  readonly blocks = input.required<DetailBlock[]>();
  /** Stands over each of several blocks, with its number. */
  readonly head = input('');
  /** On the paper of a receipt there are no cards, and what is main stands large at the top. */
  readonly onReceipt = input(false, { transform: booleanAttribute });

  protected readonly riyal = RIYAL;
  protected readonly opened = signal<DetailRow | undefined>(undefined);
  protected readonly shown = computed(() =>
    this.blocks().map(({ rows, status }) => {
      const onTop = rows.filter(({ isMain }) => isMain && this.onReceipt());
      const below = rows.filter((row) => !onTop.includes(row));
      // A receipt has its outcome at the top.
      if (status && !this.onReceipt()) below.unshift(this.rowOf(status));
      return [
        { look: 'summary', rows: this.withValue(onTop) },
        { look: 'facts', rows: this.withValue(below) },
      ].filter((list) => list.rows.length);
    }),
  );

  private rowOf(status: Status): DetailRow {
    const { icon, tone } = OUTCOMES[status.outcome];
    return { ...outcomeRow(status), value: textOf(status, this.refusals), icon, tone };
  }

  private withValue(rows: DetailRow[]): { row: DetailRow; values: string[]; isPart: boolean }[] {
    return rows
      .flatMap((row) => (row === this.opened() ? [row, ...(row.parts ?? [])] : [row]))
      .map((row) => ({ row, values: valuesOf(row), isPart: !rows.includes(row) }))
      .filter(({ values }) => values.length);
  }
}
