import { booleanAttribute, Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CopyButtonComponent, IconComponent, IconName } from '@quorvin-mobile/ui';
import { RefusalTexts } from '@quorvin-mobile/utility';
import { DetailBlock, DetailRow, OUTCOMES, partsOf, RIYAL, Status, textOf } from './detail-row';

/** What a confirmation, a receipt or a past transaction tells: one block, or one for each person or bill. */
@Component({
  selector: 'pay-rows',
  imports: [CopyButtonComponent, IconComponent, TranslatePipe],
  templateUrl: './rows.component.html',
  styleUrl: './rows.component.scss',
})
export class RowsComponent {
  private readonly refusals = inject(RefusalTexts);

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
      return {
        lists: [
          { look: 'summary', rows: this.withValue(onTop) },
          { look: 'facts', rows: this.withValue(below), status: this.signOf(status) },
        ].filter((list) => list.rows.length),
      };
    }),
  );

  /** A receipt has its outcome at the top. */
  private signOf(status?: Status): { icon: IconName; text: string } | undefined {
    if (!status || this.onReceipt()) return undefined;
    return { icon: OUTCOMES[status.outcome].icon, text: textOf(status, this.refusals) };
  }

  private withValue(rows: DetailRow[]): { row: DetailRow; parts: string[] }[] {
    return rows
      .flatMap((row) => [row, ...((row === this.opened() && row.parts) || [])])
      .map((row) => ({ row, parts: partsOf(row) }))
      .filter(({ parts }) => parts.length);
  }
}
