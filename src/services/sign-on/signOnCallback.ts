/**
 * What the national sign-on hands over in the query of the address that it leads back to: `code`,
 * `state` and `skey` when the applicant agreed, `error` when not.
 */
export type SignOnCallback = Readonly<Record<string, string | undefined>>;

/**
 * Reads the query as the server that gets it expects it: a value ends at a second "=", and escapes of
 * characters with a meaning in addresses stay. A malformed escape throws.
 */
export function readSignOnCallback(address: string | undefined): SignOnCallback {
  if (address === undefined) return { skey: undefined };
  const start = address.lastIndexOf('?');
  if (start < 0) return { skey: '' };

  const end = address.lastIndexOf('#');
  const query = address.slice(start + 1, end > start ? end : undefined);
  const pairs = query.split('&').map((piece) => {
    const [name = '', value] = piece.split('=');
    return [name, value === undefined ? undefined : decodeURI(value)] as const;
  });
  return { skey: '', ...Object.fromEntries(pairs) };
}
