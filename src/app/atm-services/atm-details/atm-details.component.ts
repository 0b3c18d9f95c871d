import { Component, computed, inject } from '@angular/core';
import { endpoint } from '@quorvin-mobile/utility';
import { environment } from '../../../environments/environment';
import { ATMService, placeOf } from '../services/atm.service';

/** One branch, and the way to it. */
@Component({
  selector: 'atm-details',
  standalone: false,
  templateUrl: './atm-details.component.html',
  styles: 'h2 { font: var(--type-title); }',
})
export class AtmDetailComponent {
  private readonly service = inject(ATMService);
  protected readonly branch = this.service.selectedBranch()!;

  protected readonly blocks = computed(() => [
    {
      rows: [
        { label: 'nearest-atm.atm-type', value: this.service.getATMType(this.branch) },
        { label: 'nearest-atm.distance', value: this.service.getDistanceDesc(this.branch) },
      ],
    },
  ]);
  /** A page outside the wallet. */
  protected readonly directions = this.addressOfMap();

  private addressOfMap(): string {
    const { attribute3, attribute4 } = this.branch;
    const isKnown = environment.MAPS_HOST && placeOf(this.branch);
    return isKnown ? environment.MAPS_HOST + endpoint`maps?q=${attribute4},${attribute3}` : '';
  }
}
