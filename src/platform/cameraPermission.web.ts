import type { CameraPermission } from './cameraPermission';

export async function getCameraPermission(): Promise<CameraPermission> {
  const { state } = await navigator.permissions.query({ name: 'camera' });
  return { granted: state === 'granted', canAskAgain: state === 'prompt' };
}

/**
 * A browser asks when a page opens the camera, so this opens it for a moment. A computer without one has
 * nothing to ask: what lies beside the camera, such as a code from the album, stays in reach.
 */
export async function requestCameraPermission(): Promise<CameraPermission> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return { granted: true, canAskAgain: true };
  } catch (error) {
    const reason = error instanceof DOMException ? error.name : '';
    if (reason === 'NotFoundError') return { granted: true, canAskAgain: true };
    if (reason === 'NotAllowedError') return getCameraPermission();
    throw error;
  }
}
