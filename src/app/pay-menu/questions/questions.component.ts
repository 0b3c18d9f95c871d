import { Component, input } from '@angular/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { FrequentQuestion } from '../services/pay-contact-us.service';

/** Questions that open to their answers, one at a time. */
@Component({
  selector: 'pay-questions',
  imports: [IconComponent],
  template: `
    @for (entry of questions(); track $index) {
      <details name="questions">
        <summary class="row">
          <span class="row-text">{{ entry.question }}</span>
          <span class="arrow"><qo-icon name="chevron" down /></span>
        </summary>
        @for (line of entry.answer; track $index) {
          <p>{{ line }}</p>
        }
      </details>
    }
  `,
  styleUrl: './questions.component.scss',
})
export class QuestionsComponent {
  readonly questions = input.required<readonly FrequentQuestion[]>();
}
