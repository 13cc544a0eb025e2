import {
  type CameraPermission,
  getCameraPermission,
  requestCameraPermission,
} from '@/platform/cameraPermission';

/** How things stand after the system's prompt, which is shown only where it can change them. */
export async function askForCamera(): Promise<CameraPermission> {
  const permission = await getCameraPermission();
  return permission.granted || !permission.canAskAgain ? permission : requestCameraPermission();
}
