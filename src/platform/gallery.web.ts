import type { Rationale } from 'react-native';
import { saveToDownloads } from './saveToDownloads';

export async function requestGalleryPermission(_rationale: Rationale): Promise<boolean> {
  return true;
}

/** A browser has no gallery; the picture goes to the downloads. */
export async function saveImageToGallery(localUri: string): Promise<void> {
  saveToDownloads(localUri, 'image.png');
}
