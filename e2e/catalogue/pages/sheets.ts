/*
 * Opens a page overlay around a routed screen and bottom sheets in four variants. The overlay
 * needs both a navigation, which fills its outlet, and a flag, which shows it. The sheets need
 * only a signal that holds the chosen variant. Both report what happens to one growing line of
 * words, so the order of taps and closings can be read from the output.
 */
import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute, Router, RouterOutlet } from '@angular/router';
import {
  BottomOverlayComponent,
  IconComponent,
  OverlayClosing,
  PayPageOverlayComponent,
} from '@quorvin-mobile/ui';

/** The routed screen inside the page overlay. */
@Component({
  template: `
    <div class="screen-inset">
      <p>أدخل رمز التفعيل المرسل إلى</p>
      <input aria-label="code" cdkFocusInitial />
      <button class="button" type="button">إعادة الإرسال</button>
    </div>
  `,
})
export class ChildScreen {}

/**
 * The name is the button label and also the track key of both loops, so it has to be unique. An
 * absent option counts as false, because the template turns it into a boolean with !!.
 */
type ListSheet = { name: string; noCloseBtn?: boolean; isNotList?: boolean; newHandel?: boolean };

/** Page overlay and bottom sheet. */
@Component({
  imports: [BottomOverlayComponent, IconComponent, PayPageOverlayComponent, RouterOutlet],
  template: `
    <div class="screen-inset">
      <button class="button" type="button" (click)="openPage(false)">page overlay</button>
      <button class="button" type="button" (click)="openPage(true)">round, without header</button>
      @for (sheet of sheets; track sheet.name) {
        <button class="button" type="button" (click)="list.set(sheet)">{{ sheet.name }}</button>
      }
      <output>{{ told() }}</output>
    </div>
    <pay-page-overlay
      title="Otp.Otpnewheader"
      [show]="page()"
      [withHeader]="!round()"
      [overlayShadow]="!round()"
      [withBackground]="round()"
      [roundUpperEdges]="round()"
      (closed)="closed($event)"
    >
      <router-outlet />
    </pay-page-overlay>
    @for (sheet of sheets; track sheet.name) {
      <qo-bottom-overlay
        title="إضافة رصيد عن طريق"
        [show]="list() === sheet"
        [showTitle]="!sheet.newHandel"
        [noCloseBtn]="!!sheet.noCloseBtn"
        [isNotList]="!!sheet.isNotList"
        [newHandel]="!!sheet.newHandel"
        (closed)="list.set(undefined); tell('closed')"
      >
        <ul class="rows">
          @for (wallet of ['1', '2', '3', '4', '5']; track wallet) {
            <li>
              <button class="row" type="button" (click)="tell(wallet)">محفظة {{ wallet }}</button>
            </li>
          }
          <li>
            <button class="row" type="button" (click)="tell('card')">
              <qo-icon name="card" />
              <span class="row-text">بطاقة مدى أو بطاقة ائتمانية</span>
            </button>
          </li>
          <li>
            <button class="row" type="button" (click)="tell('bank')">
              <qo-icon name="bank" />
              <span class="row-text">التحويل البنكي</span>
            </button>
          </li>
        </ul>
      </qo-bottom-overlay>
    }
  `,
})
export class SheetsPage {
  private readonly router = inject(Router);
  /**
   * The starting point for the relative navigation in openPage, so 'otp' resolves below this page
   * wherever it is mounted.
   */
  private readonly route = inject(ActivatedRoute);

  protected readonly page = signal(false);
  protected readonly round = signal(false);
  /**
   * Holds the object from sheets, not a copy. The template compares by identity, so an equal
   * object made elsewhere would open nothing; undefined closes them all.
   */
  protected readonly list = signal<ListSheet | undefined>(undefined);
  protected readonly told = signal('');
  /**
   * Each entry yields a button and a sheet of its own. Only the last one has newHandel, which also
   * switches its title off.
   */
  protected readonly sheets: ListSheet[] = [
    { name: 'list' },
    { name: 'list without close', noCloseBtn: true },
    { name: 'message', isNotList: true },
    { name: 'single bar', newHandel: true },
  ];

  /**
   * The navigation is asynchronous and not awaited, so the overlay may be shown before its screen
   * has arrived. The query parameters are kept. One flag drives four inputs: true gives background
   * and round edges and takes away header and shadow.
   */
  protected openPage(round: boolean): void {
    void this.router.navigate(['otp'], { relativeTo: this.route, queryParamsHandling: 'preserve' });
    this.round.set(round);
    this.page.set(true);
  }

  /**
   * Hides the overlay without navigating, so the child route stays active. An event with a value
   * is told as 'closed beside', one without as 'closed'.
   */
  protected closed(closing: OverlayClosing | void): void {
    this.page.set(false);
    this.tell(closing ? 'closed beside' : 'closed');
  }

  /**
   * Adds to the line instead of replacing it: 'card' and then 'closed' give 'card closed'. The
   * trim removes the leading space of the first word. Tapping a row in a sheet only adds its word
   * and leaves the sheet open.
   */
  protected tell(word: string): void {
    this.told.update((told) => `${told} ${word}`.trim());
  }
}
