import { checkNotificationPermission, isDevice } from '@/engine/push/pushRegistration';
import { createObservable } from '@/engine/utilities/createObservable';

/**
 * Asks the home tab to offer notifications: whoever approves payments on this device should hear of
 * them while the application is closed.
 */
const isWanted = createObservable(false);

export const setThreeDSPushPrompt = () => isWanted.set(true);
export const takeThreeDSPushPrompt = isWanted.take;
export const peekThreeDSPushPrompt = isWanted.get;
export const subscribeThreeDSPushPrompt = isWanted.subscribe;

export async function promptThreeDSPushIfOff(): Promise<void> {
  if (isDevice() && !(await checkNotificationPermission())) setThreeDSPushPrompt();
}
