import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { LocaleService } from '@quorvin-mobile/utility';
import { provideFrame, startIn } from '../../../utility/src/lib/testing/frame';
import {
  BottomOverlayComponent,
  ConfirmationPopupComponent,
  DatePickerComponent,
  HUserComponent,
  IconButtonComponent,
  InputListComponent,
  PayInputListComponent,
  PayPageOverlayComponent,
  QoButtonComponent,
  QoInputComponent,
  QoPageHeaderComponent,
  QoPageTabbarComponent,
  QoSwitchComponent,
  SearchComponent,
  ShowAllComponent,
  TabsComponent,
} from '..';

const KEY = 'Home.footer.cards';
const CONTROLS: [Type<unknown>, Record<string, unknown>][] = [
  [BottomOverlayComponent, { title: KEY }],
  [ConfirmationPopupComponent, { confirmationMsg: KEY }],
  [DatePickerComponent, { name: 'date', label: KEY, required: true }],
  [HUserComponent, { user: { img: 'NO_IMAGE', name: '' }, status: KEY }],
  [IconButtonComponent, { qoIcon: 'card', 'aria-label': KEY }],
  [InputListComponent, { placeholder: KEY, required: true }],
  [PayInputListComponent, { placeholder: KEY, required: true }],
  [PayPageOverlayComponent, { title: KEY }],
  [QoButtonComponent, { label: KEY }],
  [QoInputComponent, { label: KEY, required: true }],
  [QoPageHeaderComponent, { title: KEY }],
  [QoPageTabbarComponent, { TABS: [{ route: '/cards', icon: 'card', label: KEY }] }],
  [QoSwitchComponent, { label: KEY, 'aria-label': KEY }],
  [SearchComponent, { label: KEY }],
  [ShowAllComponent, { title: KEY, allTitle: KEY }],
  [TabsComponent, { tabOneName: KEY, tabTwoName: KEY }],
];

const cases = CONTROLS.map(([control, inputs]) => ({ name: control.name, control, inputs }));

it.each(cases)(
  '$name shows the text of a key, in the language of the moment',
  ({ control, inputs }) => {
    startIn('en');
    TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter([])] });
    const locale = TestBed.inject(LocaleService);
    const fixture = TestBed.createComponent(control);
    for (const name in inputs) fixture.componentRef.setInput(name, inputs[name]);
    const drawn = (): string => {
      TestBed.tick();
      return (fixture.nativeElement as HTMLElement).outerHTML;
    };
    expect(drawn()).toContain('Cards');
    locale.changeLanguage('ar');
    expect(drawn()).toContain('البطاقات');
    expect(drawn()).not.toContain('Cards');
    expect(drawn()).not.toContain(KEY);
  },
);
