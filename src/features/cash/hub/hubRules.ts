import { withLanguage } from '@/engine/utilities/withLanguage';
import type { CashHubProduct } from '../api';

/** What the hub shows, as analytics name it. */
export type HubLayout = 'fundra_remitto' | 'fundra_only' | 'remitto_only' | 'welcome_back';

export function hubLayout(products: readonly CashHubProduct[]): HubLayout {
  const offers = (type: string) => products.some((product) => product.type === type);
  if (offers('fundra')) return offers('remitto') ? 'fundra_remitto' : 'fundra_only';
  return offers('remitto') ? 'remitto_only' : 'welcome_back';
}

/** Where a loan is applied for, in the customer's language. Addresses may be relative to the server. */
export function loanPageAddress(url: string, baseUrl: string, language: string): string {
  return withLanguage(absoluteAddress(url, baseUrl), language);
}

function absoluteAddress(url: string, baseUrl: string): string {
  if (/^[a-z][a-z\d+.-]*:\/\//i.test(url)) return url;
  // A web view has no page around it whose scheme such an address could take.
  if (url.startsWith('//')) return baseUrl.slice(0, baseUrl.indexOf('//')) + url;
  return `${baseUrl.replace(/\/$/, '')}${url.startsWith('/') ? '' : '/'}${url}`;
}
