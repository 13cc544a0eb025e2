import { useEffect } from 'react';
import { ENV } from '@/engine/environment/env';
import { navigationRef, routeReplace } from '@/engine/navigation/navigationRef';
import { onAddress } from '@/platform/links';
import { readSignOnCallback, type SignOnCallback } from '@/services/sign-on/signOnCallback';
import { isExchanged } from '@/services/sign-on/signOnCallbacks';

const DELAY_MS = 1000;

/** The form under both of its names. */
const FORM_ROUTES = ['MyInfoForm', 'callback'];

/**
 * Leads whoever comes back from the national sign-on to its form, while this page is open. A link that
 * came earlier has been followed.
 */
export function useCallbackLinks(): void {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = onAddress((address) => {
      const callback = callbackOf(address);
      if (!callback) return;
      clearTimeout(timer);
      timer = setTimeout(() => openForm(callback), DELAY_MS);
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, []);
}

/** What a link of the sign-on says; nothing for other links, and for one that can't be read. */
function callbackOf(address: string): SignOnCallback | undefined {
  const start = `${ENV.appScheme}://callback?`;
  if (!address.startsWith(start) || address === start) return undefined;
  try {
    return readSignOnCallback(address);
  } catch {
    return undefined;
  }
}

/** The link may have opened the form already, or been used before. */
function openForm(callback: SignOnCallback): void {
  const front = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  if (front === undefined || FORM_ROUTES.includes(front) || isExchanged(callback)) return;
  routeReplace('MyInfoForm', callback);
}
