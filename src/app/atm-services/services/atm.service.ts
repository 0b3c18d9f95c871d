import { computed, inject, Resource, ResourceRef, Service } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import {
  CustomerSession,
  IN_BACKGROUND,
  LocaleService,
  payload,
  PayLocationService,
  PayXhrService,
  Place,
  succeeded,
} from '@quorvin-mobile/utility';
import { filter, map, Observable, tap, throwIfEmpty } from 'rxjs';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { distanceBetween, readPlace } from './distance';

/** One entry of a list of values. The attributes are those of a branch. */
export type LovRecord = {
  recTypeCode: string;
  recDesc: string;
  /** The code of its city. */
  attribute2?: string;
  /** Its longitude. */
  attribute3?: string;
  /** Its latitude. */
  attribute4?: string;
  /** The code of its ATM's type. */
  attribute6?: string;
};

/** The bank's numbers for the lists. */
const LOV_TYPES = { branches: '293', atmTypes: '295', cities: '291' } as const;
type ListName = keyof typeof LOV_TYPES;

/** What has arrived of a list. */
export const branchEntriesOf = (list: Resource<LovRecord[] | undefined>): LovRecord[] =>
  (list.hasValue() && list.value()) || [];

export const placeOf = ({ attribute3, attribute4 }: LovRecord): Place | undefined =>
  readPlace(attribute4, attribute3);

/** The bank's branches with their ATMs, and where the customer is. */
@Service()
export class ATMService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly locale = inject(LocaleService);
  private readonly translate = inject(TranslateService);
  private readonly shared = inject(PaySharedDataService);
  private readonly location = inject(PayLocationService);

  /** "city" and "atmType". */
  readonly currentFilters = this.session.state<ActiveFilters>(() => ({}));
  readonly selectedBranch = this.session.state<LovRecord | undefined>(() => undefined);

  private readonly wanted = this.session.state<ReadonlySet<ListName>>(() => new Set());
  readonly branches = this.listOfValues('branches');
  readonly atmTypes = this.listOfValues('atmTypes');
  readonly cities = this.listOfValues('cities');

  /** As the phone has told it last. It stays while the phone is asked again. */
  readonly currentLocation = this.session.state<Place | undefined>(() => undefined);
  /** The question to the phone. */
  readonly locating = rxResource({
    params: computed(() => this.wanted().has('branches') || undefined),
    stream: () =>
      this.location.getUserLocation().pipe(
        filter(({ accuracy }) => accuracy > 0),
        throwIfEmpty(),
        tap((position) => this.currentLocation.set(position)),
      ),
  });

  /** Those that pass all filters, the nearest first and those without a known place last. */
  readonly filteredBranches = computed(() => {
    const { city, atmType } = this.currentFilters();
    const passes = (branch: LovRecord): boolean =>
      (!city || branch.attribute2 === city.value) &&
      (!atmType || branch.attribute6 === atmType.value);
    return branchEntriesOf(this.branches)
      .filter(passes)
      .map((branch) => ({ branch, distance: this.getDistance(branch) ?? Number.MAX_VALUE }))
      .sort((one, other) => one.distance - other.distance)
      .map(({ branch }) => branch);
  });

  /** Asks for the lists that have not arrived yet, all at once. */
  require(...names: ListName[]): void {
    this.wanted.update((before) => new Set([...before, ...names]));
    for (const name of names) if (this[name].error()) this[name].reload();
  }

  /** In metres; nothing where one of the places is unknown. */
  getDistance(branch: LovRecord): number | undefined {
    const [position, place] = [this.currentLocation(), placeOf(branch)];
    return position && place && distanceBetween(position, place);
  }

  /** "1.11 km", or an empty text. */
  getDistanceDesc(branch: LovRecord): string {
    const metres = this.getDistance(branch);
    if (metres === undefined) return '';
    const [unit, distance] = metres > 1000 ? ['km', metres / 1000] : ['m', metres];
    const values = { distance: distance.toFixed(2) };
    return this.translate.instant(`nearest-atm.${unit}`, values) as string;
  }

  /** The name of its ATM's type, as far as that is known. */
  getATMType({ attribute6 }: LovRecord): string {
    const type = branchEntriesOf(this.atmTypes).find(
      ({ recTypeCode }) => recTypeCode === attribute6,
    );
    return type?.recDesc ?? '';
  }

  private listOfValues(name: ListName): ResourceRef<LovRecord[] | undefined> {
    return rxResource({
      params: computed(() => (this.wanted().has(name) ? this.locale.language() : undefined)),
      stream: () => this.getATMLOV(LOV_TYPES[name]),
    });
  }

  private getATMLOV(lovType: string): Observable<LovRecord[]> {
    const codes = { lovCode1: '', lovCode2: '', lovCode3: '', lovCode4: '' };
    return this.xhr
      .call<{ lovInfo?: LovRecord[] }>({
        endPoint: 'core-management/common/lov/inquiry',
        body: { lovType, ...codes, deviceInfo: this.shared.deviceInfo() },
        movesMoney: false,
        ...IN_BACKGROUND,
      })
      .pipe(
        payload(succeeded),
        map((reply) => reply?.lovInfo ?? []),
      );
  }
}
