import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import type { Track, TrackParams } from './defineTracker';

/** Sends a page event each time that the screen gains focus, with the parameters of that moment. */
export function usePageView<Key extends string>(
  track: Track<Key>,
  key: Key,
  getParams?: () => TrackParams | undefined,
  enabled = true,
): void {
  const readParams = useEffectEvent(() => getParams?.());

  // The identity of this callback decides when a focused screen reports again.
  useFocusEffect(
    useCallback(() => {
      if (enabled) track(key, readParams());
    }, [track, key, enabled]),
  );
}
