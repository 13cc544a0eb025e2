/*
 * Gives every browser the same name and an empty Android id.
 */
import * as Device from 'expo-device';

export { getInstallationId } from './installationId';

export const deviceName: string | null = 'Browser';
export const modelName: string | null = Device.modelName;

export async function getAndroidId(): Promise<string> {
  return '';
}
