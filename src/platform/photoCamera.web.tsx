/*
 * Shows the browser camera's video and turns what the viewer sees into a JPEG on request. The
 * handle draws the visible part of the current frame to a canvas, encodes it and returns the
 * address of the resulting blob.
 */
import { useImperativeHandle, useRef } from 'react';
import { CameraVideo } from './cameraVideo';
import { nameBlobAddress } from './nameBlobAddress';
import type { PhotoCameraProps } from './photoCamera';

export function PhotoCamera({ ref, side, onReady, style }: PhotoCameraProps) {
  const video = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => ({
    takePhoto: async () => {
      // The width is 0 until the video knows its size, so this also stops a photo asked for before
      // the picture arrives.
      if (!video.current?.videoWidth) throw new Error('The camera is not open');
      const canvas = drawShownPart(video.current);
      const photo = await new Promise<Blob | null>((resolve) =>
        canvas.toBlob(resolve, 'image/jpeg'),
      );
      if (!photo) throw new Error('The photo could not be written');
      return nameBlobAddress(URL.createObjectURL(photo), 'photo.jpg');
    },
    pause: () => video.current?.pause(),
  }));

  return <CameraVideo video={video} side={side} onReady={onReady} style={style} />;
}

/** A phone's camera stands upright; that of a computer lies, and the view shows its middle. */
function drawShownPart(video: HTMLVideoElement): HTMLCanvasElement {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  // The larger ratio fills the view and cuts off the rest. A video of 1280 × 720 in a view of 360
  // × 640 gives max(0.281, 0.889), so 405 × 720 video pixels are kept, from left 437.5 and top 0.
  const scale = Math.max(clientWidth / videoWidth, clientHeight / videoHeight);
  const width = Math.round(clientWidth / scale);
  const height = Math.round(clientHeight / scale);
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser has no canvas');
  const left = (videoWidth - width) / 2;
  const top = (videoHeight - height) / 2;
  context.drawImage(video, left, top, width, height, 0, 0, width, height);
  return canvas;
}
