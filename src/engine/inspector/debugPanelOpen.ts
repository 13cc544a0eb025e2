import { createObservable } from '@/engine/utilities/createObservable';

const isOpen = createObservable(false);

/** Whether the developers' panel covers the application; production builds never open it. */
export const getDebugPanelOpen = isOpen.get;
export const setDebugPanelOpen = isOpen.set;
export const subscribeDebugPanel = isOpen.subscribe;
