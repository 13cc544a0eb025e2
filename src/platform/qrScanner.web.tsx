/*
 * Shows the camera's video and, unless paused, looks for a QR code in its current frame every 250
 * milliseconds.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { CameraVideo } from './cameraVideo';
import { readQrPixels } from './qrPixels';
import type { QrScannerProps } from './qrScanner';

const readInterval = 250;

/** A page can't switch the torch. */
export function QrScanner({ onCode, paused = false, style }: QrScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  // Calls the latest `onCode` without making the effect start its timer anew at each render.
  const reportCode = useEffectEvent(onCode);

  useEffect(() => {
    if (paused) {
      video.current?.pause();
      return;
    }
    const element = video.current;
    if (element?.srcObject) element.play().catch(() => {});

    let isReading = false;
    let isStopped = false;
    const readFrame = async () => {
      // A reading that takes longer than the interval makes the next ticks pass unused, so
      // readings never overlap.
      if (isReading || !element?.videoWidth) return;
      isReading = true;
      const text = await readQrPixels(element, element.videoWidth, element.videoHeight).finally(
        () => {
          isReading = false;
        },
      );
      // Pausing can't call back a reading under way, so its late result is dropped here.
      if (text && !isStopped) reportCode(text);
    };
    const timer = window.setInterval(readFrame, readInterval);
    return () => {
      isStopped = true;
      window.clearInterval(timer);
    };
  }, [paused]);

  return <CameraVideo video={video} style={style} />;
}
