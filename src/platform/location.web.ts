import type { Position } from './location';

const locate = (timeout?: number) =>
  new Promise<Position>((resolve, reject) => {
    // The position that was read for the permission is still good.
    const options = { enableHighAccuracy: false, maximumAge: 60_000, timeout };
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      options,
    );
  });

/** A browser asks when a page reads the position, so this reads it once. */
export async function requestLocationPermission(): Promise<boolean> {
  try {
    await locate();
    return true;
  } catch (error) {
    const isRefused =
      error instanceof GeolocationPositionError && error.code === error.PERMISSION_DENIED;
    return !isRefused;
  }
}

export function readPosition(timeoutMs: number): Promise<Position> {
  return locate(timeoutMs);
}
