import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

type Size = { width: number; height: number };

export type PhotoChange = {
  size: Size;
  /** The part to keep of the photo in its new size. */
  crop?: Size & { originX: number; originY: number };
  /** From 0 to 1. */
  quality: number;
};

/** Scales and crops a photo; resolves with the local address of the new JPEG file. */
export async function changePhoto(
  uri: string,
  { size, crop, quality }: PhotoChange,
): Promise<string> {
  const editor = ImageManipulator.manipulate(uri).resize(toPixels(size));
  if (crop) editor.crop(toPixels(crop));
  const photo = await editor.renderAsync();
  try {
    return (await photo.saveAsync({ compress: quality, format: SaveFormat.JPEG })).uri;
  } finally {
    photo.release();
    editor.release();
  }
}

/** Rounded down, so that a crop never reaches beyond its photo. */
function toPixels<Measures extends Record<string, number>>(measures: Measures): Measures {
  const pixels = Object.entries(measures).map(([name, value]) => [name, Math.floor(value)]);
  return Object.fromEntries(pixels);
}
