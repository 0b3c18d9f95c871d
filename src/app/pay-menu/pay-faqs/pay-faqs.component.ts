import { Component, computed, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayContactUsServices } from '../services/pay-contact-us.service';

/** All questions and answers, with a search. */
@Component({
  selector: 'pay-faqs',
  standalone: false,
  templateUrl: './pay-faqs.component.html',
})
export class PayFAQsComponent {
  private readonly service = inject(PayContactUsServices);

  protected readonly backurl = `${PAGES.MENU}/${PAGES.CONTACT_US}`;
  protected readonly searchText = signal('');
  /** The help screen has loaded them just before; only a reload in a browser finds none. */
  protected readonly questions = rxResource({
    stream: () =>
      this.service.questions().length ? of(this.service.questions()) : this.service.getFAQs(),
  });
  protected readonly searchResults = computed(() => {
    const wanted = this.searchText().toLowerCase();
    const questions = this.questions.hasValue() ? this.questions.value() : [];
    return questions.filter(({ question }) => question.toLowerCase().includes(wanted));
  });
}
