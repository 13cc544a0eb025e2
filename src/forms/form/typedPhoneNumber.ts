/**
 * The digits of a phone number as people write or copy it: "8123 4567", "+65 8123-4567". Its area code
 * goes where that stands beside it; a foreign one stays, with its plus, since no such number is right.
 */
export function typedPhoneNumber(text: string, areaCode: string): string {
  const digits = text.replace(/\D/g, '');
  if (!/^\D*\+/.test(text)) return digits;

  const area = areaCode.replace(/\D/g, '');
  return area && digits.startsWith(area) ? digits.slice(area.length) : `+${digits}`;
}
