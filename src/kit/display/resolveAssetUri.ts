const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** Puts `prefix`, the static-content server, before an address that begins with no scheme. */
export function resolveAssetUri(uri: string, prefix: string) {
  return SCHEME.test(uri) ? uri : prefix + uri;
}
