/*
 * Wraps a tested screen in the store, translations, toasts and alerts, with the alerts inside the
 * toasts.
 */
import { type ReactNode, useState } from 'react';
import { Provider } from 'react-redux';
import { appStore } from '@/engine/store/appStore';
import { WrappedIntlProvider } from '@/i18n/WrappedIntlProvider';
import { createToastHost } from '@/kit/overlays/createToastHost';
import { ToastProvider } from '@/kit/overlays/ToastProvider';
import { VELKAlertProvider } from '@/kit/overlays/VELKAlertProvider';

/** What the application's root puts around every screen. */
export function Application({ children }: { children: ReactNode }) {
  // The function itself is passed, so React calls it for the first render only and later renders
  // keep the same host.
  const [toasts] = useState(createToastHost);
  return (
    <Provider store={appStore}>
      <WrappedIntlProvider>
        <ToastProvider root={toasts}>
          <VELKAlertProvider>{children}</VELKAlertProvider>
        </ToastProvider>
      </WrappedIntlProvider>
    </Provider>
  );
}
