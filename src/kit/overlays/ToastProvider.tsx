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
export function ToastProvider({ root, besideCard, children }: ToastProviderProps) {
  const outer = useContext(ToastContext);
  if (outer) {
    return (
      <ToastsInWindow host={outer} besideCard={besideCard}>
        {children}
      </ToastsInWindow>
    );
  }
  return <ToastRoot root={root}>{children}</ToastRoot>;
}

type ToastProviderProps = {
  /** The application's toasts, where they outlive the screens: what those had set off still tells. */
  root?: ToastHost;
  /** A card has the middle of the window: the toasts come up below it, and leave its text legible. */
  besideCard?: boolean;
  children?: ReactNode;
};

type ToastsProps = Omit<ToastProviderProps, 'root'> & { host: ToastHost };

function ToastRoot({ root, children }: Pick<ToastProviderProps, 'root' | 'children'>) {
  const [own] = useState(createToastHost);
  useEffect(() => own.stop, [own]);
  const host = root ?? own;
  return (
    <ToastContext value={host}>
      {children}
      <Toasts host={host} />
    </ToastContext>
  );
}

function ToastsInWindow({ host, besideCard, children }: ToastsProps) {
  const window = useId();
  const isShown = useContext(WindowShown);
  useEffect(() => (isShown ? host.showIn(window) : undefined), [host, window, isShown]);
  return (
    <>
      {children}
      <Toasts host={host} window={window} besideCard={besideCard} />
    </>
  );
}

type ShownToastsProps = Pick<ToastsProps, 'host' | 'besideCard'> & { window?: string };

function Toasts({ host, window, besideCard = false }: ShownToastsProps) {
  const state = useSyncExternalStore(host.subscribe, host.getState);
  const topWindow = useSyncExternalStore(host.topWindow.subscribe, host.topWindow.get);
  if (state.kind === 'none' || window !== topWindow) return null;
  return (
    <ToastLayer key={state.entrance} isShown={state.kind === 'shown'} besideCard={besideCard}>
      <ToastBox toast={state.toast} />
    </ToastLayer>
  );
}

const ENTER_MS = 300;
const RISE = 20;

type ToastLayerProps = { isShown: boolean; besideCard: boolean; children: ReactNode };

function ToastLayer({ isShown, besideCard, children }: ToastLayerProps) {
  const progress = useGlide(isShown ? 1 : 0, {
    from: 0,
    duration: isShown ? ENTER_MS : TOAST_EXIT_MS,
  });
  const entrance = useAnimatedStyle(() => ({
    // Screen readers leave out what is wholly transparent, and a toast speaks as it comes.
    opacity: Math.max(progress.get(), 0.01),
    transform: [{ translateY: RISE * (1 - progress.get()) }],
  }));

  return (
    <Animated.View pointerEvents="none" style={[styles.layer, besideCard && styles.low, entrance]}>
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
  low: { justifyContent: 'flex-end', paddingBottom: 64 },
});
