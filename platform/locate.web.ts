/*
 * Answers with the browser's geolocation in the same shape as on the phone, once or continuously.
 */
import type * as phone from './locate';

const toFix = ({ coords: { latitude, longitude, accuracy }, timestamp }: GeolocationPosition): phone.Fix => ({
  latitude,
  longitude,
  accuracy,
  timestamp,
});

export const locate: typeof phone.locate = (patience) =>
  new Promise((resolve, reject) => {
    // Running out of time means no place is known, not a failure; other errors, such as a refused
    // permission, reject.
    const fail = (error: GeolocationPositionError) =>
      error.code === error.TIMEOUT ? resolve(undefined) : reject(new Error(error.message));
    // The browser counts in milliseconds: a patience of 5 becomes 5000.
    navigator.geolocation.getCurrentPosition((found) => resolve(toFix(found)), fail, { timeout: patience * 1000 });
  });

export const followPlace: typeof phone.followPlace = async (listener) => {
  const watch = navigator.geolocation.watchPosition((found) => listener(toFix(found)), console.warn);
  return () => navigator.geolocation.clearWatch(watch);
};
