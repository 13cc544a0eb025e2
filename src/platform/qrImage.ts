import { scanFromURLAsync } from 'expo-camera';
import { discardFile } from './fileSystem';

/** The text of the first QR code in a picked picture, which isn't kept; null when there is none. */
export async function readQrImage(uri: string): Promise<string | null> {
  try {
    const codes = await scanFromURLAsync(uri, ['qr']);
    return codes[0]?.data ?? null;
  } finally {
    await discardFile(uri);
  }
}
