/*
 * Opens one of several panels by name and prints the answer it gives. A single signal holds the
 * name, and each panel compares it with its own, so two panels are never asked to show at once.
 * Every answer goes through one method that also closes the panel.
 */
import { Component, signal } from '@angular/core';
import { CenterInnerHtmlOverlayComponent, ConfirmationPopupComponent } from '@quorvin-mobile/ui';

const WARNING = `
  <h3>تحذير من الاحتيال</h3>
  <p>لا تحول أموالك إلى <b>أشخاص لا تعرفهم</b>، <a href="javascript:alert(1)">المزيد</a></p>
  <img src="x" hidden onerror="document.title = 'unsafe'">`;
/**
 * Makes 42 paragraphs: a heading, 40 copies of one sentence and a last line of its own, by which
 * the end of the text can be recognised.
 */
const TERMS = `<p>الشروط والأحكام</p>${'<p>يقر العميل بأن جميع البيانات المقدمة صحيحة ومحدثة.</p>'.repeat(40)}<p>آخر سطر</p>`;

/** Terms sheet and confirmation pop-up. */
@Component({
  imports: [CenterInnerHtmlOverlayComponent, ConfirmationPopupComponent],
  template: `
    <div class="screen-inset">
      @for (name of names; track name) {
        <button class="button" type="button" (click)="shown.set(name)">{{ name }}</button>
      }
      <output>{{ answer() }}</output>
    </div>
    <qo-center-inner-html-overlay
      [show]="shown() === 'terms'"
      [htmlString]="terms"
      (isAccept)="take($event)"
    />
    <qo-center-inner-html-overlay
      showCancel
      [show]="shown() === 'fraud warning'"
      [htmlString]="warning"
      (isAccept)="take($event)"
    />
    <qo-confirmation-popup
      confirmationMsg="سيتم حذف المستفيد من قائمتك"
      confirmationBtnContent="General_Text.close-btn"
      [show]="shown() === 'confirmation' || shown() === 'success'"
      [successIcon]="shown() === 'success'"
      (isAccept)="take($event)"
    />
  `,
})
export class PanelsPage {
  /**
   * These strings are both button labels and the values the template compares with. A name changed
   * here has to change there too.
   */
  protected readonly names = ['terms', 'fraud warning', 'confirmation', 'success'];
  /**
   * Empty means that no panel is shown. 'success' opens the same pop-up as 'confirmation', with
   * successIcon on.
   */
  protected readonly shown = signal('');
  protected readonly answer = signal('');
  protected readonly terms = TERMS;
  protected readonly warning = WARNING;

  /**
   * Accepting and refusing both close the panel; only the text differs, 'answer true' or 'answer
   * false'.
   */
  protected take(answer: boolean): void {
    this.answer.set(`answer ${answer}`);
    this.shown.set('');
  }
}
