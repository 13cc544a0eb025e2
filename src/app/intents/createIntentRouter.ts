import { isThreeDSDebugUrl } from '@/debug/isThreeDSDebugUrl';
import { navigationRef, openNamedRoute } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { handleThreeDSPush, parseThreeDSPush } from '@/features/three-ds/offers/challengePush';
import type { PushData } from '@/platform/pushMessaging';
import { ANALYTICS_EVENTS, reportFun } from '@/tracking/reportFun';
import { setPendingEntrySource } from '@/tracking/trackingContext';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { guardWebviewEntry, type IntentSource } from '@/web/guardWebviewEntry';
import { isSignInRoute } from '../firstRoute';
import type { LinkMap } from '../routes/generatorLinking';
import { parseNotificationParams } from './intentParams';
import { matchScreenByName, matchScreenFromUrl } from './matchScreen';
import { type IntentTarget, type PendingIntent, resolveIntent } from './resolveIntent';

/**
 * The screen that a link from the national sign-on opens. One return may reach the application several
 * times, with its parameters written differently, so they don't tell whether the screen shows it already:
 * while this screen is in front, such a link opens nothing.
 */
const SIGN_ON_RETURN = 'callback' satisfies RouteName;

/** What the application shows at this moment. */
type Surroundings = {
  isLogin: boolean;
  links: LinkMap;
};

/** An intent, and whom the phone knew when it came: the customer who had signed in last. */
type HeldIntent = { intent: PendingIntent; customer: ReturnType<typeof knownCustomer> };

const knownCustomer = () => UserInfoService.getInstance().getUserInfo()?.userId;

/** Anybody may follow a link, but a push brings a message to one customer. */
const isForPresentCustomer = ({ intent, customer }: HeldIntent) =>
  intent.kind === 'url' || customer == null || String(customer) === String(knownCustomer());

/**
 * Turns intents from outside into navigation. While nobody is signed in it holds the latest, which
 * the next sign-in opens.
 */
export function createIntentRouter(getSurroundings: () => Surroundings) {
  let held: HeldIntent | undefined;

  function receive(intent: PendingIntent): void {
    if (getSurroundings().isLogin) openNow(intent, getSurroundings().links);
    else held = { intent, customer: knownCustomer() };
  }

  return {
    handleNotificationClick(data: PushData): void {
      const challenge = parseThreeDSPush(data);
      if (challenge) {
        const { challengeId } = challenge;
        const params = { challenge_id: challengeId, entry_method: 'push' };
        trackThreeDSOob('verificationEntryClickPush', params);
        handleThreeDSPush(data, { entry: 'push' });
        return;
      }
      const { screen, params } = data;
      if (!screen) {
        console.warn("[Notification Warning] 'screen' missing or not a string", data);
        return;
      }
      receive({ kind: 'push', screen, params: parseNotificationParams(params ?? '') });
    },

    handleOpenURL(url: string): void {
      if (!isThreeDSDebugUrl(url)) receive({ kind: 'url', url });
    },

    /** Takes the user from the sign-in screens to the tabs: none of them navigates by itself. */
    replayAfterSignIn(): void {
      const intent = held && isForPresentCustomer(held) ? held.intent : undefined;
      held = undefined;
      if (!navigationRef.isReady() || !isSignInRoute(navigationRef.getCurrentRoute()?.name)) return;

      const target = intent && admitTarget(intent, getSurroundings().links);
      console.info('[route] login_reset', {
        intent: intent?.kind ?? null,
        target: target?.screen ?? null,
      });
      if (!intent || !target) {
        navigationRef.reset({ index: 0, routes: [{ name: 'TabBar' }] });
        return;
      }
      setPendingEntrySource(sourceOf(intent));
      openNamedRoute(target.screen, target.params, 'restart');
    },
  };
}

function openNow(intent: PendingIntent, links: LinkMap): void {
  reportIntent(intent, links);
  const target = resolveIntent(intent, links);
  if (!target) {
    logUnmatched(intent);
    return;
  }
  const { screen, params } = target;
  // A link to what is shown already has nothing to do; a push brings news, so it opens it again.
  if (intent.kind === 'url' && isShown(target)) return;
  if (!guardWebviewEntry(screen, params, sourceOf(intent))) return;
  setPendingEntrySource(sourceOf(intent));
  openNamedRoute(screen, params);
}

/** The same screen may show another page, order or card than the one that the link names. */
function isShown({ screen, params }: IntentTarget): boolean {
  const route = navigationRef.getCurrentRoute();
  if (route?.name !== screen) return false;
  if (screen === SIGN_ON_RETURN) return true;
  const shown: Readonly<Record<string, unknown>> = Object(route.params);
  return Object.entries(params).every(([name, value]) => String(shown[name]) === value);
}

function admitTarget(intent: PendingIntent, links: LinkMap): IntentTarget | undefined {
  reportIntent(intent, links);
  const target = resolveIntent(intent, links);
  if (!target || !guardWebviewEntry(target.screen, target.params, sourceOf(intent)))
    return undefined;
  return target;
}

function sourceOf({ kind }: PendingIntent): IntentSource {
  return kind === 'push' ? 'push' : 'deeplink';
}

function reportIntent(intent: PendingIntent, links: LinkMap): void {
  if (intent.kind === 'push') reportScreen(intent.screen, links);
  else reportSource(intent.url, links);
}

function reportScreen(screen: string, links: LinkMap): void {
  const route = matchScreenByName(screen, links);
  const [name = ''] = screen.split('?');
  reportFun('logEvent', {
    name: ANALYTICS_EVENTS.NOTIFICATION_SCREEN_SEEN,
    params: { screen: name.slice(0, 100), matched: route ? 1 : 0, matched_route: route ?? '' },
  });
}

function reportSource(url: string, links: LinkMap): void {
  const { untrusted } = matchScreenFromUrl(url, links);
  if (!untrusted) return;
  const { type, ...params } = untrusted;
  const isHost = type === 'host';
  const { UL_HOST_UNTRUSTED, UL_SCHEME_UNTRUSTED } = ANALYTICS_EVENTS;
  reportFun('logEvent', { name: isHost ? UL_HOST_UNTRUSTED : UL_SCHEME_UNTRUSTED, params });
}

function logUnmatched({ kind }: PendingIntent): void {
  if (kind === 'push') {
    console.warn('[Notification Warning] No route found matching the screen');
  } else {
    console.error('[UniversalLink] No matching route found for the URL, cannot navigate.');
  }
}
