import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** How much of a limit is left. */
@Component({
  selector: 'limit-progress-bar',
  imports: [TranslatePipe],
  templateUrl: './limit-progress-bar.component.html',
  styleUrl: './limit-progress-bar.component.scss',
})
export class LimitProgressBarComponent {
  /** What is left. */
  readonly remainLimit = input<number>();
  /** The whole limit. */
  readonly monthlyLimit = input<number>();
  /** The words before the remaining and before the whole amount. */
  readonly labels = input.required<string[]>();

  protected readonly share = computed(() => {
    const share = (this.remainLimit() ?? 0) / (this.monthlyLimit() ?? 0);
    return share > 0 && share < Infinity ? share * 100 : 0;
  });
}
