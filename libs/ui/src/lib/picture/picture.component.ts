import { Component, input, linkedSignal } from '@angular/core';

/** A picture from elsewhere. Its place is kept, with its words when it never comes. `--picture-ratio` is its shape. */
@Component({
  selector: 'qo-picture',
  template: `
    @if (isMissing()) {
      <p>{{ alt() }}</p>
    } @else {
      <img [src]="src()" [alt]="alt()" (error)="isMissing.set(true)" />
    }
  `,
  styles: `
    :host {
      display: block;
      inline-size: 100%;
      container-type: inline-size;
      border-radius: inherit;
    }

    img,
    p {
      display: grid;
      place-items: center;
      inline-size: 100%;
      aspect-ratio: var(--picture-ratio, 2);
      object-fit: cover;
      background: var(--surface-quiet);
      border-radius: inherit;
    }

    p {
      padding: var(--space-2);
      font: var(--type-title);
      font-size: clamp(0.875rem, 8cqi, 1.125rem);
      line-height: 1.5;
      text-align: center;
    }
  `,
})
export class PictureComponent {
  readonly src = input<string | null>();
  /** What it shows, such as the name of a shop. */
  readonly alt = input.required<string>();
  protected readonly isMissing = linkedSignal(() => !this.src());
}
