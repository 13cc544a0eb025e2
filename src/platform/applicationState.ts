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

/** Calls the listener on every change; returns the function that ends this. */
export function onApplicationState(listener: (state: ApplicationState) => void): () => void {
  const subscription = AppState.addEventListener('change', (status) =>
    listener(toApplicationState(status)),
  );
  return () => subscription.remove();
}
