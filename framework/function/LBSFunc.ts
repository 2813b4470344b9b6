import { GeolocationFunc } from '#/framework/function/GeolocationFunc';
import { places } from '#/platform/places';

/** Where the phone is, places around it, and the way there. */
export const LBSFunc = { ...places, ...GeolocationFunc };
