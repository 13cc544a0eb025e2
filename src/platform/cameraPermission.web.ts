import type { CameraPermission } from './cameraPermission';

export async function getCameraPermission(): Promise<CameraPermission> {
  const { state } = await navigator.permissions.query({ name: 'camera' });
  return { granted: state === 'granted', canAskAgain: state === 'prompt' };
}

/** A browser asks when a page opens the camera, so this opens it for a moment. */
export async function requestCameraPermission(): Promise<CameraPermission> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return { granted: true, canAskAgain: true };
  } catch (error) {
    if (error instanceof DOMException && error.name === 'NotAllowedError') {
      return getCameraPermission();
    }
    throw error;
  }
}
