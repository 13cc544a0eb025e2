import { Camera } from 'expo-camera';

export type CameraPermission = {
  granted: boolean;
  /** False once the system no longer shows its own prompt. */
  canAskAgain: boolean;
};

export async function getCameraPermission(): Promise<CameraPermission> {
  const { granted, canAskAgain } = await Camera.getCameraPermissionsAsync();
  return { granted, canAskAgain };
}

/** Shows the system's prompt when it still may; otherwise tells how things stand. */
export async function requestCameraPermission(): Promise<CameraPermission> {
  const { granted, canAskAgain } = await Camera.requestCameraPermissionsAsync();
  return { granted, canAskAgain };
}
