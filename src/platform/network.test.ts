/*
 * Checks that onReconnected calls its listener only when a connection follows a known lack of one.
 */
import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { onReconnected } from './network';

jest.mock('expo-network', () => ({
  addNetworkStateListener: jest.fn(() => ({ remove: () => {} })),
  getNetworkStateAsync: jest.fn(),
}));

/** The system tells of changes alone. */
test.each([
  ['a start without one', false, [true], 1],
  ['a start with one', true, [true, false, true, true], 1],
])('after %s, tells each time that the connection comes back', async (_, atStart, later, times) => {
  jest.mocked(getNetworkStateAsync).mockResolvedValue({ isConnected: atStart });
  const listener = jest.fn();
  onReconnected(listener);
  // Lets the state at the start arrive before the changes; otherwise the first case would count no
  // call.
  await new Promise(setImmediate);
  const change = jest.mocked(addNetworkStateListener).mock.lastCall?.[0];
  // Of true, false, true, true only the third calls the listener: the fourth finds the connection
  // already there.
  for (const isConnected of later) change?.({ isConnected });
  expect(listener).toHaveBeenCalledTimes(times);
});
