import { Component, computed, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { payload } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { StoreProduct, StoreService } from '../services/store.service';

type Order = 'maxToLow' | 'lowToMax';

/** What one merchant sells, by name and price. */
@Component({
  selector: 'orva-product-list',
  standalone: false,
  templateUrl: './store-product-list.component.html',
  styleUrls: ['../tiles.scss', './store-product-list.component.scss'],
})
export class StoreProductListComponent {
  private readonly store = inject(StoreService);
  private readonly router = inject(Router);
  /** The route opens only with one. */
  protected readonly merchantData = this.store.merchantData()!;

  protected readonly orders: { value: Order; label: string }[] = [
    { value: 'maxToLow', label: 'Store.Brand_Items.Max_To_Low' },
    { value: 'lowToMax', label: 'Store.Brand_Items.Low_To_Max' },
  ];
  protected readonly searchText = signal('');
  protected readonly filter = signal<Order | ''>('');
  protected readonly showBottomOverlay = signal(false);
  protected readonly products = rxResource({
    stream: () =>
      this.store.getProducts(this.merchantData.code).pipe(
        payload(),
        map((answer) => answer?.products ?? []),
      ),
  });
  protected readonly list = computed(() => {
    const text = this.searchText().toLowerCase();
    const products = this.products.hasValue() ? this.products.value() : [];
    const found = products.filter(({ desc }) => desc.toLowerCase().includes(text));
    if (!this.filter()) return found;
    const sign = this.filter() === 'lowToMax' ? 1 : -1;
    return found.sort((one, other) => sign * (one.priceAfterVat - other.priceAfterVat));
  });

  protected toConfirm(product: StoreProduct): void {
    this.store.selectedProduct.set({ ...product, merchantCode: this.merchantData.code });
    void this.router.navigateByUrl(address(PAGES.STORE, PAGES.PRODUCTDETAILS));
  }
}
