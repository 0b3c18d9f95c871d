import { TestBed } from '@angular/core/testing';
import { IconComponent } from './icon.component';

it('draws the icon of its name, also of another one', () => {
  const icon = TestBed.createComponent(IconComponent);
  const drawn = ['home', 'menu', 'unknown'].map((name) => {
    icon.componentRef.setInput('name', name);
    TestBed.tick();
    return (icon.nativeElement as HTMLElement).querySelector('.icon')!.innerHTML;
  });
  expect(drawn).toEqual([
    expect.stringContaining('viewBox="0 0 24 24"'),
    expect.stringContaining('<path'),
    '',
  ]);
  expect(drawn[0]).not.toBe(drawn[1]);
});
