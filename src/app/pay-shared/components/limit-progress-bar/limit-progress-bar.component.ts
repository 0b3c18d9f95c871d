import { Component, computed, input } from '@angular/core';

/** How much of a limit is left. */
@Component({
  selector: 'limit-progress-bar',
  templateUrl: './limit-progress-bar.component.html',
  styleUrl: './limit-progress-bar.component.scss',
})
export class LimitProgressBarComponent {
  readonly remainLimit = input<number>();
  readonly monthlyLimit = input<number>();
  /** The words before the remaining and before the whole amount, translated. */
  readonly labels = input.required<string[]>();

  protected readonly share = computed(() => {
    const share = (this.remainLimit() ?? 0) / (this.monthlyLimit() ?? 0);
    return share > 0 && share < Infinity ? share * 100 : 0;
  });
}
