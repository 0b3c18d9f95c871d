import { Component, computed, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { throwIfEmpty } from 'rxjs';
import { PayLimitsService, shareLeft } from '../services/limits.service';

/** All limits on spending, with a search. */
@Component({
  selector: 'orva-pay-limits',
  standalone: false,
  templateUrl: './pay-limits.component.html',
  styleUrl: './pay-limits.component.scss',
})
export class PayLimitsComponent {
  private readonly translate = inject(TranslateService);
  private readonly language = inject(LocaleService).language;
  private readonly service = inject(PayLimitsService);

  protected readonly searchText = signal('');
  /** What the dashboard has loaded shows at once, until the fresh limits are there. */
  protected readonly limits = rxResource({
    stream: () => this.service.showLimits().pipe(throwIfEmpty()),
  });
  private readonly rows = computed(() =>
    this.service.limitsData().map((limit) => {
      const left = shareLeft(limit);
      return { ...limit, name: this.nameOf(limit.title), left, colour: colourOf(left) };
    }),
  );
  protected readonly found = computed(() => {
    const wanted = this.searchText().toLowerCase();
    return this.rows().filter(({ name }) => name.toLowerCase().includes(wanted));
  });

  private nameOf(title: string): string {
    this.language();
    return (this.translate.instant(`Limits.${title}`) as string) || title;
  }
}

function colourOf(left: number): string {
  if (left < 40) return '#fdb29a';
  return left < 80 ? '#fae274' : '#e6eb9a';
}
