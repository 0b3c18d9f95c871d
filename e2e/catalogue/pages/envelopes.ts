/*
 * Draws the gift envelopes in four groups, two widths times two messages, with each template once
 * per group. The host is pulled out of the narrow column to the full window: in a column of 600 px
 * and a window of 1000 px, the start margin is (600 - 1000) / 2 = -200 px.
 */
import { Component, inject } from '@angular/core';
import { GiftCardsService } from '../../../src/app/pay-gift/services/gift-cards.service';
import { EnvelopeComponent } from '../../../src/app/pay-shared/components/envelope/envelope.component';

/** Every envelope with a short message, and with one as long as a gift takes: side by side for phones of 320 and 390 px. */
@Component({
  imports: [EnvelopeComponent],
  template: `
    @for (width of [320, 390]; track width) {
      @for (message of messages; track message) {
        <h2>{{ width }} px</h2>
        <div class="envelopes">
          @for (template of templates; track template.id) {
            <figure [style.inline-size.px]="width">
              <pay-envelope [template]="template">{{ message }}</pay-envelope>
              <figcaption>{{ template.id }}</figcaption>
            </figure>
          }
        </div>
      }
    }
  `,
  styles: `
    /* Wider than the column of the other pages */
    :host {
      display: block;
      inline-size: 100vw;
      margin-inline-start: calc((100% - 100vw) / 2);
      padding-block: 24px;
      background: var(--surface-page);
    }
    h2 {
      margin: 24px 16px 8px;
    }
    .envelopes {
      display: flex;
      flex-wrap: wrap;
      align-items: end;
    }
    figure {
      padding: 16px;
      text-align: center;
    }
  `,
})
export class EnvelopesPage {
  /**
   * Taken from the service and not copied here, so a template added there appears without a change
   * to this page.
   */
  protected readonly templates = inject(GiftCardsService).giftData2022;
  /**
   * The loop tracks the texts themselves, so they must differ. The first carries a line break, the
   * second is long enough to wrap many times.
   */
  protected readonly messages = [
    'عيدكم مبارك\nHappy Eid',
    'كل عام وأنتم بخير يا أمي ويا أبي، أسأل الله أن يعيده عليكم وأنتم في أتم الصحة والعافية، وأن يجمعنا دائماً على المحبة والخير والسرور. هذه هدية بسيطة من القلب، لكم مني ومن كل الأحفاد',
  ];
}
