export type PathRules = {
  paths: readonly string[];
  /** Each ends in "/", so that it can't admit a neighbour that only begins alike. */
  prefixes: readonly string[];
};

/** What a page may ask of the app server in the user's name. */
const REQUEST_ALLOWLIST: PathRules = {
  paths: [
    '/velk-service-user/customer/payeeAccountInfo/myList',
    '/velk-service-user/customer/payeeAccountInfo/addAccount/v2',
  ],
  prefixes: [
    '/velk-service-transaction/fundra/private/v1/',
    '/velk-service-user/customer/bankInfo/',
    '/velk-service-marketing/campaign/private/v1/',
  ],
};

/** Plain segments alone: no query, no way up, no escapes, no other host. */
export function isSafePath(path: unknown): path is string {
  return typeof path === 'string' && /^\/[\w/-]{0,199}$/.test(path) && !path.includes('//');
}

/** Without rules the built-in list holds; null admits every path. */
export function isListedPath(path: string, rules: PathRules | null = REQUEST_ALLOWLIST): boolean {
  if (rules === null) return true;
  return (
    rules.paths.includes(path) ||
    rules.prefixes.some(
      (prefix) => prefix.length > 1 && prefix.endsWith('/') && path.startsWith(prefix),
    )
  );
}
