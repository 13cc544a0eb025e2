import { Asset } from 'expo-media-library';
// biome-ignore lint/correctness/useReactNativePlatformComponents: this is the Android side.
import { PermissionsAndroid, Platform, type Rationale } from 'react-native';

/**
 * Up to Android 10 (API level 29) a picture may be saved only with the user's permission, which this
 * asks for; newer systems need none. Resolves with whether saving is allowed.
 */
export async function requestGalleryPermission(rationale: Rationale): Promise<boolean> {
  if (Number(Platform.Version) > 29) return true;
  const answer = await PermissionsAndroid.request(
    PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE,
    rationale,
  );
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/** Copies a local picture to the phone's gallery. */
export async function saveImageToGallery(localUri: string): Promise<void> {
  await Asset.create(localUri);
}
