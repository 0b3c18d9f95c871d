import { Component, computed, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { RouteService } from '@quorvin-mobile/utility';
import { formOf } from '../biller-choice/form-of';
import { FilterPipe } from '../Pipes/searchFilter.pipe';
import { Biller } from '../service/sdad-records';
import { SdadService } from '../service/sdad.service';

/** Whose bill it is, for the form that asks. */
@Component({
  selector: 'pay-addbiller',
  standalone: false,
  templateUrl: './pay-addbiller.component.html',
  styleUrl: './pay-addbiller.component.scss',
})
export class PayAddBiller {
  private readonly sdad = inject(SdadService);
  private readonly route = inject(RouteService);
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;
  private readonly filter = new FilterPipe();
  private readonly categories = this.sdad.billerCategoryList();

  protected readonly tabs = this.categories.map(({ desc }) => desc);
  protected readonly activeTab = signal(this.tabs[0]);
  protected readonly searchText = signal('');
  protected readonly billersList = computed(() => {
    const billers = this.sdad.billersList() ?? [];
    const chosen = this.categories.find(({ desc }) => desc === this.activeTab());
    const ofCategory =
      chosen?.code === this.categories[0]?.code
        ? billers
        : billers.filter(({ billerTypeDesc }) => chosen?.code && billerTypeDesc === chosen.desc);
    return this.filter.transform(ofCategory, this.searchText());
  });

  protected choose(biller: Biller): void {
    this.sdad.biller.set(biller);
    this.route.returnTo(formOf(this.params));
  }
}
