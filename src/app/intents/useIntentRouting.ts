import { useEffect, useRef, useState } from 'react';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { waitAtMost } from '@/engine/utilities/waitAtMost';
import { useLatest } from '@/hooks';
import { getInitialAddress, onAddress } from '@/platform/links';
import { onOpenedMessage, takeLaunchMessage } from '@/platform/pushMessaging';
import type { LinkMap } from '../routes/generatorLinking';
import { createIntentRouter } from './createIntentRouter';

/** The guard of web pages goes by the hosts that the server configured, if they are there in time. */
const CONFIGURATION_WAIT_MS = 500;

/** The system goes on naming the link that started the application; only the first router obeys it. */
let isLaunchUrlTaken = false;

/**
 * To be called whenever the application starts. Android may have kept its process since the last start,
 * and with it the mark above: the link that started the application this time would be ignored.
 */
export function expectLaunchUrl(): void {
  isLaunchUrlTaken = false;
}

/**
 * Follows tapped notifications and links, those that started the application and those that reach it
 * later, and opens the tabs after each sign-in.
 */
export function useIntentRouting(links: LinkMap): void {
  const isLogin = useIsLoggedIn();
  const getSurroundings = useLatest({ isLogin, links });
  const [router] = useState(() => createIntentRouter(getSurroundings));
  const wasLogin = useRef(isLogin);

  useEffect(() => {
    const stopMessages = onOpenedMessage(router.handleNotificationClick);
    const stopLinks = onAddress(router.handleOpenURL);
    return () => {
      stopMessages();
      stopLinks();
    };
  }, [router]);

  useEffect(() => {
    const launchMessage = takeLaunchMessage();
    if (launchMessage) {
      void waitAtMost(appConfigCache.hydrate(), CONFIGURATION_WAIT_MS).then(() =>
        router.handleNotificationClick(launchMessage),
      );
    }
    if (isLaunchUrlTaken) return;
    isLaunchUrlTaken = true;
    getInitialAddress().then(
      (url) => url && router.handleOpenURL(url),
      (failure: unknown) => console.warn('[UniversalLink] launch URL not read', failure),
    );
  }, [router]);

  useEffect(() => {
    const hasSignedIn = isLogin && !wasLogin.current;
    wasLogin.current = isLogin;
    if (hasSignedIn) router.replayAfterSignIn();
  }, [isLogin, router]);
}
