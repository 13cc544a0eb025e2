import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

/** Hands a text to the system's share sheet. */
export async function shareText(text: string): Promise<void> {
  await Share.share({ message: text });
}

/** Hands a local file to the system's share sheet. */
export async function shareFile(localUri: string, mimeType: string): Promise<void> {
  await shareAsync(localUri, { mimeType });
}
