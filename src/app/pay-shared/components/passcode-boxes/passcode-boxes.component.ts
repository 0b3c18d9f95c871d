import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** How much of a passcode is typed. Digits stay hidden unless the screen hands them over. */
@Component({
  selector: 'pay-passcode-boxes',
  imports: [TranslatePipe],
  template: `
    <p class="spoken" role="status">
      {{ 'Login.digits-entered' | translate: { count: filled() } }}
    </p>
    <ol [attr.aria-hidden]="!shown().length">
      @for (box of boxes; track box) {
        <li
          [class.is-filled]="box < filled() && !shown()[box]"
          [class.is-current]="box === current()"
        >
          {{ shown()[box] }}
        </li>
      }
    </ol>
  `,
  styleUrl: './passcode-boxes.component.scss',
})
export class PasscodeBoxesComponent {
  /** How many digits there are. */
  readonly filled = input.required<number>();
  /** The digits, for a customer who wants to read them. */
  readonly shown = input<string[]>([]);
  /** The box to be marked, counted from 0. */
  readonly current = input<number>();
  protected readonly boxes = [0, 1, 2, 3];
}
