import { Component, input } from '@angular/core';

/** A person's picture, or their initials, with a small badge on its corner. */
@Component({
  selector: 'qo-person-image',
  template: `
    @if (img() === 'NO_IMAGE') {
      <span class="person">{{ noImgContent() }}</span>
    } @else {
      <img class="person" [attr.src]="img() || null" alt="" />
    }
    @if (miniImg()) {
      <img class="badge" [src]="miniImg()" alt="" />
    }
  `,
  styleUrl: './person-image.component.scss',
})
export class PersonImageComponent {
  /** An address, or "NO_IMAGE". */
  readonly img = input<string>();
  /** The initials that stand in for a picture. */
  readonly noImgContent = input<string>();
  /** The badge's address. */
  readonly miniImg = input<string>();
}
