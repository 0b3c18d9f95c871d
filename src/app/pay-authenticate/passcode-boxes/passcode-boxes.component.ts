import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** How much of a passcode is typed; no digit is ever shown. */
@Component({
  selector: 'pay-passcode-boxes',
  imports: [TranslatePipe],
  template: `
    <ol [attr.aria-label]="'Login.digits-entered' | translate: { count: filled() }">
      @for (box of boxes; track box) {
        <li [class.is-filled]="box <= filled()"></li>
      }
    </ol>
  `,
  styleUrl: './passcode-boxes.component.scss',
})
export class PasscodeBoxesComponent {
  readonly filled = input.required<number>();
  protected readonly boxes = [1, 2, 3, 4];
}
