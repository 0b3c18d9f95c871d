import { TestBed } from '@angular/core/testing';
import { provideFrame } from '../../../../utility/src/lib/testing/frame';
import { QoSwitchComponent } from './qo-switch.component';

it('tells each change of the customer once, and none of the screen', () => {
  TestBed.configureTestingModule({ providers: provideFrame() });
  const fixture = TestBed.createComponent(QoSwitchComponent);
  const told: boolean[] = [];
  fixture.componentInstance.inputModelChange.subscribe((isOn) => told.push(isOn));
  fixture.componentRef.setInput('label', 'Remember me');
  fixture.detectChanges();
  const host = fixture.nativeElement as HTMLElement;
  host.querySelector('label')!.click();
  host.querySelector('input')!.click();
  expect(told).toEqual([true, false]);
  fixture.componentRef.setInput('isChecked', true);
  fixture.detectChanges();
  expect(host.querySelector('input')!.checked).toBe(true);
  expect(told).toHaveLength(2);
});
