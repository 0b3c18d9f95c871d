import {
  Component,
  effect,
  ElementRef,
  inject,
  input,
  SecurityContext,
  ViewEncapsulation,
} from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';

/** A text with the bank's own markup. Nothing in it can run, and its links leave the wallet standing. */
@Component({
  selector: 'qo-rich-text',
  template: '',
  styleUrl: './rich-text.component.scss',
  // The styles must reach what the bank has written.
  encapsulation: ViewEncapsulation.None,
  host: { dir: 'auto' },
})
export class RichTextComponent {
  /** The text as the bank sends it. */
  readonly html = input<string | null>();

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const sanitiser = inject(DomSanitizer);
    effect(() => {
      nativeElement.innerHTML = sanitiser.sanitize(SecurityContext.HTML, this.html() ?? '') ?? '';
      nativeElement.querySelectorAll('[href]').forEach(openOutside);
    });
  }
}

/** What is no page of the web is no link. */
function openOutside(link: Element): void {
  if (/^https?:\/\//i.test(link.getAttribute('href')!.trim())) {
    link.setAttribute('target', '_blank');
    link.setAttribute('rel', 'noopener');
  } else link.removeAttribute('href');
}
