import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type Photo = {
  uri: string;
  width: number;
  height: number;
};

export type PhotoCameraHandle = {
  takePhoto(): Promise<Photo>;
};

export type PhotoCameraProps = {
  ref: Ref<PhotoCameraHandle>;
  style?: StyleProp<ViewStyle>;
};

/** The back camera's live picture, of which its handle takes photos. It needs the permission. */
export function PhotoCamera({ ref, style }: PhotoCameraProps) {
  const camera = useRef<CameraView>(null);

  useImperativeHandle(ref, () => ({
    takePhoto: async () => {
      if (!camera.current) throw new Error('The camera is not open');
      const { uri, width, height } = await camera.current.takePictureAsync();
      return { uri, width, height };
    },
  }));

  return <CameraView ref={camera} style={style} facing="back" />;
}
