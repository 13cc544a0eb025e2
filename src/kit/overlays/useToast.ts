import { createContext, useContext, useEffect } from 'react';
import { getCurrentScreen } from '@/engine/inspector/getCurrentScreen';
import { ANALYTICS_EVENTS, reportFun } from '@/tracking/reportFun';
import type { Toast } from './createToastHost';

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

export const ToastContext = createContext<Toast | null>(null);

/** The toasts of the nearest host: the application's, or that of the sheet or modal around. */
export function useToast(): Toast {
  const toast = useContext(ToastContext);
  useEffect(() => {
    if (!toast) reportMissingHost();
  });

  return toast ?? silentToast;
}
