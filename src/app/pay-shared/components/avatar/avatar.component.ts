import { Component, computed, input } from '@angular/core';
import { IconComponent } from '@quorvin-mobile/ui';

/** A picture or a marked letter is made of several characters. */
const SIGNS = new Intl.Segmenter();
const firstSign = (text: string): string | undefined => [...SIGNS.segment(text)][0]?.segment;

/** A person's photo, or the first letter of the name. The name itself stands beside it. */
@Component({
  selector: 'pay-avatar',
  imports: [IconComponent],
  template: `
    @if (photo()) {
      <img class="avatar" [src]="photo()" alt="" />
    } @else {
      <span class="avatar" aria-hidden="true">
        @if (initial(); as letter) {
          {{ letter }}
        } @else {
          <qo-icon name="person" />
        }
      </span>
    }
  `,
  styles: ':host { display: contents; }',
})
export class AvatarComponent {
  /** Whose letter stands in for a photo. */
  readonly name = input<string>();
  /** The photo's address. */
  readonly photo = input<string | null>();
  protected readonly initial = computed(() => firstSign(this.name()?.trim() ?? ''));
}
