import type { RouteName } from '@/engine/navigation/routeParams';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { protectedRoutes, publicRoutes, sharedRoutes } from '../routes/routeSets';
import type { IntentParams } from './intentParams';

type Admitted = readonly PropertyKey[] | 'all';

const everyRoute: readonly RouteEntry[] = [...protectedRoutes, ...publicRoutes, ...sharedRoutes];

/** Each route's entry says what links may bring. */
const linkParams: ReadonlyMap<string, Admitted | undefined> = new Map(
  everyRoute.map((entry) => [entry.routeName, entry.linkParams]),
);

/**
 * Pushes come from the issuer's server and bring whatever their screen takes, but for screens that take
 * more from the application itself: markup to show as a page, the text of an agreement and whether it
 * was agreed to.
 */
const pushParams: Readonly<Record<string, Admitted | undefined>> = {
  WebviewPage: ['url', 'title'],
  AgreementDetail: ['agreementId', 'scene'],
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
} satisfies Partial<Record<RouteName, Admitted>>;

export function admitLinkParams(screen: string, params: IntentParams): IntentParams {
  return pick(params, linkParams.get(screen) ?? []);
}

export function admitPushParams(screen: string, params: IntentParams): IntentParams {
  return pick(params, pushParams[screen] ?? 'all');
}

function pick(params: IntentParams, admitted: Admitted): IntentParams {
  if (admitted === 'all') return params;
  return Object.fromEntries(Object.entries(params).filter(([name]) => admitted.includes(name)));
}
