import { CameraView } from 'expo-camera';
import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type QrScannerProps = {
  /** Called for every frame that shows a code, so again and again while one is in view. */
  onCode: (text: string) => void;
  /** Holds the picture still and reads nothing. */
  paused?: boolean;
  torch?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The back camera's live picture, read for QR codes. It needs the camera permission. */
export function QrScanner({ onCode, paused = false, torch = false, style }: QrScannerProps) {
  const camera = useRef<CameraView>(null);

  useEffect(() => {
    const view = camera.current;
    if (!paused || !view) return;
    const report = (error: unknown) => console.warn('[camera] preview did not follow', error);
    view.pausePreview().catch(report);
    return () => {
      if (camera.current) view.resumePreview().catch(report);
    };
  }, [paused]);

  return (
    <CameraView
      ref={camera}
      style={style}
      facing="back"
      enableTorch={torch}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={paused ? undefined : ({ data }) => onCode(data)}
    />
  );
}
