import { followPlace, locate, type Fix } from './locate';
import { places } from './places';
import { standIn } from './standIns';

export interface Position extends Fix {
  province: string;
  city: string;
  district: string;
  address: string;
}

/** How long to wait for a position, in seconds. */
const patience = 15;

async function toPosition(fix: Fix): Promise<Position> {
  const { province, city, district, address } = await places.reverseGeoCode(fix.latitude, fix.longitude);
  return { ...fix, province, city, district, address };
}

let watch: Promise<() => void> | undefined;

/** Where the phone is. The permission is asked before. */
export const position = {
  getCurrentPosition: () =>
    standIn<Position>('position.getCurrentPosition', [], async () => {
      const fix = await locate(patience);
      if (!fix) throw new Error('定位超时');
      return toPosition(fix);
    }),

  /** Tells every change of place, until `stopLocating` or the next `startLocating`. */
  startLocating(listener: (position: Position) => void) {
    position.stopLocating();
    watch = followPlace(async (fix) => listener(await toPosition(fix)));
    watch.catch((error) => console.warn('Locating failed', error));
  },

  stopLocating() {
    watch?.then((stop) => stop()).catch(() => {});
    watch = undefined;
  },
};
