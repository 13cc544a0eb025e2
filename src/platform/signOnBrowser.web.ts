import type { SignOnResult } from './signOnBrowser';

/**
 * A window of its own. Its last page hands over the address that it would lead to on a phone by
 * `opener.postMessage({ signOnUrl }, '*')`.
 */
export function openSignOnBrowser(address: string): Promise<SignOnResult> {
  const page = window.open(address, '_blank', 'popup,width=412,height=800');
  if (!page) return Promise.reject(new Error('The browser keeps the window from opening'));

  return new Promise((resolve) => {
    const end = (result: SignOnResult) => {
      clearInterval(watch);
      window.removeEventListener('message', receive);
      page.close();
      resolve(result);
    };
    const receive = ({ source, data }: MessageEvent<{ signOnUrl?: string }>) => {
      if (source === page && data.signOnUrl) end({ type: 'success', url: data.signOnUrl });
    };
    const watch = setInterval(() => page.closed && end({ type: 'dismiss' }), 500);
    window.addEventListener('message', receive);
  });
}
