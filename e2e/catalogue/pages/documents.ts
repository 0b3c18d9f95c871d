/*
 * Renders foreign content in the cases that tend to differ: markup with lists and links, terms
 * with default and with given documents, and pictures that load, fail or have no source. The long
 * Arabic name shows how a text of that length fits a small square.
 */
import { Component } from '@angular/core';
import { PictureComponent, RichTextComponent } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';

/** What comes from elsewhere: the bank's own markup, terms, and pictures that may fail. */
@Component({
  imports: [PaySharedModule, PictureComponent, RichTextComponent],
  template: `
    <div class="screen-inset">
      <qo-rich-text [html]="howToUse" />
      <pay-terms />
      <pay-terms words="Store.Confirm.By_continuing" arabic="/ar.pdf" english="/en.pdf" />
      <div class="shops">
        <qo-picture src="/assets/img/star.svg" alt="Oasis Books" />
        <qo-picture src="/missing.png" alt="مكتبة الواحة للكتب والقرطاسية" />
        <qo-picture alt="Oasis Books" />
      </div>
      <qo-picture src="/missing.png" alt="مكتبة الواحة" />
    </div>
  `,
  styles: `
    .shops {
      --picture-ratio: 1;

      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: var(--space-3);
    }
  `,
})
export class DocumentsPage {
  /**
   * Mixes kinds of content on purpose: an absolute link, a link into the app's own routes, and a
   * script. The script would change the document's title if it ran, so a test can tell.
   */
  protected readonly howToUse = `
    <p>لاستخدام القسيمة:</p>
    <ol><li>افتح <a href="https://shop.example/vouchers">صفحة المتجر</a></li><li>أدخل <b>رمز القسيمة</b></li></ol>
    <ul><li>Valid for a year</li><li>A <a href="/home/home">link into the wallet</a> is none</li></ul>
    <script>document.title = 'taken over'</script>`;
}
