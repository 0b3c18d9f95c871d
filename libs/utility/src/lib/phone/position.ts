import { Service } from '@angular/core';
import { defer, map, Observable, timeout } from 'rxjs';

/** In decimal degrees. */
export type Place = { latitude: number; longitude: number };
/** The accuracy is in metres; 0 means that the phone only guesses. */
export type UserPosition = Place & { accuracy: number };

/** In milliseconds, from when the customer has allowed it. */
const PATIENCE = 10_000;
/** With the customer's answer, which Firefox awaits for ever. */
const PATIENCE_IN_ALL = 30_000;

/** Where the phone is. The first question asks for the permission; without it, or without a position in time, it fails. */
@Service()
export class PayLocationService {
  getUserLocation(): Observable<UserPosition> {
    return defer(async () => {
      const { Geolocation } = await import('@capacitor/geolocation');
      return Geolocation.getCurrentPosition({ timeout: PATIENCE });
    }).pipe(
      timeout(PATIENCE_IN_ALL),
      map(({ coords }) => coords),
    );
  }
}
