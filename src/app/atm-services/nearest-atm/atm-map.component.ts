import {
  afterRenderEffect,
  Component,
  ElementRef,
  input,
  output,
  resource,
  signal,
  untracked,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import type { LatLngTuple, LeafletKeyboardEvent, Map as TileMap, Marker } from 'leaflet';
import type { Place } from '@quorvin-mobile/utility';
import { environment } from '../../../environments/environment';
import { LovRecord, placeOf } from '../services/atm.service';
import { distanceBetween } from '../services/distance';

/** Some streets around the customer. */
const ZOOM = 14;
const MAX_ZOOM = 18;
/** In pixels. */
const TARGET = 44;
/** Markers. Hundreds of them would hold a slow phone up. */
const AT_ONCE = 50;
/** More than any screen is high: the markers lie on each other from north to south. */
const IN_FRONT = 10_000;

/** Shows the branches and the customer in their places. */
@Component({
  selector: 'pay-atm-map',
  standalone: false,
  templateUrl: './atm-map.component.html',
  styleUrl: './atm-map.component.scss',
  // The library makes elements of its own.
  encapsulation: ViewEncapsulation.None,
})
export class AtmMapComponent {
  readonly position = input.required<Place>();
  readonly branches = input.required<LovRecord[]>();
  /** Where none of them is in view, the map moves to the part that holds them. */
  readonly leadsToBranches = input(false);
  readonly picked = output<LovRecord>();

  protected readonly credit = environment.MAPS_CREDIT;
  protected readonly library = resource({
    loader: () => import('leaflet/dist/leaflet-src.esm.js'),
  });
  private readonly ground = viewChild<ElementRef<HTMLElement>>('ground');
  private readonly symbol = viewChild<ElementRef<HTMLElement>>('symbol');
  private readonly map = signal<TileMap | undefined>(undefined);

  constructor() {
    afterRenderEffect((onCleanup) => {
      const ground = this.ground()?.nativeElement;
      if (!ground || !this.library.hasValue()) return;
      const leaflet = this.library.value();
      const map = leaflet.map(ground, {
        attributionControl: false,
        zoomControl: false,
        maxZoom: MAX_ZOOM,
      });
      if (environment.MAPS_URL) leaflet.tileLayer(environment.MAPS_URL).addTo(map);
      this.map.set(map);
      untracked(() => this.showPosition());
      onCleanup(() => map.remove());
    });
    afterRenderEffect((onCleanup) => {
      const map = this.map();
      if (!map) return;
      const marker = this.markerAt(this.position(), 'map-position').addTo(map);
      onCleanup(() => marker.remove());
    });
    afterRenderEffect((onCleanup) => {
      const map = this.map();
      if (map) onCleanup(this.markBranches(map));
    });
    afterRenderEffect(() => {
      const map = this.map();
      if (map && this.leadsToBranches()) this.showBranches(map);
    });
  }

  protected showPosition(): void {
    const { latitude, longitude } = this.position();
    this.map()?.setView([latitude, longitude], ZOOM);
  }

  private showBranches(map: TileMap): void {
    const places = this.branches().flatMap((branch) => placeOf(branch) ?? []);
    const points = places.map(({ latitude, longitude }): LatLngTuple => [latitude, longitude]);
    const isInView = (point: LatLngTuple): boolean => map.getBounds().contains(point);
    if (points.length && !points.some(isInView))
      map.fitBounds(points, {
        maxZoom: ZOOM,
        // The filter covers the north.
        paddingTopLeft: [TARGET, 3 * TARGET],
        paddingBottomRight: [TARGET, TARGET],
      });
  }

  /** Those nearest to the middle of the view, anew after each move. Answers what removes them. */
  private markBranches(map: TileMap): () => void {
    const places = this.branches().flatMap((branch) => {
      const place = placeOf(branch);
      return place ? { branch, place } : [];
    });
    const symbol = this.symbol()?.nativeElement.innerHTML;
    const markers = new Map<LovRecord, Marker>();
    const show = (): void => {
      const view = map.getBounds().pad(0.5);
      const { lat: latitude, lng: longitude } = map.getCenter();
      const near = places.filter(({ place }) => view.contains([place.latitude, place.longitude]));
      // One city must not take the markers of all others: of many, each spot shows one.
      const spots = new Map(near.map((one) => [spotOf(map, one.place), one]));
      const nearest = (near.length > AT_ONCE ? [...spots.values()] : near)
        .map((one) => ({ ...one, distance: distanceBetween({ latitude, longitude }, one.place) }))
        .sort((one, other) => one.distance - other.distance)
        .slice(0, AT_ONCE);
      const shown = new Set(nearest.map(({ branch }) => branch));
      markers.forEach((marker, branch) => {
        // The keyboard's way goes on from the branch that it has reached.
        if (shown.has(branch) || marker.getElement() === document.activeElement) return;
        marker.remove();
        markers.delete(branch);
      });
      for (const { branch, place } of nearest)
        if (!markers.has(branch))
          markers.set(branch, this.markerOf(branch, place, symbol).addTo(map));
    };
    map.on('moveend', show);
    show();
    return () => {
      map.off('moveend', show);
      markers.forEach((marker) => marker.remove());
    };
  }

  private markerOf(branch: LovRecord, place: Place, symbol?: string): Marker {
    return this.markerAt(place, 'map-branch', { name: branch.recDesc, symbol })
      .on('click', () => this.picked.emit(branch))
      .on('keypress', ({ originalEvent: { key } }: LeafletKeyboardEvent) => {
        if (key === 'Enter' || key === ' ') this.picked.emit(branch);
      });
  }

  /** One with a name is a button. */
  private markerAt(
    { latitude, longitude }: Place,
    className: string,
    { name, symbol = '' }: { name?: string; symbol?: string } = {},
  ): Marker {
    const { marker, divIcon } = this.library.value()!;
    return marker([latitude, longitude], {
      icon: divIcon({ className, html: symbol, iconSize: [TARGET, TARGET] }),
      title: name,
      interactive: !!name,
      keyboard: !!name,
      // The customer stays in view among many branches.
      zIndexOffset: name ? 0 : IN_FRONT,
    });
  }
}

/** What one marker covers. It stays the same while the map is moved. */
function spotOf(map: TileMap, { latitude, longitude }: Place): string {
  const { x, y } = map
    .project([latitude, longitude])
    .divideBy(TARGET / 2)
    .round();
  return `${x},${y}`;
}
