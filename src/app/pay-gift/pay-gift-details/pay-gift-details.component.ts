import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { GiftSelectedBeneficiariesService } from '../services/gift-selected-beneficiaries.service';

/** Line breaks do not count. */
const MESSAGE_LENGTH = 180;

/** The customer's own words, written on the letter. */
@Component({
  selector: 'orva-pay-gift-details',
  standalone: false,
  templateUrl: './pay-gift-details.component.html',
  styleUrl: './pay-gift-details.component.scss',
})
export class PayGiftDetailsComponent {
  private readonly service = inject(GiftSelectedBeneficiariesService);
  private readonly router = inject(Router);
  private readonly letter = viewChild.required<ElementRef<HTMLElement>>('letter');

  /** The route opens only with one. */
  protected readonly template = this.service.tampleatData()!;
  protected readonly textSug = signal(this.service.allText());
  protected readonly remainingTextCount = computed(
    () => MESSAGE_LENGTH - this.textSug().replaceAll('\n', '').length,
  );
  protected readonly isReady = computed(
    () => this.remainingTextCount() >= 0 && this.remainingTextCount() < MESSAGE_LENGTH,
  );

  constructor() {
    afterNextRender(() => this.letter().nativeElement.focus());
  }

  protected transferToAmount(): void {
    this.service.allText.set(this.textSug());
    void this.router.navigateByUrl(address(PAGES.GIFT, PAGES.GIFT_SELECT_AMOUNT));
  }
}
