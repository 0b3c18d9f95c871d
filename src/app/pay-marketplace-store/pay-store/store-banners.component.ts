import { Component, effect, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PictureComponent, SliderComponent } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';

/** In milliseconds. */
const SHOWN_FOR = 5000;

/** The shop's own pictures, one after the other. */
@Component({
  selector: 'orva-store-banners',
  imports: [PictureComponent, SliderComponent, TranslatePipe],
  template: `
    <pay-slider
      [attr.aria-label]="'Home.sliders.label' | translate"
      [order]="order()"
      [(current)]="current"
      (pointerenter)="isHeld.set(true)"
      (pointerleave)="isHeld.set(false)"
    >
      @for (image of images(); track $index) {
        <div><qo-picture alt="" [src]="image" /></div>
      }
    </pay-slider>
  `,
  styles: `
    :host {
      --gap: 10px;
      --picture-ratio: 2.4;

      display: block;
      padding-inline: calc(var(--space-4) - var(--gap) / 2);
    }

    div {
      flex: none;
      inline-size: 100%;
      padding-inline: calc(var(--gap) / 2);
    }
  `,
})
export class StoreBannersComponent {
  /** Their addresses. */
  readonly images = input.required<string[]>();

  protected readonly order = inject(LocaleService).direction;
  protected readonly current = signal(0);
  /** Under a finger they stand still. */
  protected readonly isHeld = signal(false);

  constructor() {
    const standsStill = matchMedia('(prefers-reduced-motion: reduce)');
    effect((onCleanup) => {
      const next = (this.current() + 1) % this.images().length;
      if (this.isHeld() || standsStill.matches) return;
      const timer = setTimeout(() => this.current.set(next), SHOWN_FOR);
      onCleanup(() => clearTimeout(timer));
    });
  }
}
