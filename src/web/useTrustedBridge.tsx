import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { accountPhone } from '@/engine/agreements/accountPhone';
import { postSingleConsent } from '@/engine/agreements/consentRecords';
import { leaveScreen, navigationRef, openNamedRoute } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useLatest, useRefreshOperations } from '@/hooks';
import { useCardActivation } from './activation/useCardActivation';
import { createActivateCardHandler } from './bridge/activateCardHandler';
import { createAgreementConsentHandler } from './bridge/agreementConsentHandler';
import type { BridgeHandlers } from './bridge/bridgeProtocol';
import { buildManifestScript, createGuardedInjector, type Inject } from './bridge/bridgeScripts';
import { buildRemoveRouteAction } from './bridge/navigationRules';
import {
  createCloseWebviewHandler,
  createNavigateHandler,
  createSetTitleHandler,
} from './bridge/pageHandlers';
import { createRequestHandler } from './bridge/requestHandler';
import { useChallengeOtp } from './challenge/useChallengeOtp';

type TrustedBridgeOptions = {
  /** Whether the page that the web view was opened for may have more than the base bridge. */
  enabled: boolean;
  getPageUrls: () => readonly string[];
  inject: Inject;
  setTitle?: (title: string) => void;
};

/**
 * Puts the bridge of one web view together: its handlers, wired to the screen around it, the way back
 * into the page, and the flows that the handlers show above it. It lives as long as the web view.
 */
export function useTrustedBridge({ enabled, getPageUrls, inject, setTitle }: TrustedBridgeOptions) {
  const navigation = useNavigation();
  const challenge = useChallengeOtp();
  const activation = useCardActivation();
  const { refreshData } = useRefreshOperations();
  const getScreen = useLatest({ navigation, routeKey: useRoute().key, setTitle });

  const [bridge] = useState(() => {
    const handlers: BridgeHandlers = {
      request: createRequestHandler({
        getLanguage: () => appStore.getState().localization.lang,
        showChallenge: challenge.show,
      }),
      activateCard: createActivateCardHandler({
        getCardList: () => appStore.getState().creditCard.creditCardList,
        loadCardList: () => refreshData('creditCardList'),
        startActivation: activation.start,
      }),
      navigate: createNavigateHandler({
        push: openNamedRoute,
        getWebviewRouteKey: () => getScreen().routeKey,
        removeRouteByKey,
      }),
      closeWebview: createCloseWebviewHandler({
        canClose: () => getScreen().navigation.canGoBack(),
        // Another screen may be above it by now, or the page says it twice.
        close: () => leaveScreen(getScreen().routeKey),
      }),
      setTitle: createSetTitleHandler({
        setTitle: (title) => {
          const screen = getScreen();
          screen.navigation.setOptions({ title, headerTitle: title });
          screen.setTitle?.(title);
        },
      }),
      agreementConsent: createAgreementConsentHandler({
        getPhone: accountPhone,
        postConsent: postSingleConsent,
      }),
    };
    return { extraHandlers: handlers, inject: createGuardedInjector(getPageUrls, inject) };
  });

  return {
    ...(enabled && bridge),
    manifestScript: buildManifestScript(enabled),
    elements: (
      <>
        {activation.element}
        {challenge.element}
      </>
    ),
  };
}

/** Waits for the new screen to arrive, so that the page isn't seen to vanish from below it. */
function removeRouteByKey(key: string | undefined): void {
  requestIdleCallback(() => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    const action = state && buildRemoveRouteAction(state, key);
    if (action) navigationRef.dispatch(action);
  });
}
