import type {Position} from './location.types';

const TIMEOUT = 20000;

/** Where the device is, if the customer has allowed the app to know. It never asks; null when it isn't known. */
export const getKnownPosition = async (): Promise<Position | null> => {
  try {
    const {state} = await navigator.permissions.query({name: 'geolocation'});
    if (state !== 'granted') return null;
    const {coords} = await new Promise<GeolocationPosition>((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(resolve, reject, {timeout: TIMEOUT}),
    );
    return {latitude: coords.latitude, longitude: coords.longitude};
  } catch {
    return null;
  }
};
