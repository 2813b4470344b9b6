import { cities } from './placeData';
import { standIn } from './standIns';

export interface Point {
  latitude: number;
  longitude: number;
}

export interface Place extends Point {
  name: string;
  /** With province, city and district. */
  address: string;
  province: string;
  city: string;
  district: string;
}

export interface Address extends Omit<Place, 'name'> {
  /** The places around, nearest first. */
  poiList: Place[];
}

export interface Route {
  /** In metres. */
  distance: number;
  /** In seconds. */
  duration: number;
  points: Point[];
}

export const allPlaces: Place[] = cities.flatMap(({ province, city, districts }) =>
  Object.entries(districts).flatMap(([district, places]) =>
    places.map(([name, street, latitude, longitude]) => {
      // When province and city have one name, the address has it once.
      const address = [...new Set([province, city, district, street])].join('');
      return { name, address, province, city, district, latitude, longitude };
    }),
  ),
);

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance in a straight line, in metres. */
export function distanceBetween(from: Point, to: Point) {
  const [a, b] = [radians(from.latitude), radians(to.latitude)];
  const across = Math.sin((b - a) / 2) ** 2;
  const along = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
  return 2 * 6_371_000 * Math.asin(Math.sqrt(across + Math.cos(a) * Math.cos(b) * along));
}

const nearestFirst = (point: Point, places = allPlaces) =>
  [...places].sort((one, other) => distanceBetween(point, one) - distanceBetween(point, other));

const find = (keyword: string, city = '') =>
  allPlaces.filter((place) => place.city.startsWith(city) && `${place.address}${place.name}`.includes(keyword));

const reverse = (latitude: number, longitude: number): Address => {
  const point = { latitude, longitude };
  const [nearest] = nearestFirst(point);
  const { name: _, ...address } = nearest!;
  const around = allPlaces.filter(({ city }) => city === address.city);
  return { ...address, ...point, poiList: nearestFirst(point, around) };
};

/** For each way to travel: metres in a second, and how much longer it is than the straight line. */
const ways = { walking: [1.3, 1.2], riding: [4, 1.25], transit: [6, 1.4], driving: [9, 1.35] } as const;

/**
 * A stand-in for the map services: it knows a few places in a few cities, and takes every point for
 * one of them. Latitude and longitude are those of GPS throughout.
 */
export const places = {
  reverseGeoCode: (latitude: number, longitude: number) =>
    standIn<Address>('places.reverseGeoCode', [latitude, longitude], () => reverse(latitude, longitude)),

  reverseGeoCodeGPS: (latitude: number, longitude: number) => places.reverseGeoCode(latitude, longitude),

  /** Where an address of a city lies. Fails when it is not known. */
  geocode: (city: string, address: string) =>
    standIn<Point>('places.geocode', [city, address], () => {
      const [place] = find(address, city);
      if (!place) throw new Error(`找不到地址：${city}${address}`);
      return { latitude: place.latitude, longitude: place.longitude };
    }),

  searchInCity: (city: string, keyword: string) =>
    standIn<Place[]>('places.searchInCity', [city, keyword], () => find(keyword, city)),

  /** `radius` in metres. */
  searchNearby: (point: Point, keyword: string, radius = 5000) =>
    standIn<Place[]>('places.searchNearby', [point, keyword, radius], () =>
      nearestFirst(point, find(keyword)).filter((place) => distanceBetween(point, place) <= radius),
    ),

  /** Places for a text that is still being typed. */
  suggest: (city: string, text: string) =>
    standIn<Place[]>('places.suggest', [city, text], () => (text ? find(text, city).slice(0, 10) : [])),

  planRoute: (way: keyof typeof ways, from: Point, to: Point) =>
    standIn<Route>('places.planRoute', [way, from, to], () => {
      const [speed, detour] = ways[way];
      const distance = Math.round(distanceBetween(from, to) * detour);
      const corner = { latitude: from.latitude, longitude: to.longitude };
      return { distance, duration: Math.round(distance / speed), points: [from, corner, to] };
    }),
};
