import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useGlide } from '../useGlide';
import { createToastHost, TOAST_EXIT_MS } from './createToastHost';
import { ToastBox } from './ToastBox';
import { ToastContext } from './useToast';

/** A host of toasts: shows them over its children, which reach it through `useToast`. */
export function ToastProvider({ children }: { children?: ReactNode }) {
  const [host] = useState(createToastHost);
  const state = useSyncExternalStore(host.subscribe, host.getState);
  useEffect(() => host.stop, [host]);

  return (
    <ToastContext value={host.toast}>
      {children}
      {state.kind !== 'none' && (
        <ToastLayer key={state.entrance} isShown={state.kind === 'shown'}>
          <ToastBox toast={state.toast} />
        </ToastLayer>
      )}
    </ToastContext>
  );
}

const ENTER_MS = 300;
const RISE = 20;

function ToastLayer({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const progress = useGlide(isShown ? 1 : 0, {
    from: 0,
    duration: isShown ? ENTER_MS : TOAST_EXIT_MS,
  });
  const entrance = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: RISE * (1 - progress.get()) }],
  }));

  return (
    <Animated.View pointerEvents="none" style={[styles.layer, entrance]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 9999,
    elevation: 9999,
  },
});
