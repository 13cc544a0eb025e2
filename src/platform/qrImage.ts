import { scanFromURLAsync } from 'expo-camera';

/** The text of the first QR code in a stored picture; null when there is none. */
export async function readQrImage(uri: string): Promise<string | null> {
  const codes = await scanFromURLAsync(uri, ['qr']);
  return codes[0]?.data ?? null;
}
