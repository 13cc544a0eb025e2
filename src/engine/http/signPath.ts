const SCHEME_AND_HOST = /^[a-z][a-z\d+.-]*:\/\/[^/]*/i;
const FIRST_SEGMENT = /^\/[^/]+(?=\/)/;

/**
 * The path that a request signs: without query, and without the first segment, which names the
 * service and is gone by the time the server checks the signature.
 */
export function signPath({ url = '', baseURL = '' }: { url?: string; baseURL?: string }): string {
  const [path = ''] = url.replace(SCHEME_AND_HOST, '').split('?');
  const rooted = path === '' || path.startsWith('/') ? path : `/${path}`;
  const whole = SCHEME_AND_HOST.test(url) ? rooted : basePath(baseURL) + rooted;
  return whole.replace(FIRST_SEGMENT, '') || '/';
}

function basePath(baseURL: string): string {
  return baseURL.replace(SCHEME_AND_HOST, '').replace(/\/$/, '');
}
