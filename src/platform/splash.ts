import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import { Platform } from 'react-native';

/** Holds the system's splash screen until `hideSplash`. A browser has none. */
export async function keepSplash(): Promise<void> {
  await preventAutoHideAsync();
}

export function hideSplash(): Promise<void> {
  return hideAsync();
}

/**
 * From Android 12 (API level 31) on the system places the splash logo itself, at another height than
 * the application's own splash image on older phones.
 */
export const systemPlacesSplashLogo = Number(Platform.Version) >= 31;
