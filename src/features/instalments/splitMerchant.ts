/** Merchants come as "NAME\CITY", or with blanks between the columns. */
export function splitMerchant(merchant = ''): { name: string; city?: string } {
  const [name = '', ...places] = merchant
    .split(/\\|\s{2,}/)
    .map((part) => part.trim())
    .filter(Boolean);
  return places.length > 0 ? { name, city: places.join(' ') } : { name };
}
