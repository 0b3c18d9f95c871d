import { Component, computed, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { translate } from '@ngx-translate/core';
import { payload, succeeded } from '@quorvin-mobile/utility';
import { map, Observable } from 'rxjs';
import { Chip } from '../../pay-shared/components/chips/chips.component';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { StoreMerchant, StoreService } from '../services/store.service';

/** The value of the chip for all categories. */
const ALL = '';

/** The shop's banners and its merchants, by category or by name. */
@Component({
  selector: 'orva-pay-store',
  standalone: false,
  templateUrl: './pay-store.component.html',
  styleUrls: ['../tiles.scss', './pay-store.component.scss'],
})
export class PayStoreComponent {
  private readonly store = inject(StoreService);
  private readonly router = inject(Router);
  private readonly all = translate('Wlt-to-Wlt.Requests.filter-page.all-states');

  protected readonly searchText = signal('');
  protected readonly category = signal(ALL);
  protected readonly categories = rxResource({
    stream: () =>
      this.store.getCategories().pipe(
        payload(succeeded),
        map((answer) => answer?.categories ?? []),
      ),
  });
  protected readonly banners = rxResource({
    stream: () =>
      this.store.getBanners().pipe(
        payload(),
        map((answer) => answer?.images ?? []),
      ),
  });
  private readonly merchantListOfAllCats = rxResource({ stream: () => this.merchantsOf(ALL) });
  private readonly merchantsOfCategory = rxResource({
    params: () => this.category() || undefined,
    stream: ({ params }) => this.merchantsOf(params),
  });

  protected readonly chips = computed((): Chip[] => {
    const categories = this.categories.hasValue() ? this.categories.value() : [];
    const chips = categories.map(({ code, desc }) => ({ value: code, label: desc }));
    return chips.length ? [{ value: ALL, label: this.all() }, ...chips] : [];
  });
  protected readonly merchants = computed(() =>
    this.category() ? this.merchantsOfCategory : this.merchantListOfAllCats,
  );
  protected readonly marchantList = computed(() => {
    const merchants = this.merchants();
    const text = this.searchText().toLowerCase();
    return merchants.hasValue()
      ? merchants.value().filter(({ desc }) => desc.toLowerCase().includes(text))
      : [];
  });

  /** The merchants of all categories are searched. */
  protected search(text: string): void {
    this.searchText.set(text);
    this.category.set(ALL);
  }

  protected selectedCategorey(code = ALL): void {
    this.category.set(code);
    if (code === ALL) this.merchantListOfAllCats.reload();
  }

  protected showProductList(merchant: StoreMerchant): void {
    this.store.merchantData.set(merchant);
    void this.router.navigateByUrl(address(PAGES.STORE, PAGES.ITEMLIST));
  }

  private merchantsOf(category: string): Observable<StoreMerchant[]> {
    return this.store.getMerchants(category).pipe(
      payload(succeeded),
      map((answer) => answer?.merchants ?? []),
    );
  }
}
