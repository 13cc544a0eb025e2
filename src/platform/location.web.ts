import type { Position } from './location';

export const readPosition = () =>
  new Promise<Position>((resolve, reject) => {
    // The position that was read for the permission is still good. Some computers never find theirs:
    // the time counts from the customer's answer to the browser's question.
    const options = { enableHighAccuracy: false, maximumAge: 60_000, timeout: 3000 };
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      options,
    );
  });

/** A browser asks when a page reads the position, so this reads it once. */
export async function requestLocationPermission(): Promise<boolean> {
  try {
    await readPosition();
    return true;
  } catch (error) {
    const isRefused =
      error instanceof GeolocationPositionError && error.code === error.PERMISSION_DENIED;
    return !isRefused;
  }
}

/** A browser keeps none. */
export const readLastPosition = async (): Promise<Position | undefined> => undefined;
