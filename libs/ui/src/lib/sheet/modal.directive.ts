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
  },
})
export class ModalDirective {
  private readonly layer = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private returnTo: Element | null = null;

  /** True while the layer is open. */
  readonly qoModal = input.required<boolean>();
  readonly escaped = output();

  constructor() {
    afterRenderEffect(() => (this.qoModal() ? this.takeFocus() : this.returnFocus()));
    inject(DestroyRef).onDestroy(() => this.returnFocus());
  }

  /** A layer within this one has already answered when the event is marked as handled. */
  protected escape(event: Event): void {
    if (event.defaultPrevented) return;
    event.preventDefault();
    this.escaped.emit();
  }

  /** The focus goes down with a part of the layer that is taken away. */
  regainFocus(): void {
    if (document.activeElement === document.body) this.focusFirst();
  }

  private takeFocus(): void {
    if (this.hasFocus()) return;
    this.returnTo = document.activeElement;
    this.focusFirst();
  }

  private focusFirst(): void {
    const first = this.layer.querySelector<HTMLElement>('[cdkFocusInitial]') ?? this.layer;
    first.focus({ preventScroll: true });
  }

  private returnFocus(): void {
    const free = document.activeElement === document.body || this.hasFocus();
    if (free && this.returnTo instanceof HTMLElement) this.returnTo.focus({ preventScroll: true });
    this.returnTo = null;
  }

  private hasFocus(): boolean {
    return this.layer.contains(document.activeElement);
  }
}
