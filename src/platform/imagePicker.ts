import { launchImageLibraryAsync } from 'expo-image-picker';

export type PickedImage = {
  uri: string;
  width: number;
  height: number;
  name: string | null;
  mimeType: string | null;
};

/** Lets the user choose one picture; null when they don't. The system's picker needs no permission. */
export async function pickImage(): Promise<PickedImage | null> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
  const image = assets?.[0];
  if (!image) return null;
  const { uri, width, height, fileName, mimeType } = image;
  return { uri, width, height, name: fileName ?? null, mimeType: mimeType ?? null };
}
