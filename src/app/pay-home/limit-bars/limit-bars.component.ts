import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { ShortAmountPipe } from '@quorvin-mobile/utility';
import { throwIfEmpty } from 'rxjs';
import { PayLimitsService, shareLeft } from '../services/limits.service';

const COLOURS = ['#F7D118', '#E2D0E1', '#E6EB9A'];

/** What the wallet may still spend: the first limit always, the others on a tap. */
@Component({
  selector: 'orva-limit-bars',
  imports: [IconComponent, NgTemplateOutlet, ShortAmountPipe, TranslatePipe],
  templateUrl: './limit-bars.component.html',
  styleUrl: './limit-bars.component.scss',
})
export class LimitBarsComponent {
  private readonly limits = inject(PayLimitsService);
  /** The last limits stay until the fresh ones are there. */
  protected readonly loading = rxResource({
    stream: () => this.limits.showLimits().pipe(throwIfEmpty()),
  });
  protected readonly collabsed = signal(true);
  protected readonly bars = computed(() =>
    this.limits.spendingData().map((limit, place) => ({
      ...limit,
      colour: COLOURS[place],
      left: `${shareLeft(limit)}%`,
    })),
  );
}
