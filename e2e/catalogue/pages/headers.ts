/*
 * Stacks the page header in its variants, so that titles, arrows, share texts and white styles can
 * be compared on one page. Two of the headers report an event, and the output shows the latest
 * one.
 */
import { Component, signal } from '@angular/core';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';

/** The page header as the screens place it. */
@Component({
  imports: [PaySharedModule],
  template: `
    <div class="screen-inset">
      <pay-header HeaderType="LOGO" homeHeader />
      <pay-header title="تأكيد" HeaderType="ARROW" backUrl="0" (clickBack)="note('back')" />
      <pay-header title="Transfer to a western union beneficiary" HeaderType="ARROW" />
      <pay-header title="النتائج" HeaderType="ARROW" isResultsHeader shareText="250 ر.س" />
      <pay-header title="تفاصيل الطلب" HeaderType="BOTH" isResultsHeader shareText="250 ر.س" />
      <pay-header title="المتجر" HeaderType="STORE" />
      <pay-header title="SADAD" HeaderType="ARROW" showAdd="add" (add)="note('add')" />
      <pay-header title="ملخص العملية" whiteStyle isResultsHeader shareText="250 ر.س" />
      <pay-header whiteHeader whiteLang />
      <pay-header whiteHeader HeaderType="ARROW" />
      <output>{{ last() }}</output>
    </div>
  `,
})
export class HeadersPage {
  protected readonly last = signal('');
  /**
   * Called from the template with a fixed word. Each call replaces the last: 'back' followed by
   * 'add' leaves 'add'.
   */
  protected readonly note = (event: string): void => this.last.set(event);
}
