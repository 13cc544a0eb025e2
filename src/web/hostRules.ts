import { ENV } from '@/engine/environment/env';
import { pageAddress } from '@/engine/environment/pageAddress';
import { buildSettings } from '@/platform/buildSettings';

const {
  trustedWebHosts: TRUSTED_WEB_HOSTS,
  testWebHosts: TEST_WEB_HOSTS,
  firstPartyDomains: FIRST_PARTY_DOMAINS,
  testFirstPartyDomains: TEST_FIRST_PARTY_DOMAINS,
  trustedLinkHost: TRUSTED_LINK_HOST,
} = buildSettings;

const PRIVATE_NETWORK_PATTERNS = [
  /^10(\.\d{1,3}){3}$/,
  /^192\.168(\.\d{1,3}){2}$/,
  /^172\.(1[6-9]|2\d|3[01])(\.\d{1,3}){2}$/,
];

/** Anybody can register a name below one of these, so none of them tells whose host it is. */
const PUBLIC_SUFFIX_DENYLIST: ReadonlySet<string> = new Set([
  ...['com.sg', 'edu.sg', 'gov.sg', 'net.sg', 'org.sg', 'per.sg', 'com.my', 'com.hk', 'com.tw'],
  ...['com.cn', 'net.cn', 'org.cn', 'gov.cn', 'co.jp', 'ne.jp', 'or.jp', 'co.kr', 'co.id'],
  ...['co.in', 'co.th', 'com.ph', 'com.vn', 'co.uk', 'org.uk', 'ac.uk', 'gov.uk', 'com.au'],
  ...['net.au', 'org.au', 'co.nz', 'com.br', 'com.ar', 'com.mx', 'co.za'],
]);

/**
 * The host that a browser would go to, in lower case; empty for anything but a web address and for
 * IPv6 literals, which no rule admits. The authority ends at a backslash too, as browsers read it.
 */
export function getHost(url: string | null | undefined): string {
  const authority = /^https?:\/\/([^/?#\\]*)/i.exec(url ?? '')?.[1] ?? '';
  const hostAndPort = authority.slice(authority.lastIndexOf('@') + 1);
  if (hostAndPort.startsWith('[')) return '';
  return hostAndPort.replace(/:.*$/s, '').toLowerCase();
}

export function matchesSuffix(host: string, suffix: string): boolean {
  return host === suffix || host.endsWith(`.${suffix}`);
}

export function isTestEnvBuild(): boolean {
  return ENV.appMode !== 'prod';
}

/** Whether the host belongs to one of the issuer's own web domains. */
export function isFirstPartyHost(host: string): boolean {
  const isBelow = (domain: string) => matchesSuffix(host, domain);
  if (host === '') return false;
  return (
    FIRST_PARTY_DOMAINS.some(isBelow) ||
    (isTestEnvBuild() && TEST_FIRST_PARTY_DOMAINS.some(isBelow))
  );
}

/** Whether pages of this very host may talk to the application. */
export function isAllowedHost(host: string, allowLocal = false): boolean {
  if (host === '') return false;
  if (TRUSTED_WEB_HOSTS.includes(host)) return true;
  if (isTestEnvBuild() && TEST_WEB_HOSTS.includes(host)) return true;
  if ([ENV.baseUrl, pageAddress('')].some((address) => getHost(address) === host)) return true;
  return allowLocal && isLocalHost(host);
}

function isLocalHost(host: string): boolean {
  return (
    host === 'localhost' ||
    host === '127.0.0.1' ||
    PRIVATE_NETWORK_PATTERNS.some((pattern) => pattern.test(host))
  );
}

/** Whether the system brings the https links of this host to the application, and to no browser. */
export function isLinkHost(host: string): boolean {
  return host.toLowerCase() === TRUSTED_LINK_HOST;
}

/** Whether the system brings addresses of this scheme to the application, whichever build is installed. */
export function isOwnScheme(scheme: string): boolean {
  const own = [buildSettings.appScheme, ...buildSettings.ownSchemes];
  return own.some((one) => one.toLowerCase() === scheme.toLowerCase());
}

/** Whether a message, a link or a push may open this address inside the application. */
export function isTrustedWebviewEntry(
  url: unknown,
  remoteSuffixes: unknown,
  allowLocal = false,
): boolean {
  if (typeof url !== 'string') return false;
  const host = getHost(url);
  if (isAllowedHost(host, allowLocal) || isFirstPartyHost(host)) return true;
  if (host === '' || !Array.isArray(remoteSuffixes)) return false;
  return remoteSuffixes.some((entry: unknown) => {
    const suffix = typeof entry === 'string' ? entry.trim().toLowerCase() : '';
    return isUsableRemoteSuffix(suffix) && matchesSuffix(host, suffix);
  });
}

/** The server may widen the trust to a domain, never to everything below a public suffix. */
function isUsableRemoteSuffix(suffix: string): boolean {
  return /^[a-z0-9-]+(\.[a-z0-9-]+)+$/.test(suffix) && !PUBLIC_SUFFIX_DENYLIST.has(suffix);
}
