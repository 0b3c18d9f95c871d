import { CdkTrapFocus } from '@angular/cdk/a11y';
import {
  afterRenderEffect,
  DestroyRef,
  Directive,
  ElementRef,
  inject,
  input,
  output,
} from '@angular/core';
import { Layers } from './layers';

/**
 * A layer over the screen: keeps the focus inside while it is open and gives it back afterwards.
 * `cdkFocusInitial` marks the element that the focus goes to first; else it is the layer itself.
 */
@Directive({
  selector: '[qoModal]',
  hostDirectives: [{ directive: CdkTrapFocus, inputs: ['cdkTrapFocus: qoModal'] }],
  host: {
    role: 'dialog',
    tabindex: '-1',
    'aria-modal': 'true',
    '(keydown.escape)': 'escape($event)',
    '(body:keydown.escape)': 'escapeWithoutFocus($event)',
    '(keydown.enter)': 'holdBack($event)',
  },
})
export class ModalDirective {
  private readonly layers = inject(Layers);
  private readonly layer = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private returnTo: Element | null = null;
  private isOpen = false;

  /** True while the layer is open. */
  readonly qoModal = input.required<boolean>();
  readonly escaped = output();

  constructor() {
    afterRenderEffect(() => (this.qoModal() ? this.open() : this.close()));
    inject(DestroyRef).onDestroy(() => this.close());
  }

  /** A layer within this one has already answered when the event is marked as handled. */
  protected escape(event: Event): void {
    if (event.defaultPrevented) return;
    event.preventDefault();
    this.escaped.emit();
  }

  /** What had the focus may be gone by now. */
  protected escapeWithoutFocus(event: Event): void {
    if (event.target === document.body && this.layers.isOnTop(this.layer)) this.escape(event);
  }

  /** The key that has opened the layer, and is still held, answers nothing in it. */
  protected holdBack(event: Event): void {
    const isButton = (event.target as Element).matches('a, button');
    if (isButton && (event as KeyboardEvent).repeat) event.preventDefault();
  }

  /** The focus goes down with a part of the layer that is taken away. */
  regainFocus(): void {
    if (document.activeElement === document.body) this.focusFirst();
  }

  private open(): void {
    if (this.isOpen) return;
    this.isOpen = true;
    const isInside = this.hasFocus();
    // Before the element is out of reach, and loses the focus by that
    if (!isInside) this.returnTo = document.activeElement;
    this.layers.add(this.layer);
    if (!isInside) this.focusFirst();
  }

  private close(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.layers.remove(this.layer);
    const isFree = document.activeElement === document.body || this.hasFocus();
    if (isFree && this.returnTo instanceof HTMLElement)
      this.returnTo.focus({ preventScroll: true });
    this.returnTo = null;
  }

  private focusFirst(): void {
    const first = this.layer.querySelector<HTMLElement>('[cdkFocusInitial]') ?? this.layer;
    first.focus({ preventScroll: true });
  }

  private hasFocus(): boolean {
    return this.layer.contains(document.activeElement);
  }
}
