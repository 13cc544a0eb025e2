/*
 * Registers a view with its scope's controller, which measures it on demand and calls back.
 * Mounting and each layout ask for a visibility test.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';
import type { Rectangle } from './impressionController';
import type { ImpressionScope } from './useImpressionScope';

let lastId = 0;

/** Calls back when the view that takes `ref` and `onLayout` is first seen in a visit. */
export function useImpression(
  { controller, requestTick }: ImpressionScope,
  onImpression: () => void,
) {
  const ref = useRef<View>(null);
  // The effect can call the latest onImpression without depending on it, so a new callback on each
  // render doesn't register the view again.
  const onVisible = useEffectEvent(onImpression);

  useEffect(() => {
    lastId += 1;
    const id = lastId;
    controller.register(id, {
      measure: () => measureInWindow(ref.current),
      onVisible: () => onVisible(),
    });
    requestTick();
    return () => controller.unregister(id);
  }, [controller, requestTick]);

  return { ref, onLayout: requestTick };
}

async function measureInWindow(view: View | null): Promise<Rectangle | undefined> {
  // The ref is null while no view is mounted; undefined then stands for a missing measurement.
  if (!view?.measureInWindow) return undefined;
  return new Promise((resolve) => {
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });
}
