import { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
import { openAddress } from '#/platform/linking';
import { places, type Point } from '#/platform/places';

/** Where the phone is, places around it, and the way there. */
export const LBSFunc = {
  ...places,
  ...GeolocationFunc,

  /** Shows a place in the phone's own map app. Fails when there is none. */
  openMap: ({ latitude, longitude, name = '' }: Point & { name?: string }) =>
    openAddress(`geo:${latitude},${longitude}?q=${latitude},${longitude}(${encodeURIComponent(name)})`),
};
