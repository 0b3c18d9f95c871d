import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { ATMService, LovRecord } from '../services/atm.service';

const LIST = 'nearest-atm.list';
const MAP = 'nearest-atm.map';
/** As many as a list shows. */
const NEAREST = 10;

/** The bank's branches around the customer, as a list or on a map. */
@Component({
  selector: 'nearest-atm',
  standalone: false,
  templateUrl: './nearest-atm.component.html',
  styleUrl: './nearest-atm.component.scss',
})
export class NearestAtmComponent {
  private readonly router = inject(Router);
  protected readonly service = inject(ATMService);

  protected readonly tabs = [LIST, MAP];
  protected readonly activeTab = signal(LIST);
  protected readonly onMap = computed(() => this.activeTab() === MAP);
  protected readonly currentFilters = this.service.currentFilters;
  protected readonly filteredBranches = computed(() =>
    this.service.filteredBranches().slice(0, NEAREST),
  );
  protected readonly isFiltered = computed(() => !!Object.keys(this.currentFilters()).length);
  /** Without a filter all of them. */
  protected readonly getMapBranches = computed(() =>
    this.isFiltered() ? this.filteredBranches() : this.service.filteredBranches(),
  );

  constructor() {
    this.service.require('branches', 'atmTypes');
    this.service.locating.reload();
  }

  protected viewBranch(branch: LovRecord): void {
    this.service.selectedBranch.set(branch);
    void this.router.navigateByUrl(address(PAGES.ATM_SERVICES, PAGES.ATM_DETAILS));
  }

  protected filterResults(): void {
    void this.router.navigateByUrl(address(PAGES.ATM_SERVICES, PAGES.ATM_FILTER));
  }

  protected removeFilter(remaining: ActiveFilters): void {
    this.currentFilters.set({ ...remaining });
  }
}
