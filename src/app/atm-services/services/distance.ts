import type { Place } from '@quorvin-mobile/utility';

/** In metres. */
const EARTH_RADIUS = 6_372_800;

const radians = (degrees: number): number => (degrees * Math.PI) / 180;

/** In metres, as the crow flies. */
export function distanceBetween(one: Place, other: Place): number {
  const [latitude, otherLatitude] = [radians(one.latitude), radians(other.latitude)];
  const halfway = (from: number, to: number): number => Math.sin((to - from) / 2) ** 2;
  const a =
    halfway(latitude, otherLatitude) +
    halfway(radians(one.longitude), radians(other.longitude)) *
      Math.cos(latitude) *
      Math.cos(otherLatitude);
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(a));
}

/** Nothing unless both texts are coordinates. */
export function readPlace(latitude = '', longitude = ''): Place | undefined {
  const place = { latitude: readDegrees(latitude, 90), longitude: readDegrees(longitude, 180) };
  return Number.isNaN(place.latitude + place.longitude) ? undefined : place;
}

function readDegrees(text: string | null, limit: number): number {
  const degrees = text?.trim() ? Number(text) : NaN;
  return Math.abs(degrees) <= limit ? degrees : NaN;
}
