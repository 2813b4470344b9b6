import { places, type Point } from './places';
import { standIn } from './standIns';

export interface Position extends Point {
  /** In metres. */
  accuracy: number;
  province: string;
  city: string;
  district: string;
  address: string;
  /** In milliseconds since 1970. */
  timestamp: number;
}

type Located = import('expo-location').LocationObject;

const patience = 15_000;

async function toPosition({ coords, timestamp }: Located): Promise<Position> {
  const { latitude, longitude, accuracy } = coords;
  const { province, city, district, address } = await places.reverseGeoCode(latitude, longitude);
  return { latitude, longitude, accuracy: accuracy ?? 0, province, city, district, address, timestamp };
}

let watch: Promise<{ remove(): void }> | undefined;

/** Where the phone is. The permission is asked before. */
export const position = {
  getCurrentPosition: () =>
    standIn<Position>('position.getCurrentPosition', [], async () => {
      const { getCurrentPositionAsync } = await import('expo-location');
      let timer: ReturnType<typeof setTimeout>;
      const tooLate = new Promise<never>((_, reject) => {
        timer = setTimeout(() => reject(new Error('定位超时')), patience);
      });
      const located = await Promise.race([getCurrentPositionAsync(), tooLate]).finally(() => clearTimeout(timer));
      return toPosition(located);
    }),

  /** Tells every change of place, until `stopLocating` or the next `startLocating`. */
  startLocating(listener: (position: Position) => void) {
    position.stopLocating();
    watch = import('expo-location').then(({ watchPositionAsync }) =>
      watchPositionAsync({ distanceInterval: 10 }, async (located) => listener(await toPosition(located))),
    );
    watch.catch((error) => console.warn('Locating failed', error));
  },

  stopLocating() {
    watch?.then((subscription) => subscription.remove()).catch(() => {});
    watch = undefined;
  },
};
