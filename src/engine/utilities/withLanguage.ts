/** Adds the language to a web address, unless its query has one already. */
export function withLanguage(address: string, language: string): string {
  const fragmentStart = address.indexOf('#');
  const page = fragmentStart < 0 ? address : address.slice(0, fragmentStart);
  const fragment = address.slice(page.length);
  if (/[?&]language=/.test(page)) return address;
  return `${page}${page.includes('?') ? '&' : '?'}language=${language}${fragment}`;
}
