/*
 * Checks that the selected tab follows both the customer's taps and the `activeTab` input,
 * whichever changed last.
 */
import { TestBed } from '@angular/core/testing';
import { provideFrame } from '../../../../../libs/utility/src/lib/testing/frame';
import { TabsComponent } from './tabs.component';

it('moves with a tap and with the screen, and reports every tap', () => {
  TestBed.configureTestingModule({ providers: provideFrame() });
  const tabs = TestBed.createComponent(TabsComponent);
  const told: string[] = [];
  tabs.componentInstance.tabActivated.subscribe((name) => told.push(name));
  const selected = (): string | undefined => {
    TestBed.tick();
    return tabs.nativeElement.querySelector('[aria-pressed=true]')?.textContent.trim();
  };
  expect(selected()).toBe('Main');
  const second = tabs.nativeElement.querySelectorAll('button')[1];
  second.click();
  // The tab is active already, so the selection stays, yet the tap is reported again.
  second.click();
  expect(selected()).toBe('Secondary');
  expect(told).toEqual(['Secondary', 'Secondary']);
  // A new input value overrides the tapped tab; an empty name matches none, so nothing is
  // selected.
  tabs.componentRef.setInput('activeTab', '');
  expect(selected()).toBeUndefined();
});
