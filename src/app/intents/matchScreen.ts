import { isLinkHost } from '@/web/hostRules';
import type { LinkMap } from '../routes/generatorLinking';

const APP_SCHEME = 'tamrix';

/** Where a link came from, when that isn't one of the application's own sources. */
export type UntrustedSource =
  { type: 'host'; host: string; protocol: string } | { type: 'scheme'; scheme: string };

export type LinkMatch = {
  screen: string | null;
  untrusted?: UntrustedSource;
};

export function matchScreenByName(name: string, links: LinkMap): string | null {
  const wanted = name.toLowerCase();
  const match = Object.entries(links).find(([, linkName]) => linkName.toLowerCase() === wanted);
  return match?.[0] ?? null;
}

/**
 * The screen that the last segment of a link's path names. A link from elsewhere finds its screen
 * too, and is marked.
 */
export function matchScreenFromUrl(
  link: string,
  links: LinkMap,
  { appScheme }: { appScheme: string } = { appScheme: APP_SCHEME },
): LinkMatch {
  const source = readLink(link, appScheme);
  if (!source) return { screen: null };
  const { path, untrusted } = source;
  const segments = path.split('/').filter((segment) => segment !== '');
  const name = segments.at(-1);
  const screen = name === undefined ? null : matchScreenByName(name, links);
  return { screen, ...(untrusted && { untrusted }) };
}

function readLink(
  link: string,
  appScheme: string,
): { path: string; untrusted: UntrustedSource | undefined } | undefined {
  return /^https?:\/\//.test(link) ? readWebLink(link) : readSchemeLink(link, appScheme);
}

function readWebLink(link: string) {
  if (!URL.canParse(link)) return undefined;
  const { hostname, protocol, pathname } = new URL(link);
  const untrusted = { type: 'host', host: hostname, protocol } as const;
  return { path: pathname, untrusted: isLinkHost(hostname) ? undefined : untrusted };
}

/** After the scheme everything is path: links name the screen with and without a host before it. */
function readSchemeLink(link: string, appScheme: string) {
  const [, scheme, path] = /^([^:]+):\/\/([^?]+)/.exec(link) ?? [];
  if (!scheme || !path) return undefined;
  const name = scheme.toLowerCase();
  const isTrusted = name === appScheme.toLowerCase() || name === 'app';
  const untrusted = { type: 'scheme', scheme: name } as const;
  return { path, untrusted: isTrusted ? undefined : untrusted };
}
