/*
 * Shows headers, tab bars, user and transaction cards and the countdown ring with fixed records,
 * on dark and on light ground. The records are shared between several cards, so differences on
 * screen come from the inputs beside them, such as `imageOnly`, `reverse` or the status class. The
 * one thing that changes is the chosen tab, which the light tab bar reports and the output prints.
 */
import { Component, signal } from '@angular/core';
import {
  CountdownCircleModule,
  HUserComponent,
  PageTabItem,
  QoPageHeaderComponent,
  QoPageTabbarComponent,
  ShowAllComponent,
  TabsComponent,
  TransactionCardItem,
  TransactionDetailsComponent,
  TransactionStatus,
  UserCardRecord,
  UserDetailsComponent,
} from '@quorvin-mobile/ui';

/**
 * Ends in a slash, as file names are joined straight on: "shared-assets/img/vorel/vorel.svg".
 */
const MARKS = 'shared-assets/img/vorel/';

/** Cards, bars and the countdown ring. */
@Component({
  imports: [
    CountdownCircleModule,
    HUserComponent,
    QoPageHeaderComponent,
    QoPageTabbarComponent,
    ShowAllComponent,
    TabsComponent,
    TransactionDetailsComponent,
    UserDetailsComponent,
  ],
  template: `
    <div class="dark">
      <qo-page-header title="نسيت كلمة المرور">2/3</qo-page-header>
      <qo-tabs tabOneName="Vorel" tabTwoName="Western Union" activeTab="one" />
      <qo-tabs tabOneName="Vorel" tabTwoName="Western Union" activeTab="two" />
      <qo-show-all title="المستفيدون" allTitle="عرض الكل" redirectTo="/messages" />
      <div class="row-of-cards">
        <qo-user-details [user]="reem" />
        <qo-user-details [user]="majed" />
        <qo-user-details [user]="reem" imageOnly />
      </div>
    </div>
    <qo-tabs
      theme="tabs-white-theme"
      tabOneName="Vorel"
      tabTwoName="Western Union"
      (tabActivated)="tab.set($event)"
    />
    <output>{{ tab() }}</output>
    <div class="inset">
      <qo-h-user status="قيد الانتظار" statusClass="pending" [user]="reem">9</qo-h-user>
      <qo-h-user hasSeparator [user]="majed" />
      <qo-h-user reverse [user]="majed" />
      <qo-transaction-details [transaction]="transfer" [statusClass]="status.warning" />
      <qo-transaction-details
        theme="white"
        [transaction]="transfer"
        [statusClass]="status.success"
      />
      <countdown-circle backgroundColor="#f93f02" [duration]="0.05" />
      <countdown-circle backgroundColor="#f93f02" [duration]="5" beneficiaryActivation />
    </div>
    <qo-page-tabbar [TABS]="tabs" />
  `,
  styles: `
    .dark {
      padding: var(--space-4);
      background: var(--surface-header);
    }
    .row-of-cards {
      display: flex;
      overflow-x: auto;
    }
    .inset {
      padding: var(--space-4);
    }
  `,
})
export class CardsPage {
  /**
   * A template cannot reach an imported enum, so the class passes it on.
   */
  protected readonly status = TransactionStatus;
  /**
   * Written by the light tab bar alone; the two dark ones have a fixed active tab and no listener,
   * so clicks on them do not reach the output.
   */
  protected readonly tab = signal('');
  /**
   * Takes the case without a photo: `NO_IMAGE` stands in place of a path, and `noImgContent` holds
   * the initials.
   */
  protected readonly reem: UserCardRecord = {
    img: 'NO_IMAGE',
    noImgContent: 'رس',
    miniImg: `${MARKS}vorel.svg`,
    name: 'ريم الساير',
    subname: 'مصر، البنك الأهلي، جنيه',
    flagImg: 'assets/img/mark.svg',
  };
  /**
   * Takes the case with a picture and a longer name. The subtitle, flag and initials come from the
   * record above, which must stay above: field initialisers run in order, and a spread of
   * `undefined` would leave them out without an error at run time.
   */
  protected readonly majed: UserCardRecord = {
    ...this.reem,
    img: 'assets/img/star.svg',
    miniImg: `${MARKS}w-u.svg`,
    name: 'ماجد عبدالرحمن النخيلي',
  };
  /**
   * Both transaction cards receive this same object. The colour is a separate input, so one card
   * is marked as a success while its text still reads "Pending"; the text does not follow the
   * class.
   */
  protected readonly transfer: TransactionCardItem = {
    refId: '8812045501',
    status: { desc: 'Pending' },
    personName: 'Reem Al Sayer',
    amount: 1250.5,
    currency: 'EGP',
    destination: 'National Bank, Egypt',
    date: '12-03-2026',
    personImg: 'NO_IMAGE',
    noImgContent: 'RS',
    miniImg: `${MARKS}w-u.svg`,
  };
  /**
   * The routes are pages of the catalogue itself, so following a tab stays inside it.
   */
  protected readonly tabs: PageTabItem[] = [
    { route: '/cards', icon: '../../img/mark', label: 'البطاقات' },
    { route: '/messages', icon: '../../img/star', label: 'الرسائل' },
  ];
}
