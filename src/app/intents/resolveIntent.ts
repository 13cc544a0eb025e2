import type { RouteName } from '@/engine/navigation/routeParams';
import type { TabName } from '@/kit/navigation/tabs';
import { buildSettings } from '@/platform/buildSettings';
import { getHost, isLinkHost } from '@/web/hostRules';
import type { LinkMap } from '../routes/generatorLinking';
import { admitLinkParams, admitPushParams } from './admitParams';
import { type IntentParams, parseUrlParams } from './intentParams';
import { matchScreenByName, matchScreenFromUrl, type UntrustedSource } from './matchScreen';

/** What a push message or a link asks for. */
export type PendingIntent =
  { kind: 'push'; screen: string; params: IntentParams } | { kind: 'url'; url: string };

export type IntentTarget = {
  /** A route of the set that is registered now. */
  screen: string;
  params: IntentParams;
  rawScreen: string;
  untrusted?: UntrustedSource;
};

/** Shows whatever web page it is given. */
const PAGE_SCREEN = 'WebviewPage' satisfies RouteName;

/** Both a tab and a screen above the tabs. */
const PAY_SCREEN = 'Pay' satisfies RouteName & TabName;

/** Shows the documents among them, of which a phone's web view makes a blank page. */
const DOCUMENT_SCREEN = 'PDFViewer' satisfies RouteName;
const DOCUMENT_ADDRESS = /^[^?#]+\.pdf(?:[?#]|$)/i;

/**
 * They belong to what the customer is doing. Opened from outside, a page of results would tell of
 * what never was, and the others would skip the proof or the price that comes before them.
 */
export const CLOSED_SCREENS: readonly string[] = [
  // An intent opens its screen after the sign-in, which has done by then what these are for.
  'Login',
  'QuickLogin',
  'SignUp',
  // Without the proof of whose account it is, a whole new password can only fail.
  'SetPassword',
  'ResetPassword',
  'ModifyLoginPassword',
  'CashProgramConfirm',
  'ThreeDSSheet',
  'ThreeDSResult',
  'DemotionCard',
  'KestraInviteResult',
  'PhysicalCardApply',
  'CardReplacement',
  'CardSetPinEntry',
  'CardSetPin',
  'CardPinRelust',
  'KYCSuccessfully',
  'PaymentWebview',
  'QuickPassAddCard',
  'QuickPassesultPage',
  'ReceiveResultOk',
  'ResultPageTripleA',
  'TakePicturePage',
] satisfies RouteName[];

/** Finds what an intent opens; null when nothing that it may open answers to its name. */
export function resolveIntent(
  intent: PendingIntent,
  links: LinkMap,
  build?: { appScheme: string },
): IntentTarget | null {
  if (intent.kind === 'push') {
    const screen = matchScreenByName(intent.screen, links);
    if (!screen || CLOSED_SCREENS.includes(screen)) return null;
    const params = admitPushParams(screen, intent.params);
    return { ...aboveTabs(screen, params), rawScreen: intent.screen };
  }
  const { screen, untrusted } = matchScreenFromUrl(intent.url, links, build);
  if (!screen || CLOSED_SCREENS.includes(screen)) return findPage(intent.url);
  const params = admitLinkParams(screen, parseUrlParams(intent.url));
  return { ...aboveTabs(screen, params), rawScreen: screen, ...(untrusted && { untrusted }) };
}

/** The bar would cover the buttons of a scanner that opens as a tab. */
function aboveTabs(screen: string, params: IntentParams): Pick<IntentTarget, 'screen' | 'params'> {
  const isPayTab = screen === ('TabBar' satisfies RouteName) && params.screen === PAY_SCREEN;
  return isPayTab ? { screen: PAY_SCREEN, params: {} } : { screen, params };
}

/** The system brings all of the issuer's web site here, most of which are pages and no screens. */
function findPage(url: string): IntentTarget | null {
  if (!url.startsWith('https://') || !isLinkHost(getHost(url))) return null;
  // A wallet only brings the customer back by it, to the screen that they came from.
  if (placeOf(url) === placeOf(buildSettings.walletRedirectUrl)) return null;
  const screen = DOCUMENT_ADDRESS.test(url) ? DOCUMENT_SCREEN : PAGE_SCREEN;
  return { screen, params: { url }, rawScreen: screen };
}

const placeOf = (address: string) => address.replace(/\/*(?:[?#].*)?$/s, '').toLowerCase();
