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

/** A rough position, which needs the permission. It may take long. */
export async function readPosition(): Promise<Position> {
  const { coords } = await getCurrentPositionAsync({
    accuracy: Accuracy.Low,
    // The system would otherwise ask the user to let networks locate the phone.
    mayShowUserSettingsDialog: false,
  });
  return { latitude: coords.latitude, longitude: coords.longitude };
}
