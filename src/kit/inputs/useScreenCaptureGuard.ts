import { useEffect } from 'react';
import { allowScreenCapture, preventScreenCapture } from '@/platform/screenCapture';

let guardedFields = 0;
let lastRequest: Promise<void> = Promise.resolve();

/** One request after the other, so that an early one that takes long can't undo a later one. */
function requestInTurn(request: () => Promise<void>) {
  // A phone that refuses leaves the screen as it is.
  lastRequest = lastRequest.then(request).catch(() => {});
}

/** Keeps the whole application out of screenshots while any field with this guard is shown. */
export function useScreenCaptureGuard() {
  useEffect(() => {
    guardedFields += 1;
    if (guardedFields === 1) requestInTurn(preventScreenCapture);

    return () => {
      guardedFields -= 1;
      if (guardedFields === 0) requestInTurn(allowScreenCapture);
    };
  }, []);
}
