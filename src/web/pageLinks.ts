import { openAddress } from '@/platform/links';
import { isScreenReaderOn } from '@/platform/screenReader';
import { getHost, isLinkHost, isOwnScheme } from './hostRules';

/** What a web view shows by itself. Every other scheme is for an application. */
const PAGE_SCHEMES = ['http', 'https', 'about', 'data', 'blob'];

/** They name no application, but what lies on the phone or what a browser or the system is to do. */
const REFUSED_SCHEMES = ['file', 'content', 'javascript', 'intent'];

/** The system undoes the escapes in a host and knows no backslash: only a plain host is what it seems. */
const PLAIN_PAGE = /^https?:\/\/[\w.-]+(?::\d*)?(?:[/?#]|$)/i;

/** In lower case; empty where an address has none. */
export function schemeOf(address: string): string {
  return /^([a-z][a-z\d+.-]*):/i.exec(address)?.[1]?.toLowerCase() ?? '';
}

/** Written for Android, or holding a link that is, as pages have them that lead on to an application. */
export const isIntentLink = (address: string) => /intent:\/\//i.test(address);

export const isForWebView = (address: string) =>
  PAGE_SCHEMES.includes(schemeOf(address)) && !isIntentLink(address);

/**
 * The address that a link written for Android stands for: that of the application whose scheme it
 * names, or else a web page. What else it asks of the system is left out.
 */
function readIntentLink(link: string): string {
  const end = link.lastIndexOf('#Intent;');
  const scheme = /;scheme=([a-z][a-z\d+.-]*);/i.exec(link.slice(end))?.[1];
  const isNamed = end > 0 && scheme && schemeOf(link) === 'intent';
  return isNamed
    ? `${scheme}${link.slice('intent'.length, end)}`
    : link.replace(/intent:\/\//i, 'https://');
}

/** Whether an address leads to another application. Back in this one, it could make a screen do something. */
function leadsOut(address: string): boolean {
  const scheme = schemeOf(address);
  if (isOwnScheme(scheme) || REFUSED_SCHEMES.includes(scheme)) return false;
  if (/^https?$/.test(scheme)) return PLAIN_PAGE.test(address) && !isLinkHost(getHost(address));
  return scheme !== '';
}

/**
 * Has the system open what a page leads to: one application for each touch of the page, counting the
 * tap that opened it, so that no page sends the customer away by itself, again and again.
 */
export function createPageLinks() {
  let isTouched = true;
  return {
    touch: () => {
      isTouched = true;
    },
    open: async (link: string): Promise<void> => {
      const address = isIntentLink(link) ? readIntentLink(link) : link;
      if (!leadsOut(address)) return;
      const wasTouched = isTouched;
      isTouched = false;
      if (!wasTouched && !(await isScreenReaderOn())) return;
      try {
        await openAddress(address);
      } catch (failure) {
        // Where the application is missing, the page may go on to the store.
        isTouched ||= wasTouched;
        console.warn('[WebView] link not opened', failure);
      }
    },
  };
}
