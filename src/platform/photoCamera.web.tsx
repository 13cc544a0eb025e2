import { useImperativeHandle, useRef } from 'react';
import { CameraVideo } from './cameraVideo';
import { drawToCanvas } from './drawToCanvas';
import type { PhotoCameraProps } from './photoCamera';

export function PhotoCamera({ ref, style }: PhotoCameraProps) {
  const video = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => ({
    takePhoto: async () => {
      if (!video.current?.videoWidth) throw new Error('The camera is not open');
      const { videoWidth: width, videoHeight: height } = video.current;
      const { canvas } = drawToCanvas(video.current, width, height);
      const photo = await new Promise<Blob | null>((resolve) =>
        canvas.toBlob(resolve, 'image/jpeg'),
      );
      if (!photo) throw new Error('The photo could not be written');
      return { uri: URL.createObjectURL(photo), width, height };
    },
  }));

  return <CameraVideo video={video} style={style} />;
}
