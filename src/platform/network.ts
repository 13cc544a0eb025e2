import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** Whether the phone has a connection. One that says nothing about it counts as connected. */
export async function isConnected(): Promise<boolean> {
  const state = await getNetworkStateAsync().catch(() => undefined);
  return state?.isConnected !== false;
}

/** Calls the listener each time that the connection comes back; returns the function that ends this. */
export function onReconnected(listener: () => void): () => void {
  let wasConnected: boolean | undefined;
  // The system tells of changes alone.
  void isConnected().then((isNow) => {
    wasConnected ??= isNow;
  });
  const subscription = addNetworkStateListener((state) => {
    if (state.isConnected && wasConnected === false) listener();
    wasConnected = state.isConnected;
  });
  return () => subscription.remove();
}
