import type { RouteName } from '@/engine/navigation/routeParams';
import type { LinkMap } from '../routes/generatorLinking';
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

/**
 * The parameters that strangers may give to a screen, for screens that take more from the application
 * itself: markup to show as a page, the text of an agreement and whether it was agreed to, whose
 * phone number was proven for a new password.
 */
const OPEN_PARAMS: Readonly<Record<string, readonly string[]>> = {
  WebviewPage: ['url', 'title'],
  AgreementDetail: ['agreementId', 'scene'],
  SetPassword: [],
  ResetPassword: [],
  // What was paid, and how it ended, nobody from outside can say.
  ResultPage: [],
  TessaryTransactionBill: [],
  ApplePayResultPage: [],
  // Their titles are the application's own, and so is the card that an order repays.
  STAVEL: [],
  TessaryToken: [],
  TessaryDigitalAssets: ['channelNo'],
  // They say that a card was linked or activated for a product.
  CashCentre: [],
  // It names the phone that gets the code, and what is split.
  PartivoPage: [],
};

/**
 * They belong to what the customer is doing. Opened from outside, a page of results would tell of
 * what never was, and the others would skip the proof or the price that comes before them.
 */
export const CLOSED_SCREENS: readonly string[] = [
  // An intent opens its screen after the sign-in, which has done by then what these are for.
  'Login',
  'QuickLogin',
  'SignUp',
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

/** Finds what an intent opens; null when no registered route answers to its name. */
export function resolveIntent(
  intent: PendingIntent,
  links: LinkMap,
  build?: { appScheme: string },
): IntentTarget | null {
  if (intent.kind === 'push') {
    const screen = matchScreenByName(intent.screen, links);
    if (!screen || CLOSED_SCREENS.includes(screen)) return null;
    return { screen, params: admit(screen, intent.params), rawScreen: intent.screen };
  }
  const { screen, untrusted } = matchScreenFromUrl(intent.url, links, build);
  if (!screen || CLOSED_SCREENS.includes(screen)) return null;
  const params = admit(screen, parseUrlParams(intent.url));
  return { screen, params, rawScreen: screen, ...(untrusted && { untrusted }) };
}

function admit(screen: string, params: IntentParams): IntentParams {
  const names = Object.hasOwn(OPEN_PARAMS, screen) ? OPEN_PARAMS[screen] : undefined;
  if (!names) return params;
  return Object.fromEntries(Object.entries(params).filter(([name]) => names.includes(name)));
}
