/** Shows a card or account number without its middle; what the server has masked keeps its form. */
export function nameConvert(number: string): string {
  if (number.length < 6) return number;
  const masked = number.replace(/x/gi, '*');
  if (/[*+]/.test(masked)) return masked;
  return `${masked.slice(0, 4)} **** ${masked.slice(-4)}`;
}
