import { requireOptionalNativeModule } from 'expo';
import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  type LocationObject,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { startIntent } from './links';

export type Position = { latitude: number; longitude: number };

const HOUR_MS = 3_600_000;

/** What `modules/system-location` offers. */
type SystemLocation = {
  isNeeded(): Promise<boolean>;
  /** Resolves with null after three seconds. */
  readPosition(): Promise<Position | null>;
  readLastPosition(maxAge: number): Promise<Position | null>;
};

/** Android's own positions, where Google's services are missing, which are asked for all others. */
async function findSystemLocation(): Promise<SystemLocation | null> {
  const systemLocation = requireOptionalNativeModule<SystemLocation>('SystemLocation');
  return (await systemLocation?.isNeeded()) ? systemLocation : null;
}

/**
 * Shows the system's prompt when it still may, and where location is switched off its offer to switch it
 * on. Resolves with whether positions can be read, once the customer has answered.
 */
export async function requestLocationPermission(): Promise<boolean> {
  // Each request takes the application from the front for a moment, also when nothing is to be asked.
  const isGranted =
    (await getForegroundPermissionsAsync()).granted ||
    (await requestForegroundPermissionsAsync()).granted;
  // Whoever declines may still have a position from before.
  if (isGranted && !(await hasServicesEnabledAsync())) await offerLocation().catch(() => {});
  return isGranted;
}

const offerLocation = async (): Promise<void> =>
  (await findSystemLocation())
    ? startIntent('android.settings.LOCATION_SOURCE_SETTINGS')
    : enableNetworkProviderAsync();

const toPosition = ({ coords }: LocationObject): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
});

/** A rough position, which needs the permission. It may take long. */
export async function readPosition(): Promise<Position> {
  const systemLocation = await findSystemLocation();
  if (systemLocation) {
    const found = await systemLocation.readPosition();
    if (found) return found;
    throw new Error('The phone has not found out where it is');
  }
  const position = await getCurrentPositionAsync({
    accuracy: Accuracy.Low,
    // The system would otherwise ask the user to let networks locate the phone.
    mayShowUserSettingsDialog: false,
  });
  return toPosition(position);
}

/** Where the phone was within the last hour, if it knows. */
export async function readLastPosition(): Promise<Position | undefined> {
  const systemLocation = await findSystemLocation();
  if (systemLocation) return (await systemLocation.readLastPosition(HOUR_MS)) ?? undefined;
  const position = await getLastKnownPositionAsync({ maxAge: HOUR_MS });
  return position ? toPosition(position) : undefined;
}
