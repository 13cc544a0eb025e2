import type { AppConfig } from '@/engine/configuration/appConfig';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import type { RouteName } from '@/engine/navigation/routeParams';
import { openAddress } from '@/platform/links';
import { ANALYTICS_EVENTS, reportFun } from '@/tracking/reportFun';
import { getHost, isLinkHost, isTrustedWebviewEntry } from './hostRules';

export type IntentSource = 'push' | 'deeplink';

type Collaborators = {
  getConfig: () => Pick<AppConfig, 'webviewTrustedHosts' | 'enforceWebviewEntry'>;
  report: typeof reportFun;
  openAddress: (address: string) => Promise<void>;
};

const DOCUMENT_ROUTE = 'PDFViewer' satisfies RouteName;

/** They show what lies at the address that they are given. */
const PAGE_ROUTES: readonly string[] = [
  'WebviewPage',
  DOCUMENT_ROUTE,
  'ApplyCardDetail',
  'ApplyCardEquity',
] satisfies RouteName[];

const collaborators: Collaborators = {
  getConfig: () => appConfigCache.get(),
  report: reportFun,
  openAddress,
};

/**
 * Whether an address that came from outside may open inside the application: that of an intent, or one
 * that a text from outside names. A page of a stranger is reported, and once the configuration says so
 * it opens in the system's browser, where it can't pass for one of the issuer's. A linked document does
 * so at once.
 */
export function guardWebviewEntry(
  route: string,
  { url }: Readonly<Record<string, unknown>>,
  source: IntentSource,
  { getConfig, report, openAddress: open }: Collaborators = collaborators,
): boolean {
  if (!PAGE_ROUTES.includes(route)) return true;
  const { webviewTrustedHosts, enforceWebviewEntry } = getConfig();
  if (isTrustedWebviewEntry(url, webviewTrustedHosts)) return true;

  const address = typeof url === 'string' ? url : '';
  const host = getHost(address);
  // Given to the system, the address would only come back here.
  if (isLinkHost(host)) return true;
  // A document shows nothing of where it comes from, and anybody can write a link.
  const isLinkedDocument = route === DOCUMENT_ROUTE && source === 'deeplink' && address !== '';
  const isEnforced = enforceWebviewEntry === 1 || isLinkedDocument;
  report('logEvent', {
    name: ANALYTICS_EVENTS.WEBVIEW_ENTRY_UNTRUSTED,
    params: { host: host.slice(0, 100) || 'invalid', source, enforced: isEnforced ? 1 : 0 },
  });
  if (isEnforced && host !== '') {
    open(address).catch((error: unknown) => {
      console.warn('[WebviewEntry] openURL failed', error);
    });
  }
  return !isEnforced;
}
