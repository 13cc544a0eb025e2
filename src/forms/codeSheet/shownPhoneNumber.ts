/** The number that a code went to, so that its owner knows it and others don't. */
export function shownPhoneNumber(phoneNumber = ''): string {
  if (phoneNumber.length < 6) return phoneNumber;

  const masked = phoneNumber.replace(/x/gi, '*');
  return /[*+]/.test(masked) ? masked : `****${masked.slice(-4)}`;
}
