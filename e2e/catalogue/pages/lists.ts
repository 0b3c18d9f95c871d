/*
 * Feeds a paged list from a timer in place of a server, with one failure built in. The constructor
 * starts the list, and the button starts it again. Beside it, the chosen period runs through a
 * computed value into the filter button.
 */
import { Component, computed, signal } from '@angular/core';
import { ListFaceComponent } from '@quorvin-mobile/ui';
import { map, timer } from 'rxjs';
import { PagedList } from '../../../src/app/pay-shared/components/paged-list/paged-list';
import { NO_PERIOD, periodFilters } from '../../../src/app/pay-shared/components/period/period';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';

const PAGE = 4;
/**
 * With pages of 4 that start at 1, 5, 9 and so on, the last page starts at 29 and has 2 rows.
 */
const TOTAL = 30;

/** A list in pages that are smaller than the screen. Its second page fails once. Below it the period of a filter. */
@Component({
  imports: [ListFaceComponent, PaySharedModule],
  template: `
    <div class="screen-body" [payPagedList]="list">
      <ul class="rows">
        @for (row of list.rows(); track row) {
          <li class="row">{{ row }}</li>
        }
      </ul>
      @if (list.hasFace()) {
        <qo-list-face
          [list]="list"
          icon="bill"
          failed="Home.latest-trx.load-failed"
          empty="Home.latest-trx.none"
        />
      }
    </div>
    <div class="screen-inset">
      <button class="button" type="button" (click)="list.restart()">restart</button>
      <pay-period [(period)]="period" />
      <pay-filter-btn [filters]="filters()" />
    </div>
  `,
  styles: '.screen-body { flex: none; block-size: 600px; }',
})
export class ListsPage {
  private fails = true;
  private readonly periodFilters = periodFilters('DD-MM-YYYY');
  protected readonly period = signal(NO_PERIOD);
  protected readonly filters = computed(() => this.periodFilters(this.period()));
  protected readonly list = new PagedList(
    PAGE,
    (offset) =>
      timer(100).pipe(
        map(() => {
          // Offsets count from 1, so the second page starts at 5. The flag is cleared before the
          // throw, which lets the next request for that page succeed. Inside map the throw becomes
          // an error of the observable.
          if (offset === PAGE + 1 && this.fails) {
            this.fails = false;
            throw new Error();
          }
          // Cuts the page at the total: offset 29 gives min(4, 31 - 29) = 2, thus rows 29 and 30.
          const length = Math.min(PAGE, TOTAL + 1 - offset);
          return { rows: Array.from({ length }, (_, index) => offset + index), total: TOTAL };
        }),
      ),
    (row) => row,
  );

  constructor() {
    this.list.restart();
  }
}
