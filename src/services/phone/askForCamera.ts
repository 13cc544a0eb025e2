import {
  type CameraPermission,
  getCameraPermission,
  requestCameraPermission,
} from '@/platform/cameraPermission';

/**
 * How things stand after the system's prompt. Whether that can still be shown, only the system knows: a
 * prompt closed with the back gesture counts as refused for good, and is shown again all the same.
 */
export async function askForCamera(): Promise<CameraPermission> {
  const permission = await getCameraPermission();
  return permission.granted ? permission : requestCameraPermission();
}
