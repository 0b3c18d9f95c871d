/*
 * Triggers toasts and dialogs from buttons, each with fixed texts. The toasts are called straight
 * from the template, while the dialogs go through two methods, one of which writes the answer to
 * the output.
 */
import { Component, inject, signal } from '@angular/core';
import { AlertService, PayAlertService } from '@quorvin-mobile/ui';

/** Toasts and dialogs. */
@Component({
  template: `
    <div class="screen-inset">
      <button class="button" type="button" (click)="toasts.success('Copied <b>SA03</b>')">
        success
      </button>
      <button
        class="button"
        type="button"
        (click)="toasts.error('Too little', { autoClose: true })"
      >
        error
      </button>
      <button
        class="button"
        type="button"
        (click)="toasts.warn('Your session has ended. Please log in again')"
      >
        warning
      </button>
      <button class="button" type="button" (click)="ask('var(--action-danger)')">pay-popup</button>
      <button class="button" type="button" (click)="ask()">classic</button>
      <button class="button" type="button" (click)="rate()">rating</button>
      <output>{{ answer() }}</output>
    </div>
  `,
})
export class MessagesPage {
  private readonly dialogs = inject(AlertService);
  protected readonly toasts = inject(PayAlertService);
  protected readonly answer = signal('');

  /**
   * The colour is the only difference between the two question buttons; without it showAlert gets
   * undefined in that place. A null or undefined answer becomes an empty string, which clears the
   * word left by an earlier question.
   */
  protected ask(colour?: string): void {
    this.dialogs
      .showAlert('هل تريد تسجيل الخروج؟', 'تسجيل الخروج', 'نعم', 'لا', colour)
      .subscribe((answer) => this.answer.set(answer ?? ''));
  }

  /**
   * Passes a note and a final true on top of what a question passes. The result is not read, so
   * the output keeps the answer of the last question.
   */
  protected rate(): void {
    const note = 'يمكنك تغيير التقييم لاحقاً';
    this.dialogs.showAlert(
      'رأيك يهمنا',
      'هل أعجبك التطبيق؟',
      'نعم',
      'لا',
      'var(--action)',
      note,
      true,
    );
  }
}
