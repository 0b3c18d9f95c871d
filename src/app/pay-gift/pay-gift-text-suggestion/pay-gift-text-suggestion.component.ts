import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { GiftSelectedBeneficiariesService } from '../services/gift-selected-beneficiaries.service';
import { SUGGESTED_TEXTS } from '../services/sugestedtext';

/** Messages to choose from. No control leads here: the address does. */
@Component({
  selector: 'orva-pay-gift-text-suggestion',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Gifts.SuggestedMessages.title" />
      <div class="screen-body">
        <div class="screen-inset">
          <qo-search
            label="Limits.search"
            [found]="searchResults().length"
            [(value)]="searchText"
            (click)="searchText.set('')"
          />
        </div>
        <ul class="rows" lang="ar" dir="rtl">
          @for (text of searchResults(); track $index) {
            <li>
              <button class="row" type="button" (click)="choseText(text)">{{ text }}</button>
            </li>
          }
        </ul>
        @if (!searchResults().length) {
          <p class="notice">{{ 'Wlt-to-Wlt.transfer.no-results' | translate }}</p>
        }
      </div>
    </div>
  `,
})
export class PayGiftTextSuggestionComponent {
  private readonly service = inject(GiftSelectedBeneficiariesService);
  private readonly router = inject(Router);

  protected readonly searchText = signal('');
  protected readonly searchResults = computed(() => {
    const searched = this.searchText().toLocaleLowerCase();
    return SUGGESTED_TEXTS.filter((text) => text.toLocaleLowerCase().includes(searched));
  });

  protected choseText(text: string): void {
    this.service.allText.set(text);
    void this.router.navigateByUrl(address(PAGES.GIFT, PAGES.GIFT_DETAILS));
  }
}
