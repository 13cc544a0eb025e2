import { useEffect } from 'react';
import { allowScreenCapture, preventScreenCapture } from '@/platform/screenCapture';

let guards = 0;
let lastRequest: Promise<void> = Promise.resolve();

/** One request after the other, so that an early one that takes long can't undo a later one. */
function requestInTurn(request: () => Promise<void>) {
  // A phone that refuses leaves the screen as it is.
  lastRequest = lastRequest.then(request).catch(() => {});
}

/**
 * Keeps the whole application out of screenshots and the list of recent applications while anybody
 * holds this guard. A window above the screens is only protected if the guard was held before it opened.
 */
export function useScreenCaptureGuard(isHeld = true) {
  useEffect(() => {
    if (!isHeld) return;
    guards += 1;
    if (guards === 1) requestInTurn(preventScreenCapture);

    return () => {
      guards -= 1;
      if (guards === 0) requestInTurn(allowScreenCapture);
    };
  }, [isHeld]);
}
