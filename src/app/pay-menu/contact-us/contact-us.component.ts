import { Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayContactUsServices } from '../services/pay-contact-us.service';

/** The call centre, and the questions that customers ask most. */
@Component({
  selector: 'pay-contact-us',
  standalone: false,
  templateUrl: './contact-us.component.html',
  styleUrl: './contact-us.component.scss',
})
export class ContactUsComponent {
  private readonly service = inject(PayContactUsServices);

  protected readonly menu = PAGES.MENU;
  protected readonly allQuestions = address(PAGES.MENU, PAGES.FAQS);
  protected readonly questions = rxResource({ stream: () => this.service.getFAQs() });
}
