import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { Dimensions } from 'react-native';
import { createImpressionController, type ImpressionController } from './impressionController';

export const IMPRESSION_TICK_DELAY_MS = 100;

export type ImpressionScope = {
  /** For the scroll view that holds the observed views. */
  scrollProps: { onScroll: () => void; scrollEventThrottle: number };
  controller: ImpressionController;
  /** Asks for a visibility test a moment later; several requests make one test. */
  requestTick: () => void;
};

/** The views of one screen whose appearance is reported, once each time that the screen is visited. */
export function useImpressionScope(): ImpressionScope {
  const [{ scope, visit }] = useState(createScope);
  useFocusEffect(visit);
  return scope;
}

function createScope() {
  const controller = createImpressionController();
  let scheduled: ReturnType<typeof setTimeout> | undefined;

  function requestTick(): void {
    scheduled ??= setTimeout(() => {
      scheduled = undefined;
      void controller.tick(Dimensions.get('window'));
    }, IMPRESSION_TICK_DELAY_MS);
  }

  function visit() {
    controller.resetFired();
    requestTick();
    return () => {
      clearTimeout(scheduled);
      scheduled = undefined;
    };
  }

  const scope: ImpressionScope = {
    scrollProps: { onScroll: requestTick, scrollEventThrottle: IMPRESSION_TICK_DELAY_MS },
    controller,
    requestTick,
  };
  return { scope, visit };
}
