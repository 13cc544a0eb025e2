import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { getCurrentScreen } from '@/engine/navigation/getCurrentScreen';
import { ANALYTICS_EVENTS, reportFun } from '@/tracking/reportFun';
import type { createToastHost, Toast } from './createToastHost';
import { useVoice } from './useVoice';

const REPORT_INTERVAL_MS = 10_000;

const silentToast: Toast = {
  show: () => '',
  close: () => {},
  closeAll: () => {},
  isActive: () => false,
};

let lastReport = Number.NEGATIVE_INFINITY;

function reportMissingHost() {
  const now = performance.now();
  if (now - lastReport < REPORT_INTERVAL_MS) return;

  lastReport = now;
  const screen = getCurrentScreen() || 'unknown';
  reportFun('logEvent', { name: ANALYTICS_EVENTS.TOAST_FALLBACK, params: { screen } });
}

export type ToastHost = ReturnType<typeof createToastHost>;

export const ToastContext = createContext<ToastHost | null>(null);

/**
 * Toasts from anywhere. While a sheet or a modal is shown, they come up in it and not behind it. What
 * one customer has set off tells the next one nothing, and takes no message away from them.
 */
export function useToast(): Toast {
  const host = useContext(ToastContext);
  const isHeard = useVoice();
  const [toast] = useState<Toast>(() => {
    if (!host) return silentToast;
    const { show, close, closeAll, isActive } = host.toast;
    return {
      isActive,
      show: (request) => (isHeard() ? show(request) : ''),
      // One that it has shown itself may still be up.
      close: (id) => {
        if (id || isHeard()) close(id);
      },
      closeAll: () => {
        if (isHeard()) closeAll();
      },
    };
  });
  useEffect(() => {
    if (!host) reportMissingHost();
  });

  return toast;
}

const neverChanges = () => () => {};

/** Whether a toast or a window can be read now, for what would draw the customer's eyes away from it. */
export function useIsReading(): boolean {
  const host = useContext(ToastContext);
  const isToastShown = useSyncExternalStore(
    host?.subscribe ?? neverChanges,
    () => host?.getState().kind === 'shown',
  );
  const isWindowShown = useSyncExternalStore(
    host?.topWindow.subscribe ?? neverChanges,
    () => host?.topWindow.get() !== undefined,
  );
  return isToastShown || isWindowShown;
}
