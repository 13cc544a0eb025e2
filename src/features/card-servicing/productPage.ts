import type { Language } from '@/engine/store/slices/localizationSlice';

/** Makes a product's page speak the customer's language and offer no application to who has the card. */
export function withDetailParams(url: string, language: Language): string {
  const start = url.indexOf('#');
  const base = start < 0 ? url : url.slice(0, start);
  const fragment = start < 0 ? '' : url.slice(start);
  return addMissing(addMissing(base, 'language', language), 'apply', 'disabled') + fragment;
}

function addMissing(address: string, name: string, value: string): string {
  if (address.includes(`?${name}=`) || address.includes(`&${name}=`)) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${name}=${encodeURIComponent(value)}`;
}
