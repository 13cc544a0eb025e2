/*
 * Runs the browser's camera for as long as the component is mounted, and shows it in a video
 * element that the caller reaches through its own ref. A change of side stops the old stream and
 * opens a new one.
 */
import { type RefObject, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CameraSide } from './photoCamera';

type CameraVideoProps = {
  video: RefObject<HTMLVideoElement | null>;
  side?: CameraSide;
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
};

const facingModes = { back: 'environment', front: 'user' } satisfies Record<CameraSide, string>;

/** The browser's camera, the one at that side if there is one, shown in a video element. */
export function CameraVideo({ video, side = 'back', onReady, style }: CameraVideoProps) {
  useEffect(() => {
    let stream: MediaStream | undefined;
    let isGone = false;
    const stop = () => {
      for (const track of stream?.getTracks() ?? []) track.stop();
    };
    const start = async () => {
      stream = await navigator.mediaDevices.getUserMedia({
        video: { facingMode: facingModes[side] },
      });
      // The browser may hand over the stream after the clean-up has run and found nothing to stop.
      // Without this check the camera would stay on.
      if (isGone || !video.current) return stop();
      video.current.srcObject = stream;
      await video.current.play();
    };
    // A refused or absent camera ends here, and `onReady` is then not called.
    start().catch((error: unknown) => console.warn('[camera] did not start', error));
    return () => {
      isGone = true;
      stop();
    };
  }, [video, side]);

  return (
    <View style={[styles.frame, style]}>
      <video ref={video} muted playsInline onPlaying={onReady} style={styles.video} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: '#000000' },
  video: { width: '100%', height: '100%', objectFit: 'cover' },
});
