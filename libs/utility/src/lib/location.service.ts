import { inject, Service } from '@angular/core';
import { defer, Observable } from 'rxjs';
import { PayLocationService, Place, UserPosition } from './phone/position';
import { XhrService } from './xhr';

type Named = { types: string[] };
type AddressPart = Named & { short_name: string };

export type GeoCodeReply = {
  status: string;
  results: (Named & { address_components?: AddressPart[] })[];
};

const isCityOrRegion = ({ types }: Named): boolean =>
  types.includes('locality') || types.includes('administrative_area_level_1');

/** Where the customer of the remittance application is, and what that place is called. */
@Service()
export class LocationService {
  private readonly position = inject(PayLocationService);
  private readonly xhr = inject(XhrService);

  getUserLocation(): Observable<UserPosition> {
    return this.position.getUserLocation();
  }

  /** Fails without a message when the place has no name, or the application no maps service. */
  getGeoCodeByPosition({ latitude, longitude }: Place): Observable<GeoCodeReply> {
    return defer(() => {
      const address = new URL(this.xhr.CONFIG.GEOCODING_URL ?? '');
      address.searchParams.set('latlng', `${latitude},${longitude}`);
      address.searchParams.set('location_type', 'APPROXIMATE');
      return this.xhr.call<GeoCodeReply>({
        method: 'GET',
        baseURL: address.href,
        showErrorsMsg: false,
      });
    });
  }

  getCityName({ status, results }: GeoCodeReply): string | undefined {
    if (status !== 'OK') {
      console.error('~Google Geolocation~ failed with status:', status);
      return undefined;
    }
    const parts = results.flatMap(({ address_components = [] }) => address_components);
    const place = results.find(isCityOrRegion)?.address_components?.[0];
    return (place ?? parts.find(isCityOrRegion))?.short_name;
  }
}
