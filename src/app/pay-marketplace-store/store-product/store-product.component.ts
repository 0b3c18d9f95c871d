import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { StoreService } from '../services/store.service';

/** One voucher: what it costs, and how it is used. */
@Component({
  selector: 'orva-confirm',
  standalone: false,
  templateUrl: './store-product.component.html',
  styleUrl: './store-product.component.scss',
})
export class StoreProductComponent {
  private readonly router = inject(Router);
  /** The route opens only with one. */
  protected readonly selectedProduct = inject(StoreService).selectedProduct()!;

  protected otpPage(): void {
    void this.router.navigateByUrl(address(PAGES.STORE, PAGES.STOREPRODUCTcONFIRM));
  }
}
