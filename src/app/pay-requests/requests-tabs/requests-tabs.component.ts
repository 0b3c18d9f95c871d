import { Component, computed, DestroyRef, effect, inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { CallManner, succeeded } from '@quorvin-mobile/utility';
import { filter, map, Observable } from 'rxjs';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import {
  matchedRecordsOf,
  Page,
  PagedList,
} from '../../pay-shared/components/paged-list/paged-list';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { RequestsManagerService, TABS } from '../services/requests-manager.service';
import { MoneyRequest, RequestsService } from '../services/requests.service';
import { counterpartsOf } from './request-names';

const PAGE = 12;

/** What others ask the customer for, and what the customer asks others for. */
@Component({
  selector: 'orva-requests-tabs',
  standalone: false,
  templateUrl: './requests-tabs.component.html',
  styles: 'pay-filter-btn { border-block-end: 1px solid var(--line); }',
  host: { '(window:popstate)': 'onPopState()' },
})
export class RequestsTabsComponent {
  private readonly requests = inject(RequestsService);
  private readonly manager = inject(RequestsManagerService);
  private readonly router = inject(Router);

  protected readonly tabsNames = Object.values(TABS);
  protected readonly activeTab = this.manager.currentTab;
  protected readonly currentFilters = computed(() => this.manager.filterOf(this.activeTab())());
  protected readonly list = new PagedList(
    PAGE,
    (offset, manner) => this.getPage(offset, manner),
    ({ transactionId }) => transactionId,
  );
  private stepsBack = false;

  constructor() {
    effect(() => {
      this.activeTab();
      this.currentFilters();
      this.manager.answers();
      untracked(() => this.list.restart());
    });
    effect(() => this.requests.reqsNames.set(counterpartsOf(this.list.rows())));
    inject(DestroyRef).onDestroy(() => {
      if (this.stepsBack) this.manager.clearReqsState();
    });
  }

  protected changeTab(name: string): void {
    const tab = this.tabsNames.find((each) => each === name);
    if (tab) this.activeTab.set(tab);
  }

  protected filterResults(): void {
    void this.router.navigateByUrl(address(PAGES.REQUESTS, PAGES.REQUESTS_FILTER));
  }

  protected removeFilter(remaining: ActiveFilters): void {
    this.manager.filterOf(this.activeTab()).set({ ...remaining });
  }

  protected viewRequest(request: MoneyRequest): void {
    this.manager.currentReq.set({ ...request, tab: this.activeTab() });
    void this.router.navigateByUrl(address(PAGES.REQUESTS, PAGES.REQUESTS_DETAILS));
  }

  /** Tab and filters go with the screen: it is still in view while it slides out. */
  protected onPopState(): void {
    this.stepsBack = true;
  }

  private getPage(offset: number, manner?: CallManner): Observable<Page<MoneyRequest>> {
    const filters = this.currentFilters();
    const reply =
      this.activeTab() === TABS.INCOMING_REQS
        ? this.requests.getListFromMoneyRequests(filters, PAGE, offset, manner)
        : this.requests.getListToMoneyRequests(filters, PAGE, offset, manner);
    return reply.pipe(
      filter((page) => succeeded(page)),
      map((page) => ({ rows: page.response?.requests ?? [], total: matchedRecordsOf(page) })),
    );
  }
}
