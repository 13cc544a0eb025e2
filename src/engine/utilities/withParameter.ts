/** Adds a parameter to a web address, unless its query has one of that name already. */
export function withParameter(address: string, name: string, value: string): string {
  const fragmentStart = address.indexOf('#');
  const page = fragmentStart < 0 ? address : address.slice(0, fragmentStart);
  const fragment = address.slice(page.length);
  if (page.includes(`?${name}=`) || page.includes(`&${name}=`)) return address;
  const joint = page.includes('?') ? '&' : '?';
  return `${page}${joint}${name}=${encodeURIComponent(value)}${fragment}`;
}
