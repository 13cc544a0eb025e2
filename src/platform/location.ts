import {
  Accuracy,
  getCurrentPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

export type Position = { latitude: number; longitude: number };

/** Shows the system's prompt when it still may. Resolves with whether positions can be read. */
export async function requestLocationPermission(): Promise<boolean> {
  return (await requestForegroundPermissionsAsync()).granted;
}

/** A rough position, which needs the permission. Rejects when none is found within the time. */
export async function readPosition(timeoutMs: number): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No position in time')), timeoutMs);
  });
  const position = getCurrentPositionAsync({
    accuracy: Accuracy.Low,
    // The system would otherwise ask the user to let networks locate the phone.
    mayShowUserSettingsDialog: false,
  });
  try {
    const { latitude, longitude } = (await Promise.race([position, timeout])).coords;
    return { latitude, longitude };
  } finally {
    clearTimeout(timer);
  }
}
