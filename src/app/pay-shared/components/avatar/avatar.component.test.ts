import { TestBed } from '@angular/core/testing';
import { AvatarComponent } from './avatar.component';

it.each([
  { name: ' reem', shown: 'r' },
  { name: 'ليان سعد', shown: 'ل' },
  { name: '👩\u200d👧 Mum', shown: '👩\u200d👧' },
  { name: '🇸🇦 Saad', shown: '🇸🇦' },
  { name: ' ', shown: '' },
])('shows "$shown" for "$name"', ({ name, shown }) => {
  const avatar = TestBed.createComponent(AvatarComponent);
  avatar.componentRef.setInput('name', name);
  avatar.detectChanges();
  const sign = (avatar.nativeElement as HTMLElement).querySelector('.avatar')!;
  expect(sign.textContent.trim()).toBe(shown);
  expect(!!sign.querySelector('qo-icon')).toBe(!shown);
});
