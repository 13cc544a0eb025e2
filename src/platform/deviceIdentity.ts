import * as Application from 'expo-application';
import * as Device from 'expo-device';

export { getInstallationId } from './installationId';

export const deviceName: string | null = Device.deviceName;
export const modelName: string | null = Device.modelName;

/** The id that Android gives this application on this phone, or '' when it has none. */
export async function getAndroidId(): Promise<string> {
  return Application.getAndroidId() ?? '';
}
