import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** Keeps the application out of screenshots, recordings and the list of recent applications. */
export function preventScreenCapture(): Promise<void> {
  return preventScreenCaptureAsync();
}

export function allowScreenCapture(): Promise<void> {
  return allowScreenCaptureAsync();
}
