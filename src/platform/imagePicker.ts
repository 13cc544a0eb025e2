import { launchImageLibraryAsync } from 'expo-image-picker';
import { nameBlobAddress } from './nameBlobAddress';

export type PickedImage = {
  uri: string;
  width: number;
  height: number;
  size: number | null;
  name: string | null;
  mimeType: string | null;
};

/** Lets the user choose one picture; null when they don't. The system's picker needs no permission. */
export async function pickImage(): Promise<PickedImage | null> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
  const image = assets?.[0];
  if (!image) return null;
  const { width, height, fileSize, fileName, mimeType } = image;
  return {
    uri: fileName ? nameBlobAddress(image.uri, fileName) : image.uri,
    width,
    height,
    size: fileSize ?? null,
    name: fileName ?? null,
    mimeType: mimeType ?? null,
  };
}
