const SHORTEST = 6;

/** Leaves the area code and the last digits. What the server has masked stays as it came. */
export function maskPhoneNumber(phoneNumber = ''): string {
  const isMasked = phoneNumber.includes('*') || phoneNumber.toUpperCase().includes('XXX');
  if (isMasked || phoneNumber.length < SHORTEST) return phoneNumber;
  return `${phoneNumber.slice(0, 3)} ****${phoneNumber.slice(-4)}`;
}
