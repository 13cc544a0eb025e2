import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CameraSide = 'back' | 'front';

export type PhotoCameraHandle = {
  /** Resolves with the local address of the photo, just as the camera made it. */
  takePhoto(): Promise<string>;
  /** Leaves the last picture standing. */
  pause(): void;
};

export type PhotoCameraProps = {
  ref: Ref<PhotoCameraHandle>;
  side?: CameraSide;
  /** From now on it takes photos. */
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
};

const QUALITY = 0.7;

/** A camera's live picture, of which its handle takes photos. It needs the permission. */
export function PhotoCamera({ ref, side = 'back', onReady, style }: PhotoCameraProps) {
  const camera = useRef<CameraView>(null);

  useImperativeHandle(ref, () => ({
    takePhoto: async () => {
      if (!camera.current) throw new Error('The camera is not open');
      const photo = await camera.current.takePictureAsync({
        quality: QUALITY,
        skipProcessing: true,
      });
      return photo.uri;
    },
    pause: () => {
      camera.current?.pausePreview().catch(() => {});
    },
  }));

  return (
    <CameraView
      ref={camera}
      style={style}
      facing={side}
      // The flash covers the whole window, and would stay there for who leaves before it ends.
      animateShutter={false}
      onCameraReady={onReady}
    />
  );
}
