import { inject, Service, signal } from '@angular/core';
import { IN_BACKGROUND, payload, PayXhrService } from '@quorvin-mobile/utility';
import { map, Observable, tap } from 'rxjs';

export type Question = { question: string; answer?: string[] };

/** The bank's questions and answers, in the customer's language. */
@Service()
export class PayContactUsServices {
  private readonly xhr = inject(PayXhrService);

  /** What the help screen has loaded last. */
  readonly questions = signal<Question[]>([]);

  getFAQs(): Observable<Question[]> {
    const endPoint = 'core-management/v1/faq';
    return this.xhr.call<{ faqs?: Question[] }>({ method: 'GET', endPoint, ...IN_BACKGROUND }).pipe(
      payload(),
      map((response) => response?.faqs ?? []),
      tap((questions) => this.questions.set(questions)),
    );
  }
}
