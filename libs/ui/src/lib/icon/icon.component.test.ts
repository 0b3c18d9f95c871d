/*
 * Gives one icon component three names in turn and compares the markup inside its svg after each.
 */
import { TestBed } from '@angular/core/testing';
import { IconComponent } from './icon.component';

it('draws the icon of its name, also of another one, and nothing for one that there is not', () => {
  const icon = TestBed.createComponent(IconComponent);
  const [home, menu, unknown] = ['home', 'menu', 'unknown'].map((name) => {
    icon.componentRef.setInput('name', name);
    // The same element serves all three names, so each must be drawn before its markup is read.
    TestBed.tick();
    return (icon.nativeElement as HTMLElement).querySelector('[viewBox="0 0 24 24"]')!.innerHTML;
  });
  expect(home).toContain('<path');
  expect(menu).toContain('<path');
  expect(home).not.toBe(menu);
  expect(unknown).toBe('');
});
