/** In the server's list, this lets everybody in. */
const EVERYBODY = 'none';

/**
 * Whether the customer may top up from an outside wallet. `allowed` is the server's list of phone
 * numbers, without area codes; the customer's own has one, and a blank after it.
 */
export function isWalletPermitted(
  phoneNumber: string | undefined,
  allowed: readonly string[] | undefined,
): boolean {
  if (!phoneNumber || !allowed) return false;
  const ownNumber = phoneNumber.slice(phoneNumber.lastIndexOf(' ') + 1);
  return allowed.includes(ownNumber) || allowed.includes(EVERYBODY);
}
