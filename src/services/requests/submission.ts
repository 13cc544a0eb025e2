import { isRequestFailure } from './isRequestFailure';

/** Runs an action once at a time. What it tells of goes to a screen that is still open. */
export function createSubmission<Values extends unknown[]>(
  getAction: () => (...values: Values) => Promise<unknown>,
  onBusy: (isBusy: boolean) => void,
  onFault: () => void,
) {
  let isOpen = false;
  // What is drawn follows later than a second tap may come.
  let isRunning = false;

  async function submit(...values: Values): Promise<void> {
    if (isRunning) return;
    isRunning = true;
    onBusy(true);
    try {
      await getAction()(...values);
    } catch (failure) {
      if (!isRequestFailure(failure)) {
        console.error('[submit] failed', failure);
        if (isOpen) onFault();
      }
    }
    isRunning = false;
    if (isOpen) onBusy(false);
  }

  return {
    mount: () => {
      isOpen = true;
      return () => {
        isOpen = false;
      };
    },
    submit,
  };
}
