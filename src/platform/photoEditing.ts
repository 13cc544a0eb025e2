import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { discardFile } from './fileSystem';
import { nameBlobAddress } from './nameBlobAddress';

export type PhotoSize = { width: number; height: number };

export type PhotoChange = {
  /** A quarter turn to the right, before everything else. */
  isTurned?: boolean;
  size: PhotoSize;
  /** The part to keep of the photo in its new size. */
  crop?: PhotoSize & { originX: number; originY: number };
  /** From 0 to 1. */
  quality: number;
};

/**
 * Turns, scales and crops a photo; resolves with the local address of the new JPEG file, which takes the
 * place of the photo's own. `plan` is told the size that the photo has for whoever looks at it: cameras often store it lying on its side.
 */
export async function changePhoto(
  uri: string,
  plan: (seen: PhotoSize) => PhotoChange,
): Promise<string> {
  const reader = ImageManipulator.manipulate(uri);
  const original = await reader.renderAsync();
  const { isTurned, size, crop, quality } = plan(original);
  const editor = ImageManipulator.manipulate(original);
  if (isTurned) editor.rotate(90);
  editor.resize(toPixels(size));
  if (crop) editor.crop(toPixels(crop));
  const photo = await editor.renderAsync();
  try {
    const saved = await photo.saveAsync({ compress: quality, format: SaveFormat.JPEG });
    return nameBlobAddress(saved.uri, 'photo.jpg');
  } finally {
    for (const held of [photo, editor, original, reader]) held.release();
    await discardFile(uri);
  }
}

/** Rounded down, so that a crop never reaches beyond its photo. */
function toPixels<Measures extends Record<string, number>>(measures: Measures): Measures {
  const pixels = Object.entries(measures).map(([name, value]) => [name, Math.floor(value)]);
  return Object.fromEntries(pixels);
}
