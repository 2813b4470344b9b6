import type { Point } from './places';

/** Where the phone says that it is. */
export interface Fix extends Point {
  /** In metres. */
  accuracy: number;
  /** In milliseconds since 1970. */
  timestamp: number;
}

type Located = import('expo-location/next').Position;

const toFix = ({ coordinates, horizontalAccuracy, timestamp }: Located): Fix => ({
  ...coordinates,
  accuracy: horizontalAccuracy ?? 0,
  timestamp,
});

/** Where the phone is. When nothing new comes within `patience` seconds, it is the last known place, if there is one. */
export async function locate(patience: number): Promise<Fix | undefined> {
  const { Location } = await import('expo-location/next');
  const found = await Location.getPosition({ timeout: patience });
  return found ? toFix(found) : undefined;
}

/** Tells every change of place until the returned function is called. */
export async function followPlace(listener: (fix: Fix) => void): Promise<() => void> {
  const { Location } = await import('expo-location/next');
  const watch = Location.watchPosition({ onPosition: (found) => listener(toFix(found)), onError: console.warn });
  return () => watch.dispose();
}
