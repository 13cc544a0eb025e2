import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';

/** Opens a web page, or the application that an address such as `tel:` or `mailto:` belongs to. */
export async function openAddress(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** Opens this application's page in the system settings. */
export function openApplicationSettings(): Promise<void> {
  return Linking.openSettings();
}

/** The address by which the application was opened last, if it was one. */
export function getInitialAddress(): Promise<string | null> {
  return Linking.getInitialURL();
}

/** Hears every address that reaches the running application; returns the function that ends this. */
export function onAddress(listener: (address: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Starts an Android activity and resolves when the user comes back from it. */
export async function startIntent(action: string): Promise<void> {
  await startActivityAsync(action);
}
