import { inject, Service, signal } from '@angular/core';
import { IN_BACKGROUND, payload, PayXhrService } from '@quorvin-mobile/utility';
import { map, Observable, tap } from 'rxjs';

export type FrequentQuestion = { question: string; answer?: string[] };

/** The bank's questions and answers, in the customer's language. */
@Service()
export class PayContactUsServices {
  private readonly xhr = inject(PayXhrService);

  /** What the help screen has loaded last. */
  readonly questions = signal<FrequentQuestion[]>([]);

  getFAQs(): Observable<FrequentQuestion[]> {
    const endPoint = 'core-management/v1/faq';
    return this.xhr
      .call<{ faqs?: FrequentQuestion[] }>({ method: 'GET', endPoint, ...IN_BACKGROUND })
      .pipe(
        payload(),
        map((response) => response?.faqs ?? []),
        tap((questions) => this.questions.set(questions)),
      );
  }
}
