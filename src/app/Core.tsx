import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { DebugCenter } from '@/debug/centre/DebugCenter';
import { UIProvider } from '@/design/UIProvider';
import { ENV } from '@/engine/environment/env';
import { isSecondTap, noteTouchEnd } from '@/engine/navigation/secondTap';
import { EngineProvider } from '@/engine/session/EngineProvider';
import { forgetOtherCustomers } from '@/engine/session/keptRecords';
import { TokenService } from '@/engine/session/TokenService';
import { appStore, persistor } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { BannerComponent } from '@/features/home/offers/BannerComponent';
import { ThreeDSPendingBubble } from '@/features/three-ds/offers/ThreeDSPendingBubble';
import { ThreeDSProvider } from '@/features/three-ds/offers/ThreeDSProvider';
import { setResultBanner } from '@/forms/results/resultBanner';
import { WrappedIntlProvider } from '@/i18n/WrappedIntlProvider';
import { StatusBar } from '@/kit/layout/StatusBar';
import { createToastHost } from '@/kit/overlays/createToastHost';
import { ToastProvider } from '@/kit/overlays/ToastProvider';
import { VELKAlertProvider } from '@/kit/overlays/VELKAlertProvider';
import { keepSplash } from '@/platform/splash';
import { filterTouches } from '@/platform/touchFilter';
import { reportFun } from '@/tracking/reportFun';
import { DrawingBoundary } from './DrawingBoundary';
import { expectLaunchUrl } from './intents/useIntentRouting';
import { RootRouter } from './RootRouter';
import { SplashScreen } from './SplashScreen';
import { OtaUpdateMonitor } from './updates/OtaUpdateMonitor';
import { useLatestStart } from './useLatestStart';

// Before anything is drawn, or the system would take its splash screen away with the first picture.
keepSplash().catch(() => {});

// Result pages know no feature. The home's carousel is loaded when one of them shows it.
setResultBanner((props) => <BannerComponent {...props} />);

const touches = filterTouches(isSecondTap, noteTouchEnd);

/** Of all starts of this process: what the pages of one still say is read on those of the next. */
const toasts = createToastHost();

/** The root of the application. */
export function Core() {
  return useLatestStart() ? <Application /> : null;
}

/**
 * Everything below the language provider is mounted afresh when the language changes; what stands
 * above it, the store, the login token and the toasts among them, stays.
 */
function Application() {
  useEffect(() => {
    expectLaunchUrl();
    reportFun('logAppOpen');
    console.info('Core组件', ENV);
  }, []);

  return (
    <GestureHandlerRootView {...touches} style={styles.root}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardProvider statusBarTranslucent navigationBarTranslucent>
          <UIProvider mode="light">
            <Provider store={appStore}>
              <PersistGate persistor={persistor} onBeforeLift={forgetOtherCustomers}>
                <EngineProvider onTokenChange={followToken}>
                  <WrappedIntlProvider>
                    <DrawingBoundary name="application">
                      <ToastProvider root={toasts}>
                        <StatusBar style="dark" />
                        <VELKAlertProvider>
                          <SplashScreen>
                            <RootRouter />
                          </SplashScreen>
                          <OtaUpdateMonitor />
                          <ThreeDSProvider />
                          <ThreeDSPendingBubble />
                          <DebugCenter />
                        </VELKAlertProvider>
                      </ToastProvider>
                    </DrawingBoundary>
                  </WrappedIntlProvider>
                </EngineProvider>
              </PersistGate>
            </Provider>
          </UIProvider>
        </KeyboardProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

/** Every process starts signed out, and a login has ended before its token is gone. */
function followToken(token: string | null | undefined): void {
  const isLogin = Boolean(token) && TokenService.getInstance().hasLogin();
  appStore.dispatch(userSlice.actions.updateLoginStatus(isLogin));
}

const styles = StyleSheet.create({ root: { flex: 1 } });
