import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  Resource,
  signal,
  viewChild,
} from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { oneAtATime, payload, whenAnswered } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { rowParts } from '../../pay-shared/components/paged-list/row-parts';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { BillSelectionService } from '../service/bill-selection.service';
import { Bill } from '../service/sdad-records';
import { SdadService } from '../service/sdad.service';

const ACTIVE = 'Sdad.active_bills';
const INACTIVE = 'Sdad.inactive_bills';

/** The bills that the wallet keeps: several can be paid at once. */
@Component({
  selector: 'pay-sdad',
  standalone: false,
  templateUrl: './pay-sdad.component.html',
})
export class PaySdadComponent {
  private readonly sdad = inject(SdadService);
  private readonly selection = inject(BillSelectionService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);
  private readonly injector = inject(Injector);
  private readonly once = oneAtATime();

  protected readonly pages = PAGES;
  protected readonly tabs = [ACTIVE, INACTIVE];
  protected readonly activeTab = signal(ACTIVE);
  protected readonly isActive = computed(() => this.activeTab() === ACTIVE);
  protected readonly activeBills = this.load(true);
  protected readonly inActiveBills = this.load(false);
  protected readonly list = computed(() =>
    this.isActive() ? this.activeBills : this.inActiveBills,
  );
  protected readonly counts = computed(() => ({ [INACTIVE]: loaded(this.inActiveBills).length }));
  protected readonly hasBills = computed(() => loaded(this.list()).length > 0);
  protected readonly selected = computed(() => this.selection.of(loaded(this.activeBills)));

  protected readonly filters = signal<ActiveFilters>({});
  protected readonly billsList = computed(() => this.filter(loaded(this.list())));

  protected readonly parts = rowParts(this.billsList);

  protected readonly showPaymentFilters = signal(false);
  protected readonly showAddNewBill = signal(false);
  protected readonly showBillActions = signal(false);
  protected readonly currentSelectedBill = signal<Bill | undefined>(undefined);

  private readonly scroller = viewChild.required<ElementRef<HTMLElement>>('scroller');

  constructor() {
    inject(BalanceService).refresh();
    this.sdad.order.set({});
    this.selection.clear();
  }

  protected check(bill: Bill, card: HTMLElement): void {
    if (!this.selection.toggle(bill)) {
      this.messages.tell('error', 'Sdad.threeBillsOnly');
      return;
    }
    if (!this.selected().length) this.scroller().nativeElement.scrollTo?.(0, 0);
    // The card gets its field, and the list its shorter height, with the next drawing.
    else if (this.selection.isTicked(bill))
      afterNextRender(() => card.scrollIntoView?.({ block: 'nearest', behavior: 'smooth' }), {
        injector: this.injector,
      });
  }

  protected addNewBill(): void {
    this.selection.selectedBills.set([]);
    this.showAddNewBill.set(true);
  }

  /** The sheet needs the categories, and the bills their billers. */
  protected getBillsCategories(): void {
    this.once(() => this.sdad.loadBillers())
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(whenAnswered(() => this.showPaymentFilters.set(true)));
  }

  protected openActions(bill: Bill): void {
    this.currentSelectedBill.set(bill);
    this.showBillActions.set(true);
  }

  protected manage(page: string): void {
    const bill = this.currentSelectedBill();
    if (!bill) return;
    const inactivebill = !this.isActive();
    this.sdad.billForEdit.set({ ...bill, inactivebill });
    void this.router.navigate([
      address(PAGES.SDAD, page),
      page === PAGES.ACTIVEBILL ? { inActive: true } : {},
    ]);
  }

  protected open(page: string): void {
    void this.router.navigateByUrl(address(PAGES.SDAD, page));
  }

  private load(active: boolean) {
    return rxResource({
      stream: () =>
        this.sdad.getAllBills(active).pipe(
          payload(),
          map((reply) => reply?.paymentInfoList ?? []),
        ),
    });
  }

  private filter(bills: Bill[]): Bill[] {
    const { status, category } = this.filters();
    const [all] = this.sdad.billerCategoryList();
    const isOfAll = !category || category.value === all?.desc;
    const billers = this.sdad
      .billersList()
      ?.filter(({ billerTypeDesc }) => billerTypeDesc === category?.value)
      .map(({ billerId }) => billerId);
    return bills.filter(
      ({ billerId, billStatusCode }) =>
        (!status || billStatusCode === status.value) && (isOfAll || billers?.includes(billerId)),
    );
  }
}

const loaded = (list: Resource<Bill[] | undefined>): Bill[] =>
  list.hasValue() ? list.value() : [];
