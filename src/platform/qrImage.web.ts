/*
 * Loads the picked picture from its address and searches it in full size for a QR code.
 */
import { readQrPixels } from './qrPixels';

export async function readQrImage(uri: string): Promise<string | null> {
  const content = await (await fetch(uri)).blob();
  const picture = await createImageBitmap(content);
  return readQrPixels(picture, picture.width, picture.height);
}
