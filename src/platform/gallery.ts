// biome-ignore lint/correctness/useReactNativePlatformComponents: this is the Android side.
import { PermissionsAndroid, Platform, type Rationale } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import { filePath } from './filePath';

/** From Android 10 on the system files pictures itself, and needs no permission for it. */
const filesPictures = () => Number(Platform.Version) >= 29;

/**
 * Up to Android 9 a picture may be saved only with the user's permission, which this asks for.
 * Resolves with whether saving is allowed.
 */
export async function requestGalleryPermission(rationale: Rationale): Promise<boolean> {
  if (filesPictures()) return true;
  const answer = await PermissionsAndroid.request(
    PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE,
    rationale,
  );
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/** Copies a local PNG or JPEG picture to the phone's gallery, under the name of its file. */
export async function saveImageToGallery(localUri: string): Promise<void> {
  const { fs, MediaCollection } = ReactNativeBlobUtil;
  const path = filePath(localUri);
  const name = path.slice(path.lastIndexOf('/') + 1);
  const mimeType = /\.jpe?g$/i.test(name) ? 'image/jpeg' : 'image/png';
  if (filesPictures()) {
    await MediaCollection.copyToMediaStore({ name, parentFolder: '', mimeType }, 'Image', path);
    return;
  }
  const copy = `${fs.dirs.LegacyPictureDir}/${name}`;
  await fs.cp(path, copy);
  await fs.scanFile([{ path: copy, mime: mimeType }]);
}
