import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useGlide } from '../useGlide';
import { createToastHost, TOAST_EXIT_MS } from './createToastHost';
import { ToastBox } from './ToastBox';
import { ToastContext, type ToastHost } from './useToast';

/** Whether the window around is shown; false while it leaves. */
export const WindowShown = createContext(true);

/**
 * Shows toasts over its children, which ask for them through `useToast`. One that stands in the
 * window of a sheet or a modal takes over the toasts of the application while that is shown.
 */
export function ToastProvider({ children }: { children?: ReactNode }) {
  const outer = useContext(ToastContext);
  if (outer) return <ToastsInWindow host={outer}>{children}</ToastsInWindow>;
  return <ToastRoot>{children}</ToastRoot>;
}

type ToastsProps = { host: ToastHost; children?: ReactNode };

function ToastRoot({ children }: Pick<ToastsProps, 'children'>) {
  const [host] = useState(createToastHost);
  useEffect(() => host.stop, [host]);
  return (
    <ToastContext value={host}>
      {children}
      <Toasts host={host} />
    </ToastContext>
  );
}

function ToastsInWindow({ host, children }: ToastsProps) {
  const window = useId();
  const isShown = useContext(WindowShown);
  useEffect(() => (isShown ? host.showIn(window) : undefined), [host, window, isShown]);
  return (
    <>
      {children}
      <Toasts host={host} window={window} />
    </>
  );
}

function Toasts({ host, window }: { host: ToastHost; window?: string }) {
  const state = useSyncExternalStore(host.subscribe, host.getState);
  const topWindow = useSyncExternalStore(host.topWindow.subscribe, host.topWindow.get);
  if (state.kind === 'none' || window !== topWindow) return null;
  return (
    <ToastLayer key={state.entrance} isShown={state.kind === 'shown'}>
      <ToastBox toast={state.toast} />
    </ToastLayer>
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
