import { decodeText } from '@/engine/utilities/decodeText';
import type { PageNavigation } from '@/platform/webView';

/**
 * What a page calls itself; empty where it doesn't. Android then gives its address for its title, in the
 * form that browsers show: without "http://", the last slash and most escapes.
 */
export function ownTitle({ title, url }: Pick<PageNavigation, 'title' | 'url'>): string {
  return title && asShown(title) !== asShown(url) ? title : '';
}

const asShown = (address: string) =>
  address
    .replace(/^http:\/\//, '')
    .replace(/\/$/, '')
    .replace(/(%[\da-f]{2})+/gi, (escapes) => decodeText(escapes));
