import { AppState, type AppStateStatus } from 'react-native';

export type ApplicationState = 'active' | 'background' | 'inactive';

/** Before the system has reported a state, the application counts as inactive. */
const toApplicationState = (status: AppStateStatus | null): ApplicationState =>
  status === 'active' || status === 'background' ? status : 'inactive';

export function getApplicationState(): ApplicationState {
  return toApplicationState(AppState.currentState);
}

/** Resolves as soon as the application lies behind no other. */
export function whenInFront(): Promise<void> {
  if (getApplicationState() !== 'background') return Promise.resolve();
  return new Promise((resolve) => {
    const stopListening = onApplicationState((state) => {
      if (state === 'background') return;
      stopListening();
      resolve();
    });
  });
}

/**
 * Calls the listener whenever the customer comes back, with how long they were away; returns the function
 * that ends this.
 */
export function onReturn(listener: (awayMs: number) => void): () => void {
  let leftAt: number | undefined;
  return onApplicationState((state) => {
    if (state !== 'active') {
      leftAt ??= Date.now();
    } else if (leftAt !== undefined) {
      const awayMs = Date.now() - leftAt;
      leftAt = undefined;
      listener(awayMs);
    }
  });
}

/**
 * Opens something outside the application, and resolves once the customer is back from there. Rejects when
 * it doesn't open.
 */
export async function visitOutside(open: () => Promise<void>): Promise<void> {
  // The end of a prompt before would look like a return.
  await whenInFront();
  let stopListening = () => {};
  const comingBack = new Promise<void>((resolve) => {
    stopListening = onReturn(() => resolve());
  });
  try {
    await open();
    await comingBack;
  } finally {
    stopListening();
  }
}

/** Calls the listener on every change; returns the function that ends this. */
export function onApplicationState(listener: (state: ApplicationState) => void): () => void {
  const subscription = AppState.addEventListener('change', (status) =>
    listener(toApplicationState(status)),
  );
  return () => subscription.remove();
}
