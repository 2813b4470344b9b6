import { explainAndRequest } from '#/framework/function/permission/permission';
import { places } from '#/platform/places';
import { position, type Position } from '#/platform/position';

/** Where the phone is, and what lies there. */
export const GeolocationFunc = {
  reverseGeoCode: places.reverseGeoCode,
  reverseGeoCodeGPS: places.reverseGeoCodeGPS,
  geocode: places.geocode,

  /** Fails with the permission's answer when the user does not permit it. */
  async getCurrentPosition(_coordinateType?: number | string): Promise<Position> {
    const result = await explainAndRequest('location');
    if (result?.status !== 4) throw result;
    return position.getCurrentPosition();
  },

  startLocating(listener: (position: Position) => void, _coordinateType?: number | string) {
    position.startLocating(listener);
  },

  stopLocating() {
    position.stopLocating();
  },
};
